import { equals } from '~/core/backend/reply';
import { link, open } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { Stage } from '~/marketplace/orders/records';
import { usePickupScan } from '~/marketplace/road/usePickupScan';
import { findOwn, pickUpByCode } from './api';

const step = (banhang_id: number | string) => link('/shipperordershipping', { banhang_id });

/** Picks an order up by its code, whichever it is, and goes on to bring it. */
export function useShipperScan(lead: (address: string) => Promise<void> = open, header?: string) {
  const shipper = useSignedInId('shipper');
  return usePickupScan({
    send: async (code) => step(await pickUpByCode(shipper, code)),
    async find(code) {
      const order = await findOwn(shipper, ({ ten, status }) => ten === code && equals(status, Stage.underWay));
      return order !== undefined && step(order.banhang_id);
    },
    lead,
    header,
  });
}
