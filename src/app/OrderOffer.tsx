import { IonButton } from '@ionic/react';
import { useCallback, useEffect, useRef, useState } from 'react';
import { get, requestUrl } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { accepted, dataOf, equals, Refused } from '~/core/backend/reply';
import { Cover } from '~/core/screen/Cover';
import { link, reloadAt } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { choose } from '~/core/screen/useDialogs';
import { receivePushes } from './reception';

interface Offer {
  id: string;
  address: string;
  note: string;
  confirmed: boolean;
}

const WINDOW = 3000;
const PAUSE_BEHIND_ANOTHER = 5000;
const FAILED = 'Xác nhận thất bại. Vui lòng kiểm tra đường truyền internet';

async function loadOffer(banhang_id: string): Promise<Offer> {
  const [order] = dataOf(
    await get<{ diachi?: string; is_dichvu?: number | string }[]>({ func: 'ginfoOrderbyId', banhang_id }),
  );
  return {
    id: banhang_id,
    address: order?.diachi ?? '',
    note: equals(order?.is_dichvu, 1) ? 'kèm dịch vụ' : '',
    confirmed: false,
  };
}

/** Lets the backend offer the order to somebody else. */
const passOn = ({ id }: Offer) =>
  requestUrl('push-order-to-shipper-other.php', 'post', { banhang_id: id }).catch((error) =>
    logFailure('Offer not passed on', error),
  );

/** The orders that are offered to the shipper, one at a time, each for three seconds. */
export function OrderOffer() {
  const waiting = useRef<Offer[]>([]);
  const onScreen = useRef<Offer>(undefined);
  const [offer, setOffer] = useState<Offer>();
  const [confirming, setConfirming] = useState(false);

  const showNext = useCallback(() => {
    const next = onScreen.current ? undefined : waiting.current.shift();
    if (!next) return;
    onScreen.current = next;
    setOffer(next);
    setTimeout(() => {
      onScreen.current = undefined;
      setOffer(undefined);
      if (!next.confirmed) void passOn(next);
      showNext();
    }, WINDOW);
  }, []);

  useEffect(() => {
    receivePushes(async (id) => {
      if (onScreen.current) await new Promise((resolve) => setTimeout(resolve, PAUSE_BEHIND_ANOTHER));
      try {
        waiting.current.push(await loadOffer(id));
        showNext();
      } catch (error) {
        logFailure('Offer not loaded', error);
      }
    });
  }, [showNext]);

  const confirm = async (taken: Offer) => {
    if (taken.confirmed) return;
    taken.confirmed = true;
    setConfirming(true);
    try {
      accepted(
        await requestUrl('Submit-Order-shipper.php', 'post', {
          shipperID: signedInId('shipper'),
          banhang_id: taken.id,
        }),
      );
      reloadAt(link('/shipperorderdetail', { banhang_id: taken.id }));
    } catch (error) {
      logFailure('Offer not confirmed', error);
      const message = (error instanceof Refused && error.status === 2 && error.message) || FAILED;
      void choose({ header: 'Thông báo', message, buttons: [{ text: 'Đóng', value: true }] });
    }
    setConfirming(false);
  };

  return (
    <>
      {offer && (
        <div className="offer" role="dialog" aria-modal="true" aria-label="Địa chỉ lấy hàng">
          <div className="card row">
            <div className="grow">
              <strong>Địa chỉ lấy hàng</strong>
              <p>{offer.address}</p>
            </div>
            <div>
              <p className="small danger">{offer.note}</p>
              <IonButton size="small" mode="ios" onClick={() => confirm(offer)}>
                Xác nhận
              </IonButton>
            </div>
          </div>
        </div>
      )}
      {confirming && <Cover />}
    </>
  );
}
