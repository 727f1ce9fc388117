import { storedList } from '~/core/device/storage';

/** Once, what was sent and what was paid by card stood in two lists. */
export const earlierKeys = ['sent_orders', 'unused_payments'] as const;

interface Earlier {
  transaction_ref?: string;
  total?: number;
  /** The newest order before it stood with each of them. */
  orders?: { after?: number }[];
}

const isEarlier = (entry: unknown): entry is Earlier => Object(entry) === entry;

/** What they hold, in the form of today. */
export function earlierPurchases(): object[] {
  const [sent, payments] = earlierKeys.map((key) => storedList(key, isEarlier)) as [Earlier[], Earlier[]];
  const paidWith = ({ transaction_ref }: Earlier) =>
    payments.find((payment) => transaction_ref && payment.transaction_ref === transaction_ref);
  return [
    ...payments
      .filter((payment) => !sent.some((order) => paidWith(order) === payment))
      .map((payment) => ({ ...payment, orders: [], stage: 'sent', payment })),
    ...sent.map((order) => ({ ...order, stage: 'sent', after: order.orders?.[0]?.after, payment: paidWith(order) })),
  ];
}
