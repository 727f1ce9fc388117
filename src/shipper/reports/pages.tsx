import { ShipperReportLineChart } from '~/core/widgets/charts';
import type { Count } from '~/marketplace/notices/count';
import { IndicatorReport, type ReportSettings } from '~/marketplace/provider/IndicatorReport';
import { DeliveredOrder } from '../DeliveredOrder';

/** What a courier is told about a period: repairs done with deliveries, deliveries, income. */
export interface DeliveryReport {
  soluongdichvu: Count;
  soluongdonhangdagiao: Count;
  doanhthu: Count;
  day: string;
  percent_soluongdichvu: Count;
  percent_soluongdonhang: Count;
  percent_doanhthu: Count;
}

const report: ReportSettings<DeliveryReport> = {
  route: '/shipperorderreport',
  title: 'Báo cáo',
  back: () => '/shipperhome',
  earner: 'shipper',
  indicators: [{ label: 'Dịch vụ' }, { label: 'Đơn hàng đã giao' }, { label: 'Doanh thu', unit: ' đ' }],
  figures: 'ReportShipperSales.php',
  series: 'ShipperReportChart.php',
  read: (data) => [
    { count: data.soluongdichvu, percent: data.percent_soluongdichvu },
    { count: data.soluongdonhangdagiao, percent: data.percent_soluongdonhang },
    { count: data.doanhthu, percent: data.percent_doanhthu },
  ],
  fall: 'muted',
  Chart: ShipperReportLineChart,
  covers: true,
};

export const ShipperOrderReportPage = () => <IndicatorReport report={report} />;

export const ShipperOderDetailInfoPage = () => (
  <DeliveredOrder route="/shipperoderdetailinfo" list="/shipperhistoryorder" income="Tổng tiền" explained />
);

export const ShipperOderDetailInfoReportPage = () => (
  <DeliveredOrder route="/shipperoderdetailinforeport" list="/shipperhistoryservice" income="Doanh thu" />
);
