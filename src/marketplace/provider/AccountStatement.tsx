import { useEffect } from 'react';
import { dataOf, succeeded } from '~/core/backend/reply';
import { formatPrice } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { Count } from '../notices/count';
import { askFor, type Earner } from './earner';
import { HeaderSegments } from './HeaderSegments';

/** What a provider has earned, in đồng. */
export type StatementTotals = Record<'total_waiting_payment' | 'total_being_payment' | 'total_payment', Count>;

const labels = { waiting: 'Chờ thanh toán', success: 'Đã thanh toán' };
type Tab = keyof typeof labels;

const rowsOf: Record<Tab, [total: keyof StatementTotals, label: string][]> = {
  waiting: [
    ['total_waiting_payment', 'Chờ thanh toán'],
    ['total_being_payment', 'Đang được thanh toán '],
  ],
  success: [['total_payment', 'Đã thanh toán']],
};

const zero: StatementTotals = { total_waiting_payment: 0, total_being_payment: 0, total_payment: 0 };

interface Props {
  route: string;
  earner: Earner;
  script: string;
  back: string | (() => void);
}

/** What a provider is still to get, and what has been paid. */
export function AccountStatement({ route, earner, script, back }: Props) {
  const { entry } = useVisit(route);
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const [tab, setTab] = useVisitState<Tab>(entry, 'waiting');
  const rows = rowsOf[tab];

  useEffect(() => {
    if (entry && !id) void dialogs.message(NETWORK_SHORT);
  }, [entry, id, dialogs]);

  const totals = useRecord<Partial<StatementTotals>>({
    key: entry && id ? `${id} ${entry}` : null,
    revision: tab,
    covered: true,
    async load(before) {
      const reply = await askFor<StatementTotals>(script, earner, id, { nametab: tab });
      if (!succeeded(reply)) return zero;
      const data = dataOf(reply);
      // A reply fills the amounts of its own tab. The sum of no payments may be absent.
      return { ...before, ...Object.fromEntries(rows.map(([total]) => [total, data[total] ?? 0])) };
    },
    failed: () => void dialogs.message(NETWORK),
  });
  const isKnown = rows.every(([total]) => totals.data?.[total] !== undefined);

  return (
    <Screen
      title="Sao kê tài khoản"
      back={back}
      header={<HeaderSegments labels={labels} chosen={tab} onChoose={setTab} onAgain={totals.reload} />}
    >
      {totals.failed && !isKnown ? (
        <RetryNotice onRetry={totals.reload} />
      ) : (
        <dl className="card statement">
          {rows.map(([total, label]) => (
            <div key={total} className="row wraps strong">
              <dt className="grow">{label}</dt>
              <dd>{formatPrice(totals.data?.[total])} VNĐ</dd>
            </div>
          ))}
        </dl>
      )}
    </Screen>
  );
}
