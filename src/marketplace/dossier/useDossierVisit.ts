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
 * As `useDossierEntry`, for a dossier with an address, which begins where the phone is: at each new visit, unless what was
 * filled in before stays in it.
 */
export function useDossierVisit(route: string, stays = false) {
  const entry = useDossierEntry(route);
  const search = usePlaceSearch(route);
  useEffect(() => {
    if (!entry || (stays && search.place.address.trim())) return;
    search.locate(undefined, 'Dữ liệu không tìm thấy!');
  }, [entry, search, stays]);
  return { entry, search };
}
