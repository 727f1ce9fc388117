import { arrowUp } from 'ionicons/icons';
import { useEffect, useRef } from 'react';
import { Icon } from '~/core/widgets/Icon';
import '~/marketplace/detail/detail.css';

const ONCE_FILLED = 1000; // ms

/**
 * Scrolls its page to the top, by a tap and by itself a moment after each entry, unless the user has scrolled since. It
 * stands in the footer, beside the page's buttons, or over a map: over other content it would cover one.
 */
export function ToTopButton({ entry }: { entry: number }) {
  const button = useRef<HTMLButtonElement>(null);
  const contentOf = () => button.current?.closest('.ion-page')?.querySelector('ion-content');
  const scroll = () => {
    const content = contentOf();
    void content?.scrollToTop(500);
    // Below a map only the cards scroll.
    content?.querySelector('.tracking-cards')?.scrollTo({ top: 0, behavior: 'smooth' });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: an entry is the reason
  useEffect(() => {
    const content = contentOf();
    const timer = setTimeout(scroll, ONCE_FILLED);
    const stay = () => clearTimeout(timer);
    for (const touch of ['pointerdown', 'wheel']) content?.addEventListener(touch, stay);
    return () => {
      stay();
      for (const touch of ['pointerdown', 'wheel']) content?.removeEventListener(touch, stay);
    };
  }, [entry]);

  return (
    <button ref={button} type="button" className="plain to-top" aria-label="Lên đầu trang" onClick={scroll}>
      <Icon icon={arrowUp} />
    </button>
  );
}
