/*
 * Confirms a placed order and asks where to go next. If `overlayKit` gives a truthy answer, a
 * sheet with a picture is opened; otherwise the same text and buttons go to the plain `choose`
 * dialog. Both ways call `shown` and resolve with a `Next`.
 */
import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { overlayKit } from '~/core/screen/overlay';
import { openSheet } from '~/core/screen/sheet';
import { choose } from '~/core/screen/useDialogs';
import { orderPlacedImage } from '~/core/widgets/pictures';
import './ordering.css';

type Next = 'orders' | 'shopping';

const PLACED = 'Đơn hàng của bạn đã được đặt thành công';
/**
 * Both forms use this list. Its order matters to the sheet, which outlines the first button and
 * fills the second.
 */
const buttons: { text: string; value: Next }[] = [
  { text: 'Xem đơn hàng', value: 'orders' },
  { text: 'Tiếp tục mua hàng', value: 'shopping' },
];

/**
 * Tells that an order was placed; resolves with the tapped button, which is the only way to close it. `shown` is called
 * as soon as the message is on the screen.
 */
export async function showOrderPlaced(details: string[], shown: () => void): Promise<Next | undefined> {
  if (await overlayKit()) {
    return openSheet<Next>({ label: PLACED, swipe: false, backdrop: false, ofScreen: false }, (close) => (
      <OrderPlacedAlert details={details} shown={shown} close={close} />
    ));
  }
  // No component is mounted on this path whose effect could report it, so the call stands before
  // the wait for an answer.
  shown();
  return choose<Next>({ message: [PLACED, ...details].join('\n'), buttons });
}

interface Props {
  details: string[];
  shown: () => void;
  close: (next: Next) => void;
}

function OrderPlacedAlert({ details, shown, close }: Props) {
  // Runs after mounting, and again if `shown` is ever another function.
  useEffect(shown, [shown]);
  return (
    <>
      <div className="sheet-body order-placed">
        <p className="strong">
          Đơn hàng của bạn đã
          <br />
          được đặt thành công
        </p>
        <img src={orderPlacedImage} alt="" width="160" height="120" />
        {details.map((detail) => (
          <p key={detail}>{detail}</p>
        ))}
      </div>
      <div className="actions">
        {buttons.map(({ text, value }, index) => (
          <IonButton key={value} fill={index === 0 ? 'outline' : 'solid'} onClick={() => close(value)}>
            {text}
          </IonButton>
        ))}
      </div>
    </>
  );
}
