import { IonButton } from '@ionic/react';
import { locateOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { beginAnew, useIsHere, useVisit } from '~/core/screen/frame';
import { finish, link } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useStart } from '~/core/screen/useStart';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { PlacePickerMap } from '~/core/widgets/maps';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { Gone, leaveGone } from '~/marketplace/editor/gone';
import { PlaceUnknown } from '~/marketplace/places/geocoding';
import { usePlaceSearch } from '~/marketplace/places/placeSearch';
import { PickedAddressId } from '../cart/records';
import { PlaceAddressField } from '../PlaceAddressField';
import './addresses.css';
import { addAddress, asSent, loadAddressToEdit, loadAddressTypes, placeOf, storedFacts, updateAddress } from './api';
import { RecipientForm } from './RecipientForm';
import { problemWith, type Recipient } from './recipient';
import { type AddressFormSettings, forms } from './settings';

export const AddNewPlaceMapPage = () => <AddressMapForm settings={forms.checkout} />;
export const AddNewPlaceMapTab5Page = () => <AddressMapForm settings={forms.book} />;

function AddressMapForm({ settings }: { settings: AddressFormSettings }) {
  const { route } = settings;
  const visit = useVisit(route);
  // Whoever comes back from the sign-in goes on.
  const { entry, query, state, name } = useStart(visit, ({ step }) => step === visit.step);
  const id = query.id || undefined;
  const mode = id ? 'edit' : 'add';
  const dialogs = useDialogs();
  const work = useWork();
  const types = useRecord({
    key: entry ? 'types' : null,
    revision: entry,
    covered: true,
    load: loadAddressTypes,
    failed: () => ready && dialogs.message(NETWORK),
  });
  const isHere = useIsHere();
  const load = () => loadAddressToEdit(id ?? '');
  const stored = useRecord({
    key: entry && id ? `${id} at ${entry}` : null,
    covered: true,
    load,
    failed(error) {
      if (error instanceof Gone && isHere()) void leaveGone(settings.back);
      else logFailure('Address not loaded', error);
    },
  });
  // An address that isn't known can't be saved over.
  const ready = entry > 0 && (!id || stored.data !== undefined);
  const search = usePlaceSearch(ready ? entry : 0, stored.data && placeOf(stored.data));

  useEffect(() => {
    if (!ready) return;
    // A stored address without a position still needs one.
    if (mode === 'edit') search.lookUpTyped();
    else search.locate();
  }, [ready, mode, search]);

  const save = (recipient: Recipient) => {
    const buyer = signedInId('buyer');
    if (!buyer) return void dialogs.signIn(name);
    // While the field is empty, what the phone's position is called may be on its way: nobody has seen that address yet.
    const problem = problemWith(recipient, search.place.address.trim() !== '');
    if (problem) return void dialogs.message(problem);
    void work.run(async (isHere) => {
      try {
        const place = await search.settle();
        const { data: detail } = stored;
        const saved = await (id && detail
          ? updateAddress({ id, detail, load }, buyer, asSent(recipient, place, storedFacts(detail).status))
          : addAddress(buyer, asSent(recipient, place, settings.statusOfNew)));
        if (settings.picks) PickedAddressId.current = saved;
        if (isHere()) await finish(settings.saved);
        // Whoever has left may be in the list, or at a checkout that had no address.
        else for (const route of new Set([settings.back, settings.saved])) beginAnew(route);
      } catch (error) {
        if (error instanceof Gone) return void (isHere() && leaveGone(settings.back));
        const isUnknown = error instanceof PlaceUnknown && isHere();
        void dialogs.failure(isUnknown ? error.message : 'Lưu thất bại. Vui lòng thử lại sau!');
      }
    });
  };

  return (
    <Screen
      title={settings.title[mode]}
      back={link(settings.back, { id: state.marked as string | undefined })}
      end={
        <IonButton aria-label="Dùng vị trí hiện tại" onClick={() => search.locate()}>
          <Icon slot="icon-only" icon={locateOutline} />
        </IonButton>
      }
    >
      {stored.failed && <RetryNotice onRetry={stored.reload} />}
      {ready && (
        <div className="address-form to-the-edge">
          <div className="address-map">
            <PlacePickerMap locat={search.place} />
            <PlaceAddressField search={search} />
          </div>
          <RecipientForm
            key={entry}
            start={stored.data}
            types={types.data ?? []}
            onNoTypes={types.reload}
            button={settings.save[mode]}
            onSave={save}
          />
        </div>
      )}
    </Screen>
  );
}
