import { IonSpinner } from '@ionic/react';
import { locationOutline } from 'ionicons/icons';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import type { PlaceSearch } from '~/marketplace/places/placeSearch';

/** Where the address is typed; leaving the field looks it up. */
export const PlaceAddressField = ({ search }: { search: PlaceSearch }) => (
  <Field
    label="Địa chỉ"
    placeholder="Địa chỉ"
    enterkeyhint="search"
    value={search.place.address}
    onType={search.type}
    onIonBlur={search.lookUpTyped}
  >
    {search.place.searching ? (
      <IonSpinner slot="start" name="crescent" aria-label="Đang tìm" />
    ) : (
      <Icon slot="start" icon={locationOutline} color="primary" />
    )}
  </Field>
);
