import { IonButton } from '@ionic/react';
import type { Params } from '~/core/backend/client';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import type { BuyerOrderDetail } from '../orders/api';
import { askToCancel } from '../orders/askToCancel';
import type { Cancelled } from '../orders/useBuyerOrder';

interface Props<Order> {
  order: Order;
  cancel: (order: Order, fields: Params) => Promise<Cancelled | false>;
}

/** The way out of a repair or a rescue that nobody has taken yet. */
export function CancelFooter<Order extends Pick<BuyerOrderDetail, 'id_tsc' | 'ten'>>({ order, cancel }: Props<Order>) {
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const fields = { shopID: order.id_tsc, Madh: order.ten, nguoilienhe: buyer, is_product: 0 };
  return (
    <div className="actions">
      <IonButton fill="outline" color="danger" onClick={() => askToCancel(() => cancel(order, fields), work, dialogs)}>
        Hủy đơn
      </IonButton>
    </div>
  );
}
