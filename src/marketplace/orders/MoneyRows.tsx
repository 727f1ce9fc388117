import { chevronDownOutline, chevronUpOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { inDong } from '~/core/format/numbers';
import { useFrame } from '~/core/screen/frame';
import { useKeptState } from '~/core/screen/useKeptState';
import { Icon } from '~/core/widgets/Icon';
import { InfoNote } from '~/core/widgets/InfoNote';
import type { FeeBreakdown } from './records';
import './orders.css';

export interface MoneyRow {
  label: string;
  amount: ReactNode;
  /** What it all comes to. */
  total?: boolean;
  /** Explains the row, once it is asked to. */
  note?: string;
  /** What the row is made of, shown on request. */
  parts?: MoneyRow[];
}

export const deduction = (value: number | string | undefined): string => `-\u00a0${inDong(value)}`;

const ownNotes = {
  fixed: 'Phí cố định (theo ngành hàng) 5.5% tính trên (giá bán - KM)',
  payment: 'Phí thanh toán 2.02% tính trên (giá bán - KM + phí vận chuyển)',
};

/** What the market keeps of an order, with what that is made of. */
export const feeRow = (fees: FeeBreakdown | undefined, notes: Partial<typeof ownNotes> = ownNotes): MoneyRow => ({
  label: 'Phí giao dịch',
  amount: deduction(fees?.phigiaodich),
  parts: [
    { label: 'Phí cố định', amount: deduction(fees?.phicodinh), note: notes.fixed },
    { label: 'Phí thanh toán', amount: deduction(fees?.phithanhtoan), note: notes.payment },
  ],
});

/** The sums of an order, one below the other. */
export const MoneyRows = ({ rows }: { rows: MoneyRow[] }) => (
  <dl className="money-rows">
    {rows.map((row, index) => (
      <Row key={index} row={row} />
    ))}
  </dl>
);

function Row({ row: { label, amount, total, note, parts } }: { row: MoneyRow }) {
  // Whoever looks at the fees sees those of the next order, too.
  const [open, setOpen] = useKeptState(`${useFrame().route} ${label}`, false);
  return (
    <>
      <div className={total ? 'strong' : undefined}>
        <dt className={total ? undefined : 'muted'}>
          {label}
          {note && <InfoNote about={label} text={note} />}
          {parts && (
            <button
              type="button"
              className="plain info-note"
              aria-label={`Chi tiết: ${label}`}
              aria-expanded={open}
              onClick={() => setOpen(!open)}
            >
              <Icon icon={open ? chevronUpOutline : chevronDownOutline} />
            </button>
          )}
        </dt>
        <dd className={total ? 'price' : undefined}>{amount}</dd>
      </div>
      {open && parts?.map((part) => <Row key={part.label} row={part} />)}
    </>
  );
}
