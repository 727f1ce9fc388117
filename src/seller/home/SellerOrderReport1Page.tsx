import { subDays } from 'date-fns';
import { useEffect } from 'react';
import { dataOf, succeeded } from '~/core/backend/reply';
import { formatPrice, wholeNumber } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import { SalesBarChart } from '~/core/widgets/charts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { Count } from '~/marketplace/notices/count';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { askFor } from '~/marketplace/provider/earner';
import { Figures } from '~/marketplace/provider/Figures';
import { HeaderSegments } from '~/marketplace/provider/HeaderSegments';
import { ProviderTabBar } from '~/marketplace/provider/ProviderTabBar';
import { type Measure, periods, type ReportPeriod } from '~/marketplace/provider/reports';

/** What this report reads of what shops are told about a period. */
export interface OrderReport {
  soluong: Count;
  /** The newer report reads its `count`; some replies give the amount itself. */
  sales?: Count | Measure;
  ngayketthuc: string[];
  salesday: Count[];
}

const ROUTE = '/sellerorderreport1';
const empty: OrderReport = { soluong: 0, sales: 0, ngayketthuc: [], salesday: [] };

const plainDate = (date: Date) => [date.getDate(), date.getMonth() + 1, date.getFullYear()].join('-');
const dates: Partial<Record<ReportPeriod, () => string>> = {
  reportCurrentTime: () => plainDate(new Date()),
  reportYesterday: () => plainDate(subDays(new Date(), 1)),
};

/** The sales report that shops had before. */
export default function SellerOrderReport1Page() {
  const { entry } = useVisit(ROUTE);
  const id = useSignedInId('seller');
  const dialogs = useDialogs();
  const [period, setPeriod] = useVisitState<ReportPeriod>(entry, 'reportCurrentTime');

  useEffect(() => {
    if (entry && !id) void dialogs.message(NETWORK_SHORT);
  }, [entry, id, dialogs]);

  const report = useRecord<OrderReport>({
    key: entry && id ? `${id} ${period}` : null,
    revision: entry,
    covered: true,
    async load() {
      const reply = await askFor<OrderReport>('ReportSales.php', 'seller', id, { type: period });
      return succeeded(reply) ? dataOf(reply) : empty;
    },
    failed: () => void dialogs.message(NETWORK),
  });

  const { soluong, sales, ngayketthuc, salesday } = report.data ?? {};
  const revenue = typeof sales === 'object' ? sales?.count : sales;
  return (
    <Screen
      tabs
      title="Bán hàng"
      header={<HeaderSegments labels={periods} chosen={period} onChoose={setPeriod} onAgain={report.reload} />}
      footer={<ProviderTabBar of="salesReport" here={ROUTE} />}
    >
      <OrderSection title="Chỉ số" end={<span className="small muted">{dates[period]?.()}</span>}>
        <Figures
          figures={[
            ['Đơn hàng', soluong, '0%'],
            ['Doanh thu', formatPrice(report.data && wholeNumber(revenue)), '0%'],
            ['Lượt truy cập', '0', '0%'],
          ]}
        />
      </OrderSection>
      {report.missing ? (
        <RetryNotice onRetry={report.reload} />
      ) : (
        <OrderSection title="Biểu đồ đơn hàng">
          <SalesBarChart DataLabel={ngayketthuc} DataSales={salesday} />
        </OrderSection>
      )}
    </Screen>
  );
}
