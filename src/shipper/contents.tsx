import { formatPrice, inDong } from '~/core/format/numbers';
import { deduction, feeRow, type MoneyRow } from '~/marketplace/orders/MoneyRows';
import type { ParcelLine, ShipperDelivery } from './delivery';
import './delivery.css';

// What an order is made of, wherever its courier reads it.

/** The repairs that come with the goods, and what each earns. */
export const ServicePrices = ({ services }: { services: ParcelLine[] }) =>
  services.map((line, index) => (
    <p key={index} className="row">
      <span className="grow">{line.services_other_name}</span>
      <span className="price">{formatPrice(line.price_services_other)}</span>
    </p>
  ));

/** What each line measures, packed. */
export const Parcels = ({ of }: { of: ShipperDelivery | undefined }) =>
  of?.services?.map((line, index) => (
    <div key={index} className="parcel">
      <p>{line.title}</p>
      <p className="small muted">
        Dài {line.chieudai} cm X Rộng {line.chieurong} cm X Cao {line.chieucao} cm, {`${line.khoiluong ?? ''}\u00a0kg`}
      </p>
    </div>
  ));

interface MoneyWords {
  services: string;
  income: string;
  /** Whether the order itself explains its fees. */
  explained?: boolean;
}

/** What the courier earns with an order, and what goes off it. */
export function courierMoney(
  order: ShipperDelivery | undefined,
  { services, income, explained }: MoneyWords,
): MoneyRow[] {
  const notes = explained ? { fixed: order?.labelphicodinh, payment: order?.labelphithanhtoan } : undefined;
  const { parts = [], ...fees } = feeRow(order, notes);
  const tax = { label: 'Thuế thu nhập cá nhân', amount: deduction(order?.thuethunhap) };
  return [
    { label: services, amount: inDong(order?.tiendichvu) },
    { label: 'Phí vận chuyển (không tính trợ giá)', amount: inDong(order?.phivanchuyen) },
    { ...fees, parts: [...parts, tax] },
    { label: income, amount: inDong(order?.doanhthu), total: true },
  ];
}
