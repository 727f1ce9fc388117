import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { get } from '~/core/backend/client';
import { leaveForm, useVisit, type Visit } from '~/core/screen/frame';
import { back, open } from '~/core/screen/navigation';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { AddressMarkerMap } from '~/core/widgets/maps';
import { changeProfile, loadOwnProfile } from '../profile/ownProfile';
import { signInOf } from '../profile/signIns';
import { idFields } from '../provider/earner';
import type { PlacedAddress } from './geocoding';
import { PlaceSuggestField } from './PlaceSuggestField';
import { hasPosition, usePlaceSearch } from './placeSearch';
import './places.css';

export interface AddressFinderSettings {
  route: string;
  role: 'seller' | 'worker';
  /** The func that saves the address. */
  func: string;
  /** Said of an empty address. */
  empty: string;
  /** Where it leads after a save, and by its back control unless `back` says otherwise. */
  profile: string | ((type: unknown) => string);
  back?: () => unknown;
}

const FAILED = 'Đã xảy ra lỗi, vui lòng thử lại sau';

/** What the profile has handed over; nothing of it unless it is whole. */
function seedOf({ companyAddress, companyLat, companyLng }: Visit['state']): PlacedAddress | undefined {
  const place = { address: String(companyAddress ?? ''), lat: Number(companyLat) || 0, lng: Number(companyLng) || 0 };
  return place.address && place.lat && place.lng ? place : undefined;
}

/** Changes an address together with its position. */
export function AddressFinder({ finder }: { finder: AddressFinderSettings }) {
  const { route, role, func, empty } = finder;
  const { entry, state } = useVisit(route);
  const id = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();
  const seed = seedOf(state);
  const search = usePlaceSearch(entry, seed);
  const profile = typeof finder.profile === 'string' ? finder.profile : finder.profile(state.type);
  const isSeeded = seed !== undefined;

  useEffect(() => {
    if (entry && !isSeeded) search.locate();
  }, [entry, isSeeded, search]);

  const save = async (isHere: () => boolean) => {
    if (id === null) return open(signInOf[role]);
    // First: an address that is still being looked up would be saved before anybody has seen it.
    if (!search.place.address.trim()) return dialogs.message(empty);
    const place = await search.settleAsWritten();
    // Whoever has left meanwhile would save it with the position of the one before.
    if (!isHere()) return dialogs.failure(FAILED);
    if (!place) return;
    const { address, lat, lng } = place;
    try {
      const wanted = { diachi: address, lat, lng };
      await changeProfile(
        () => get({ func, ...wanted, [idFields[role]]: id }),
        () => loadOwnProfile(role, id),
        wanted,
      );
    } catch {
      return dialogs.failure(FAILED);
    }
    if (isHere()) void SaveSuccessToast('Cập nhật địa chỉ thành công');
    await leaveForm(profile, isHere);
  };

  return (
    <Screen title="Địa chỉ" back={finder.back ?? (() => back(profile))}>
      <div className="address-finder">
        <PlaceSuggestField search={search} />
        <AddressMarkerMap locat={search.place} isMarkerShown={hasPosition(search.place)} />
        <IonButton expand="block" onClick={() => void work.run(save)}>
          Xác nhận
        </IonButton>
      </div>
    </Screen>
  );
}
