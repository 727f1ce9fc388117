import { IonInfiniteScroll, IonSpinner } from '@ionic/react';
import { useEffect, useRef } from 'react';
import type { PagedList } from '../screen/usePagedList';
import './widgets.css';

/** The end of a list that grows: scrolling near it brings the next page. */
export function PagedEnd({ list }: { list: Pick<PagedList<unknown>, 'items' | 'more' | 'loadMore'> }) {
  const end = useRef<HTMLIonInfiniteScrollElement>(null);
  const { items, more } = list;

  // A page that doesn't fill the view leaves nothing to scroll, so the list looks again after each page. After a failed
  // one nothing has changed, and it waits for a scroll or for the screen to be shown again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page is the reason to look again
  useEffect(() => {
    if (!end.current) return;
    const observer = new IntersectionObserver(async ([seen]) => {
      if (!seen?.isIntersecting) return;
      const content = seen.target.closest('ion-content');
      const view = content ? await content.getScrollElement() : seen.target.closest('.ion-content-scroll-host');
      view?.dispatchEvent(new Event('scroll'));
    });
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [items, more]);

  // Not merely disabled: an infinite scroll that is disabled while it loads never fires again.
  if (!more) return null;
  return (
    <IonInfiniteScroll
      ref={end}
      threshold="100px"
      onIonInfinite={async ({ target }) => {
        await list.loadMore();
        await target.complete();
      }}
    >
      <div className="paged-end muted">
        <IonSpinner name="bubbles" aria-hidden="true" />
        Đang tải...
      </div>
    </IonInfiniteScroll>
  );
}
