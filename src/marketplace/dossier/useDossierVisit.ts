import { useEffect } from 'react';
import { useVisit } from '~/core/screen/frame';
import { useStart } from '~/core/screen/useStart';
import { usePlaceSearch } from '../places/placeSearch';

/** Grows with each new visit to a dossier. Whoever goes back to one goes on with it: it may hold a dozen photos. */
export function useDossierEntry(route: string): number {
  const visit = useVisit(route);
  return useStart(visit, ({ step }) => step === visit.step).entry;
}

/**
 * As `useDossierEntry`, for a dossier with an address. At each new visit, the address is set to the phone's position, unless
 * it `keepsAddress` and the user has entered one before.
 */
export function useDossierVisit(route: string, keepsAddress = false) {
  const entry = useDossierEntry(route);
  const search = usePlaceSearch(route);
  useEffect(() => {
    if (!entry || (keepsAddress && search.place.address.trim())) return;
    search.locate(undefined, 'Dữ liệu không tìm thấy!');
  }, [entry, search, keepsAddress]);
  return { entry, search };
}
