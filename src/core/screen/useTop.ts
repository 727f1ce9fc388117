import { useIonViewWillEnter } from '@ionic/react';
import { type RefObject, useEffect, useRef } from 'react';
import { useFrame, useVisit } from './frame';

/** Scrolls to the top when a new visit starts, but not when the user comes back from a screen that was opened over it. */
export function useTop(content: RefObject<HTMLIonContentElement | null>): void {
  const { start } = useVisit(useFrame().route);
  const begun = useRef(start);
  const begin = () => {
    // A hidden page can't be scrolled yet.
    if (begun.current === start || !content.current?.offsetParent) return;
    begun.current = start;
    void content.current.scrollToTop();
  };
  useIonViewWillEnter(begin, [start]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: for a new visit to the screen that is in front already
  useEffect(begin, [start]);
}
