import { IonIcon } from '@ionic/react';
import { arrowUp } from 'ionicons/icons';
import { useEffect, useRef } from 'react';
import './detail.css';

const ONCE_FILLED = 1000; // ms

/** Scrolls its page to the top, by a tap and by itself a moment after each entry, unless the user has scrolled since. */
export function ToTopButton({ entry }: { entry: number }) {
  const button = useRef<HTMLButtonElement>(null);
  const scroll = () => button.current?.closest('ion-content')?.scrollToTop(500);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an entry is the reason
  useEffect(() => {
    const content = button.current?.closest('ion-content');
    const timer = setTimeout(scroll, ONCE_FILLED);
    const stay = () => clearTimeout(timer);
    for (const touch of ['pointerdown', 'wheel']) content?.addEventListener(touch, stay);
    return () => {
      stay();
      for (const touch of ['pointerdown', 'wheel']) content?.removeEventListener(touch, stay);
    };
  }, [entry]);

  return (
    <button
      ref={button}
      slot="fixed"
      type="button"
      className="plain to-top"
      aria-label="Lên đầu trang"
      onClick={scroll}
    >
      <IonIcon icon={arrowUp} aria-hidden="true" />
    </button>
  );
}
