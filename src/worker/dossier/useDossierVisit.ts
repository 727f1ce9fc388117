import { useEffect } from 'react';
import { useVisit } from '~/core/screen/frame';
import { useStart } from '~/core/screen/useStart';
import { usePlaceSearch } from '~/marketplace/places/placeSearch';

/** The visit with which a dossier began: who goes back to it goes on. Its address begins where the phone is. */
export function useDossierVisit(route: string) {
  const visit = useVisit(route);
  const { entry } = useStart(visit, ({ step }) => step === visit.step);
  const search = usePlaceSearch(route);
  useEffect(() => {
    if (entry) search.locate();
  }, [entry, search]);
  return { entry, search };
}
