import { link, open } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { usePickupScan } from '~/marketplace/road/usePickupScan';
import { findByCode, pickUpByCode } from './api';

const step = (banhang_id: number | string) => link('/shipperordershipping', { banhang_id });

/** Picks an order up by its code, whichever it is, and goes on to bring it. */
export function useShipperScan(lead: (address: string) => Promise<void> = open, header?: string) {
  const shipper = useSignedInId('shipper');
  return usePickupScan({
    send: async (code) => step(await pickUpByCode(shipper, code)),
    async find(code) {
      const id = await findByCode(shipper, code);
      return id === undefined ? undefined : step(id);
    },
    ...{ lead, header },
  });
}
