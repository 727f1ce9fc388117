import useEmblaCarousel from 'embla-carousel-react';
import { Children, type ReactNode, useEffect, useState } from 'react';
import './widgets.css';

interface Props {
  /** What a screen reader calls it. */
  label: string;
  /** How much of the width a slide takes at most; the next one then shows at the edge. */
  width?: string;
  /** Shows below the slides how many there are, and which one stands in front. */
  dots?: boolean;
  children: ReactNode;
}

/** Cards or pictures in a row that a finger moves on, one by one. */
export function Carousel({ label, width = '100%', dots = false, children }: Props) {
  const [view, carousel] = useEmblaCarousel({ align: 'start', containScroll: 'trimSnaps' });
  const [{ at, stops }, setPlace] = useState({ at: 0, stops: 0 });

  useEffect(() => {
    if (!carousel) return;
    const follow = () => setPlace({ at: carousel.selectedScrollSnap(), stops: carousel.scrollSnapList().length });
    follow();
    carousel.on('select', follow).on('reInit', follow);
    return () => void carousel.off('select', follow).off('reInit', follow);
  }, [carousel]);

  return (
    <section className="carousel" aria-label={label}>
      <div ref={view}>
        <div className="carousel-slides">
          {Children.map(children, (slide) => (
            <div style={{ flexBasis: width }}>{slide}</div>
          ))}
        </div>
      </div>
      {dots && stops > 1 && (
        <div className="carousel-dots" aria-hidden="true">
          {Array.from({ length: stops }, (_, dot) => (
            <span key={dot} className={dot === at ? 'here' : undefined} />
          ))}
        </div>
      )}
    </section>
  );
}
