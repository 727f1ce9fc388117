import { IonButton, IonCheckbox } from '@ionic/react';
import { useState } from 'react';
import { dateOf } from '~/core/format/dates';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { appLogoImage } from '~/core/widgets/pictures';
import { type Signature, SignaturePad } from '~/core/widgets/SignaturePad';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderQr } from '~/marketplace/orders/OrderQr';
import { courierMoney, Parcels, ServicePrices } from '../contents';
import { type ShipperDelivery, servicesOf } from '../delivery';
import './deliveries.css';

/** What the courier has filled in so far. */
export interface HandOverDraft {
  /** The repairs that were ordered with the goods are done. */
  serviced: boolean;
  signature: Signature;
}

export const emptyHandOver = (): HandOverDraft => ({ serviced: false, signature: { strokes: [], picture: '' } });

/** The signature counts only with a service that was done. */
export const signed = ({ serviced, signature }: HandOverDraft): string => (serviced ? signature.picture : '');

/** The backend gives every day but today without its year. What was ordered in December may be due in January. */
export function dueDay({ ngdk = '', date }: Partial<ShipperDelivery>): string {
  const ordered = dateOf(date);
  const month = Number(/\d\/(\d\d?)$/.exec(ngdk)?.[1]);
  if (!ordered || !month || ngdk.toLowerCase().includes('hôm nay')) return ngdk;
  return `${ngdk}/${ordered.getFullYear() + (month <= ordered.getMonth() ? 1 : 0)}`;
}

/** What is handed over, and what it earns; resolves with the signature once the courier has agreed to both. */
export const confirmHandOver = (order: ShipperDelivery, draft: HandOverDraft): Promise<string | undefined> =>
  openSheet<string>({ label: 'Xác nhận thông tin đơn đã giao' }, (close) => (
    <HandOver order={order} draft={draft} close={close} />
  ));

interface Props {
  order: ShipperDelivery;
  draft: HandOverDraft;
  close: (signature?: string) => void;
}

function HandOver({ order, draft, close }: Props) {
  const [serviced, setServiced] = useState(draft.serviced);
  const services = servicesOf(order);

  const tick = (on: boolean) => {
    // The pad goes with the tick, and what was drawn with the pad.
    Object.assign(draft, { serviced: on, signature: emptyHandOver().signature });
    setServiced(on);
  };

  const goOn = async () => {
    const signature = signed(draft);
    if (await agreeToIncome(order, draft)) close(signature);
  };

  return (
    <Sheet title="Xác nhận thông tin đơn đã giao" close={close} footer={<IonButton onClick={goOn}>Xác nhận</IonButton>}>
      <div className="hand-over">
        <div className="row">
          <img src={appLogoImage} alt="" height="30" className="grow hand-over-logo" />
          <div className="hand-over-code">
            <OrderQr qrcode={order.qrcode} />
          </div>
        </div>
        <div className="hand-over-facts">
          <p>
            <span className="small muted">Thời gian giao:</span>
            {dueDay(order)}
          </p>
          <p>
            <span className="small muted">Người giao / Thợ sửa chữa:</span>
            <span className="person-name">{order.ship_name}</span>
          </p>
        </div>
        {services && (
          <section>
            <h3>Thông tin dịch vụ</h3>
            <ServicePrices services={services} />
          </section>
        )}
        <section>
          <h3>Thông tin kiện hàng</h3>
          <Parcels of={order} />
        </section>
        <IonCheckbox
          className="hand-over-tick"
          labelPlacement="end"
          justify="start"
          checked={serviced}
          onIonChange={({ detail }) => tick(detail.checked)}
        >
          Đã làm dịch vụ
        </IonCheckbox>
        {serviced && <SignaturePad signature={draft.signature} />}
      </div>
    </Sheet>
  );
}

/** What the courier earns with the order; true once that is agreed to, and the delivery confirmed. */
const agreeToIncome = (order: ShipperDelivery, { serviced }: HandOverDraft): Promise<true | undefined> =>
  openSheet<true>({ label: 'Doanh thu' }, (close) => <Income order={order} serviced={serviced} close={close} />);

interface IncomeProps {
  order: ShipperDelivery;
  serviced: boolean;
  close: (agreed?: true) => void;
}

function Income({ order, serviced, close }: IncomeProps) {
  const dialogs = useDialogs();
  // The sums are those of the whole order. Whoever forgot the tick would find out when the money is gone.
  const unpaid = !serviced && Boolean(servicesOf(order)?.length);
  const agree = async () => {
    if (await dialogs.confirm('Xác nhận giao đơn hàng thành công ?', { no: 'Đóng' })) close(true);
  };
  return (
    <Sheet title="Doanh thu" close={close} footer={<IonButton onClick={agree}>Xác nhận</IonButton>}>
      <div className="hand-over">
        <MoneyRows rows={courierMoney(order, { services: 'Tiền dịch vụ', income: 'Doanh thu', explained: true })} />
        {unpaid && <p className="danger">Chưa chọn “Đã làm dịch vụ”: tiền dịch vụ sẽ không được tính!</p>}
      </div>
    </Sheet>
  );
}
