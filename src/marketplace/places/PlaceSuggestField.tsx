import { IonSpinner } from '@ionic/react';
import { locationOutline } from 'ionicons/icons';
import { useEffect, useState } from 'react';
import { suggestPlaces } from '~/core/device/maps';
import { Icon } from '~/core/widgets/Icon';
import { SearchField } from '~/core/widgets/SearchField';
import type { PlaceSearch } from './placeSearch';

const PAUSE_IN_TYPING = 300;

/** Where an address is written that the maps service helps to find. Leaving the field looks up where it is. */
export function PlaceSuggestField({ search }: { search: PlaceSearch }) {
  const [typed, setTyped] = useState('');
  const [places, setPlaces] = useState<string[]>([]);

  useEffect(() => {
    if (!typed.trim()) return setPlaces([]);
    let current = true;
    const timer = setTimeout(async () => {
      const found = await suggestPlaces(typed);
      if (current) setPlaces(found);
    }, PAUSE_IN_TYPING);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [typed]);

  return (
    <SearchField
      label="Nhập địa chỉ của bạn"
      icon={
        search.place.searching ? (
          <IonSpinner name="crescent" aria-label="Đang tìm" />
        ) : (
          <Icon icon={locationOutline} color="primary" />
        )
      }
      value={search.place.address}
      onType={(text) => {
        search.write(text);
        setTyped(text);
      }}
      onBlur={search.lookUpTyped}
      offers={places.map((name) => ({ id: name, name }))}
      offerIcon={locationOutline}
      onPick={({ name }) => search.choose(name)}
    />
  );
}
