import { equals } from '~/core/backend/reply';
import { link, open, type RouteState } from '~/core/screen/navigation';
import { buyerTabs } from '~/marketplace/orders/buyerTabs';
import type { OrderTab } from '~/marketplace/orders/records';
import type { BuyerOrderSummary } from './api';

export const tabNamed = (name: string | undefined): OrderTab =>
  buyerTabs.find(({ tab }) => tab === name)?.tab ?? 'waitConfirmOrder';

type Named = Pick<BuyerOrderSummary, 'idbh' | 'is_product'>;

/** The screen that shows an order, by the list in which it stands and by what was ordered. */
export function addressOf({ idbh, is_product }: Named, tab: OrderTab): [address: string, state?: RouteState] {
  const [product, rescue] = [equals(is_product, 1), equals(is_product, 2)];
  switch (tab) {
    case 'waitConfirmOrder':
      if (rescue) return [link('/servicedetailhelpsteptwo', { banhang_id: idbh }), { tab }];
      break;
    case 'deliveryingOrder':
      return [
        rescue
          ? link('/servicedetailhelpstepthree', { banhang_id: idbh, is_product })
          : link('/orderdelivering1', { order_id: idbh, is_product }),
        { linknavigate: 'tab41', tab },
      ];
    case 'shippedOrder':
      return [link('/orderdetail1', { banhang_id: idbh, is_product })];
    case 'cancelOrder':
      return [link('/orderdetailcancel1', { banhang_id: idbh, is_product })];
    case 'refundOrder':
      return [link('/refundorderdetailbuyer', { banhang_id: idbh, is_product })];
  }
  const path = product ? '/waitconfirmorderdetail1' : '/waitconfirmorderdetailservice';
  return [link(path, { order_id: idbh }), { tab }];
}

/** Opens the shop or the repair worker of an order. */
export function openProvider(order: BuyerOrderSummary, tab: OrderTab): void {
  const { is_product, id_ctn, thosuachua_id } = order;
  const shopID = equals(is_product, 1) ? id_ctn : thosuachua_id;
  open(link('/listcategoryshop1', { shopID, is_product }), { linknavigateshop: `tab41?tab=${tab}` });
}
