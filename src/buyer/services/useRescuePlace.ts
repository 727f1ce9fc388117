import { useEffect } from 'react';
import type { Position } from '~/core/device/position';
import { useDialogs } from '~/core/screen/useDialogs';
import { useDraft } from '~/core/screen/useDraft';
import { NETWORK } from '~/core/texts';
import { PLACE_UNKNOWN, type PlacedAddress, PlaceUnknown } from '~/marketplace/places/geocoding';
import { hasPosition, usePlaceSearch } from '~/marketplace/places/placeSearch';
import { useDevicePosition } from './useService';

/** Where help is to come: where the device is, until the buyer types an address. */
export function useRescuePlace(entry: number) {
  const dialogs = useDialogs();
  const device = useDevicePosition(entry);
  const search = usePlaceSearch(entry);
  const told = useDraft(search, () => ({ address: '' }));

  useEffect(() => {
    if (entry) search.locate(device);
  }, [entry, search, device]);

  return {
    search,

    /** From where the way to a worker is reckoned. */
    position: async (): Promise<Position> => (search.place.named ? search.place : device()),

    /**
     * The place to send. Undefined when there is none, or when its address couldn't be looked up: the buyer is told so
     * once, and then it goes as it is written. Whoever has broken down knows the place better than any map.
     */
    async settle(): Promise<PlacedAddress | undefined> {
      const written = search.place.address.trim();
      if (!written || written !== told.address || !hasPosition(search.place)) {
        try {
          await search.settle();
        } catch (error) {
          told.address = search.place.address.trim();
          const why = error instanceof PlaceUnknown ? PLACE_UNKNOWN : NETWORK;
          void dialogs.message(told.address ? why : 'Vui lòng thêm địa chỉ giao hàng!');
          return undefined;
        }
      }
      const { address, named, lat, lng } = search.place;
      // The position of another address would lead the worker there.
      const at = named && named !== address ? await device().catch(() => ({ lat, lng })) : { lat, lng };
      return { address, ...at };
    },
  };
}
