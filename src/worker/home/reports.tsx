import { goBack } from '~/core/screen/navigation';
import { AccountStatement } from '~/marketplace/provider/AccountStatement';
import { IndicatorReport, type ReportSettings } from '~/marketplace/provider/IndicatorReport';
import type { SalesReport } from '~/marketplace/provider/reports';
import { salesReport } from '~/marketplace/provider/salesReport';

const report: ReportSettings<SalesReport> = {
  ...salesReport,
  route: '/repairworkerreportlist',
  title: 'Báo cáo dịch vụ',
  back: (pageName) => (pageName === 'homerepairworker' ? '/homerepairworker' : '/repairworkerstoremanager'),
  earner: 'worker',
  figures: 'ReportSalesRepairworker.php',
  series: 'SalesReportChartRepairworker.php',
};

export const RepairworkerReportListPage = () => <IndicatorReport report={report} />;

export const AccountStatementServicePage = () => (
  <AccountStatement
    route="/accountstatementservice"
    earner="worker"
    script="ListAccountStatementRepairworker.php"
    back={goBack}
  />
);
