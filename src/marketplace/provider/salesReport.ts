import { ReportLineChart } from '~/core/widgets/charts';
import type { ReportSettings } from './IndicatorReport';
import type { SalesReport } from './reports';

/** What the sales reports of shops and of repair companies have in common. */
export const salesReport = {
  indicators: [
    { label: 'Đơn hàng' },
    { label: 'Doanh số (đ)', title: 'Doanh số', unit: '' },
    { label: 'Tỉ lệ chuyển đổi' },
    { label: 'Doanh số trên mỗi đơn hàng (đ)', title: 'Doanh số trên mỗi đơn hàng', unit: '' },
    { label: 'Lượt truy cập' },
    { label: 'Lượt xem trang' },
  ],
  read: ({ order, sales, rate, SalesPerOrder, AccessTimes, PagesView }: SalesReport) =>
    [order, sales, rate, SalesPerOrder, AccessTimes, PagesView].map(({ count, percent }) => ({ count, percent })),
  fall: 'danger',
  Chart: ReportLineChart,
  refused: 'Chức năng đang phát triển!',
} satisfies Partial<ReportSettings<SalesReport>>;
