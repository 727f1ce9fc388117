import type { ReactNode } from 'react';
import { appLogoImage } from '~/core/widgets/pictures';
import { OrderBand } from '../orders/OrderCard';
import { OrderQr } from '../orders/OrderQr';
import './provider.css';

interface Party {
  name?: string;
  address?: string;
  /** As shown. */
  phone?: string;
}

interface Props {
  /** What has become of the order, in words; it comes with the order. */
  band: ReactNode;
  /** Its code as a picture, or what to draw it from. Without either, a sample stands there. */
  qrcode?: string;
  code?: string;
  from: Party;
  to: Party;
  /** Two stand side by side. */
  facts: [label: string, value: ReactNode][];
  /** Contents, payment and money, each in an OrderSection. */
  children?: ReactNode;
}

/** An order as the slip that goes with the goods, or that is left of a repair. */
export const Waybill = ({ band, qrcode, code, from, to, facts, children }: Props) => (
  <>
    {typeof band === 'string' ? <OrderBand end={<span>Xuất</span>}>{band}</OrderBand> : band}
    <section className="card waybill">
      <img src={appLogoImage} alt="" height="30" className="waybill-logo" />
      <OrderQr qrcode={qrcode} code={code} />
      <Fact label="Từ:" value={<PartyLines party={from} />} />
      <Fact label="Đến:" value={<PartyLines party={to} />} />
      {facts.map(([label, value]) => (
        <Fact key={label} label={label} value={value} />
      ))}
    </section>
    {children}
  </>
);

const Fact = ({ label, value }: { label: string; value: ReactNode }) => (
  <div>
    <h2 className="small muted">{label}</h2>
    {value}
  </div>
);

const PartyLines = ({ party: { name, address, phone } }: { party: Party }) => (
  <>
    <p className="strong">{name}</p>
    <p>{address}</p>
    {phone !== undefined && <p className="whole">{phone}</p>}
  </>
);
