import { IonButton } from '@ionic/react';
import { useCallback, useEffect, useRef, useState } from 'react';
import { logFailure } from '~/core/backend/http';
import { tryAgain } from '~/core/backend/tryAgain';
import { onBackButton } from '~/core/device/phone';
import { pause } from '~/core/pause';
import { Cover } from '~/core/screen/Cover';
import { signedInId } from '~/core/screen/session';
import { loadOffer, type Offer, passOn, take, undecided } from './offers';
import { receivePushes } from './reception';

const WINDOW = 3000;
const PAUSE_BEHIND_ANOTHER = 5000;

/** The orders that are offered to the shipper, one at a time, each for three seconds. */
export function OrderOffer() {
  const waiting = useRef<Offer[]>([]);
  const onScreen = useRef<Offer>(undefined);
  const [offer, setOffer] = useState<Offer>();
  const [confirming, setConfirming] = useState(false);
  const isOpen = useRef(false);
  isOpen.current = offer !== undefined || confirming;

  const showNext = useCallback(() => {
    const next = onScreen.current ? undefined : waiting.current.shift();
    if (!next) return;
    onScreen.current = next;
    setOffer(next);
    setTimeout(() => {
      onScreen.current = undefined;
      setOffer(undefined);
      // The same order may have been offered again while the courier takes it.
      if (!next.confirmed && undecided.delete(next.id)) void passOn(next);
      showNext();
    }, WINDOW);
  }, []);

  useEffect(() => {
    // Going back may start the app anew, and nobody would get the order.
    onBackButton(() => isOpen.current);
    receivePushes(async (id) => {
      // The backend goes on asking couriers who have signed out.
      if (!signedInId('shipper')) return void passOn({ id });
      undecided.add(id);
      if (onScreen.current) await pause(PAUSE_BEHIND_ANOTHER);
      const offer = await tryAgain(() => loadOffer(id), [500, 2000]).catch((error) =>
        logFailure('Offer not loaded', error),
      );
      // An offer that isn't seen isn't passed on either.
      if (!offer) return void undecided.delete(id);
      waiting.current.push(offer);
      showNext();
    });
  }, [showNext]);

  const confirm = async (taken: Offer) => {
    if (taken.confirmed) return;
    taken.confirmed = true;
    setConfirming(true);
    await take(taken);
    setConfirming(false);
  };

  return (
    <>
      {offer && (
        <div key={offer.id} className="offer" role="dialog" aria-modal="true" aria-label="Địa chỉ lấy hàng">
          <div className="card row">
            <div className="grow">
              <strong>Địa chỉ lấy hàng</strong>
              <p className="offer-address">{offer.address}</p>
            </div>
            <div>
              <p className="small danger">{offer.note}</p>
              <IonButton size="small" mode="ios" onClick={() => confirm(offer)}>
                Xác nhận
              </IonButton>
            </div>
            <div className="offer-time" style={{ animationDuration: `${WINDOW}ms` }} />
          </div>
        </div>
      )}
      {confirming && <Cover />}
    </>
  );
}
