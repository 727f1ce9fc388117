import { logFailure } from '~/core/backend/http';
import { isShown } from '~/core/screen/frame';
import { link, open, replace } from '~/core/screen/navigation';
import { showOrderPlaced } from './OrderPlacedAlert';
import { drop, note, ownPurchases, type Purchase } from './purchases';

/** As `ItemKind`. A rescue has screens of its own. */
const RESCUE = 2;

let isTelling = false;

/** Tells of each order that was placed, of one after the other, wherever the buyer is. */
export async function tellPlaced(): Promise<void> {
  if (isTelling) return;
  isTelling = true;
  for (let next = ownPurchases('placed')[0]; next; next = ownPurchases('placed')[0]) {
    await tell(next).catch((error) => logFailure('Order not told', error));
    note(next, { stage: 'told' });
  }
  isTelling = false;
}

async function tell(purchase: Purchase): Promise<void> {
  const rescue = purchase.orders.find(({ kind }) => kind === RESCUE);
  // An app that is closed before tells it at its next start.
  const next = await showOrderPlaced(() => note(purchase, { stage: 'told' }));
  if (rescue && next === 'orders') {
    const { banhang_id } = purchase;
    const form = link('servicedetailhelp', { id: rescue.goods[0] });
    await open(link('/servicedetailhelpsteptwo', { banhang_id }), { linknavigate: form });
  } else if (next) {
    const go = ['/checkout1', '/servicedetailhelp'].some(isShown) ? replace : open;
    await go(next === 'orders' ? '/tab41' : '/vehicleservicefreeshopping');
  }
  // From now on, a call for the same help is another one.
  if (rescue) drop(purchase);
}
