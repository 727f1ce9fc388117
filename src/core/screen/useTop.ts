import { useIonViewWillEnter } from '@ionic/react';
import { type RefObject, useEffect, useRef } from 'react';
import { useFrame, useVisit } from './frame';

/** Begins at the top whenever the screen is started anew. Whoever comes back to it finds the place that they left. */
export function useTop(content: RefObject<HTMLIonContentElement | null>): void {
  const { start } = useVisit(useFrame().route);
  const begun = useRef(start);
  const begin = () => {
    // What is hidden can't be scrolled yet.
    if (begun.current === start || !content.current?.offsetParent) return;
    begun.current = start;
    void content.current.scrollToTop();
  };
  useIonViewWillEnter(begin, [start]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: for a screen that is in front already
  useEffect(begin, [start]);
}
