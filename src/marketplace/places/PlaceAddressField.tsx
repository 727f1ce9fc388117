import { IonIcon, IonInput, IonSpinner } from '@ionic/react';
import { locationOutline } from 'ionicons/icons';
import type { PlaceSearch } from './placeSearch';

/** Where the address is typed; leaving the field looks it up. */
export const PlaceAddressField = ({ search }: { search: PlaceSearch }) => (
  <IonInput
    className="field"
    aria-label="Địa chỉ"
    enterkeyhint="search"
    value={search.place.address}
    onIonInput={({ detail }) => search.type(detail.value ?? '')}
    onIonBlur={search.placeTyped}
    onKeyDown={({ key, target }) => key === 'Enter' && (target as HTMLElement).blur()}
  >
    {search.place.searching ? (
      <IonSpinner slot="start" name="crescent" aria-label="Đang tìm" />
    ) : (
      <IonIcon slot="start" icon={locationOutline} color="primary" aria-hidden="true" />
    )}
  </IonInput>
);
