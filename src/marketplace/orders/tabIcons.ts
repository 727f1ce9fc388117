import {
  arrowUndoOutline,
  bicycleOutline,
  checkmarkDoneOutline,
  closeCircleOutline,
  constructOutline,
  cubeOutline,
  personOutline,
  timeOutline,
} from 'ionicons/icons';
import type { OrderTab } from './records';

/** Each stage has one icon, on tabs and on the tiles that lead to them. */
export const goodsIcons = {
  waitConfirmOrder: timeOutline,
  waitGetOrder: cubeOutline,
  deliveryingOrder: bicycleOutline,
  shippedOrder: checkmarkDoneOutline,
  cancelOrder: closeCircleOutline,
  refundOrder: arrowUndoOutline,
} satisfies Partial<Record<OrderTab, string>>;

export const repairIcons = { ...goodsIcons, repairWorkerConfirm: personOutline, deliveryingOrder: constructOutline };
