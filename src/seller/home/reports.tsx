import { AccountStatement } from '~/marketplace/provider/AccountStatement';
import { IndicatorReport, type ReportSettings } from '~/marketplace/provider/IndicatorReport';
import type { SalesReport } from '~/marketplace/provider/reports';
import { salesReport } from '~/marketplace/provider/salesReport';

const report: ReportSettings<SalesReport> = {
  ...salesReport,
  route: '/sellerreportlist',
  title: 'Báo cáo bán hàng',
  back: (pageName) => (pageName === 'homeseller' ? '/homeseller' : '/sellerstoremanager'),
  earner: 'seller',
  figures: 'ReportSales.php',
  series: 'SalesReportChart.php',
};

export const SellerReportListPage = () => <IndicatorReport report={report} />;

export const AccountStatementPage = () => (
  <AccountStatement
    route="/accountstatement"
    earner="seller"
    script="ListAccountStatementSeller.php"
    back="/sellerinfo"
  />
);
