import { format } from 'date-fns';
import { equals, isSet, Refused } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { forget, store, storedList } from '~/core/device/storage';
import { signedInId } from '~/core/screen/session';
import { tellLateChange } from '~/marketplace/orders/lateChanges';
import { type BuyerOrderSummary, closeOrder, confirmReceipt, loadOrders } from './api';

type OrderId = Pick<BuyerOrderSummary, 'idbh'>;

/** A buyer has said that an order is there. Only the device knows the day, until the backend has it as the closing date. */
interface Receipt extends OrderId {
  nguoilienhe: string | null;
  /** In ms. */
  at: number;
  /** What the order had as its closing date before. */
  before: string | undefined;
}

/** At the start, the app looks whether there is anything under this key. */
const Receipts = 'receipts';

const isReceipt = (entry: unknown): entry is Receipt => isSet(Object(entry).idbh) && Number(Object(entry).at) > 0;
const kept = (): Receipt[] => storedList(Receipts, isReceipt);
const others = ({ idbh }: OrderId) => kept().filter((receipt) => !equals(receipt.idbh, idbh));

function forgetReceipt(order: OrderId): void {
  const rest = others(order);
  if (rest.length) store(Receipts, JSON.stringify(rest));
  else forget(Receipts);
}

/** Tells that an order is there. */
export async function receive(order: BuyerOrderSummary): Promise<void> {
  const { id, idbh, ngayketthuc: before } = order;
  const receipt: Receipt = { idbh, nguoilienhe: signedInId('buyer'), at: Date.now(), before };
  store(Receipts, JSON.stringify([...others(order), receipt]));
  try {
    await confirmReceipt(id);
  } catch (error) {
    if (error instanceof Refused) forgetReceipt(order);
    throw error;
  }
}

/** Gives an order that has been received its closing date. */
export async function close({ idbh }: OrderId): Promise<void> {
  const receipt = kept().find((receipt) => equals(receipt.idbh, idbh));
  if (!receipt) return;
  await tryAgain(() => closeOrder(idbh, format(receipt.at, 'dd-MM-yyyy')), [500]);
  forgetReceipt(receipt);
}

/** How long the backend may still be at work on a receipt that nobody has answered. */
const LONGEST = 60_000; // ms

/** Closes those whose answer got lost, and what was left open when the app was closed. */
export async function closeReceived(): Promise<void> {
  const buyer = signedInId('buyer');
  const receipts = kept().filter(({ nguoilienhe }) => nguoilienhe === buyer);
  if (!receipts.length) return;
  const { orders } = await loadOrders('shippedOrder', buyer);
  for (const receipt of receipts) {
    const order = orders.find(({ idbh }) => equals(idbh, receipt.idbh));
    const received = equals(order?.danhan, 1);
    // Another device may have closed it meanwhile.
    if (received && order?.ngayketthuc === receipt.before) {
      await close(receipt);
      tellLateChange();
    } else if (!order || received || Date.now() - receipt.at > LONGEST) forgetReceipt(receipt);
  }
}
