/*
 * Shows orders under way on a still map, with sample people and goods. The delivering and the
 * latest order share one frame that puts their cards at the foot of the map, and both end with the
 * same summary of what was ordered. The third page shows the map alone, without that frame.
 */
import { IonButton } from '@ionic/react';
import { callOutline, receiptOutline, timeOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { PersonRow } from '~/marketplace/orders/PersonRow';
import { ArrivalCard } from '~/marketplace/orders/TrackingPage';
import { CartButton } from '../CartButton';
import { courier, repairWorker } from '../people';
import { oils, shops } from '../products';
import { StillMap } from '../StillMap';
import './shopping.css';

/**
 * The children go to the map as its foot, not below it, so whatever a page nests in this frame
 * becomes part of the map's panel. Both pages that use it lead back to '/tab4'.
 */
const Tracking = ({ title, children }: { title: string; children: ReactNode }) => (
  <Screen title={title} back="/tab4" end={<CartButton />}>
    <StillMap foot={children} />
  </Screen>
);

/** An order on its way. */
export function OrderDeliveringPage() {
  const { inDevelopment } = useDialogs();
  return (
    <Tracking title="Đơn đang giao">
      <ArrivalCard title="Thông tin vận chuyển" time="20 phút" />
      <Person label="Người giao" name={courier} />
      <Person label="Nhân viên sửa chữa" name={repairWorker} />
      <Ordered />
      <div className="map-action">
        <IonButton expand="block" onClick={inDevelopment}>
          Đã giao
        </IonButton>
      </div>
    </Tracking>
  );
}

/** One that is being prepared. */
export function OrderLatestPage() {
  const { confirm } = useDialogs();
  // The question is put as a statement with a header but no wording for the yes button, so that
  // label is left to confirm.
  const cancel = () => confirm('Bạn muốn hủy đơn hàng này.', { header: 'Thông báo' });
  return (
    <Tracking title="Đơn mới">
      <section className="card row">
        <Icon icon={timeOutline} color="primary" />
        <div className="grow">
          <h2>Thông tin đơn hàng</h2>
          <p>Đang chuẩn bị</p>
        </div>
        <IonButton size="small" fill="outline" onClick={cancel}>
          Hủy đơn
        </IonButton>
      </section>
      <Ordered />
    </Tracking>
  );
}

/**
 * Here back is a function instead of a path, so the page itself names no fixed target, unlike
 * those in the frame above.
 */
export const OrderTrackingPage = () => (
  <Screen title="Theo dõi đơn hàng" back={goBack}>
    <StillMap pin={false} />
  </Screen>
);

/**
 * The whole props object is spread into PersonRow, so label and name must keep the names which
 * that row expects. The phone icon is just a muted picture without a tap handler.
 */
const Person = (person: { label: string; name: string }) => (
  <section className="card">
    <PersonRow {...person} end={<Icon icon={callOutline} className="muted" />} />
  </section>
);

/**
 * MoneyRows takes its amounts as ready text, which is why a shop name or 'x1' can stand where
 * money would. The total is typed by hand and not summed from the rows, so it doesn't follow a
 * change to the price of the oil.
 */
const Ordered = () => (
  <OrderSection icon={receiptOutline} title="Thông tin đơn hàng">
    <MoneyRows
      rows={[
        { label: 'Người bán', amount: shops.first.name },
        { label: oils.synthetic.name, amount: 'x1' },
        { label: 'Dịch vụ', amount: 'Thay nhớt tận nơi' },
        { label: 'Thành tiền', amount: '950.000 đ', total: true },
      ]}
    />
  </OrderSection>
);
