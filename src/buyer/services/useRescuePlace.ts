import { useEffect, useRef } from 'react';
import { within } from '~/core/backend/within';
import { type Position, readPosition } from '~/core/device/position';
import { useDialogs } from '~/core/screen/useDialogs';
import { useDraft } from '~/core/screen/useDraft';
import { NETWORK } from '~/core/texts';
import { PLACE_UNKNOWN, type PlacedAddress, PlaceUnknown } from '~/marketplace/places/geocoding';
import { hasPosition, usePlaceSearch } from '~/marketplace/places/placeSearch';
import { useDevicePosition } from './useService';

const LONG = 3 * 60_000; // ms

/** Where help is to come: where the device is, until the buyer types an address. */
export function useRescuePlace(entry: number) {
  const dialogs = useDialogs();
  const device = useDevicePosition(entry);
  const search = usePlaceSearch(entry);
  const told = useDraft(search, () => ({ address: '' }));

  const located = useRef(0);
  useEffect(() => {
    if (!entry) return;
    located.current = Date.now();
    search.locate(device);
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
      // Whoever comes back to the app later may have driven on. An empty field is left to the buyer.
      const isOld = Date.now() - located.current > LONG;
      let moved: Position | undefined;
      if (isOld && !search.wish && search.place.address) {
        search.locate(async () => {
          moved = await readPosition();
          return moved;
        }, '');
      }
      try {
        await within(30_000, search.settle());
      } catch (error) {
        const written = search.place.address.trim();
        // A place that the phone has told before will do.
        if (!written || (search.wish && written !== told.address) || !hasPosition(search.place)) {
          told.address = written;
          const why = error instanceof PlaceUnknown ? PLACE_UNKNOWN : NETWORK;
          void dialogs.message(written ? why : 'Vui lòng thêm địa chỉ giao hàng!');
          return undefined;
        }
      }
      const { address, named, searching, lat, lng } = search.place;
      // Where no map knows an address, the one of the place before would lead the worker back there.
      if (moved && (searching || moved.lat !== lat)) return { address: `${moved.lat}, ${moved.lng}`, ...moved };
      if (!search.wish || named === address) return { address, lat, lng };
      // No map knows the typed address, and the position of another one would lead the worker there.
      const at = await (isOld ? readPosition() : device()).catch(() => ({ lat, lng }));
      return { address, ...at };
    },
  };
}
