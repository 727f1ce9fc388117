import useEmblaCarousel from 'embla-carousel-react';
import { useEffect, useState } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { useShown } from '~/core/screen/frame';
import { Picture } from '~/core/widgets/Picture';
import { PhotoViewerSheet } from './PhotoViewerSheet';
import './media.css';

export interface GalleryItem {
  /** The stored file. */
  file: string;
  video: boolean;
}

interface Props {
  items: GalleryItem[];
  /** Earlier pages begin with the second one. */
  earlier?: boolean;
  /** False: a picture is only looked at where it is. */
  opens?: boolean;
}

/** Pictures and videos, one at a time; after the last comes the first. Give it a key of what it shows. */
export function Gallery({ items, earlier = false, opens = true }: Props) {
  const [view, carousel] = useEmblaCarousel({ loop: true, startIndex: earlier ? 1 : 0 });
  const [at, setAt] = useState(0);
  const shown = useShown();

  useEffect(() => {
    const follow = () => setAt(carousel?.selectedScrollSnap() ?? 0);
    follow();
    carousel?.on('select', follow);
    return () => void carousel?.off('select', follow);
  }, [carousel]);

  // A video must not go on talking once it is out of sight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another item, or another screen, is the reason
  useEffect(() => {
    for (const video of carousel?.rootNode().querySelectorAll('video') ?? []) video.pause();
  }, [carousel, at, shown]);

  if (!items.length) return null;
  return (
    <section className="gallery" aria-label="Hình ảnh, video">
      <div ref={view}>
        <div className="gallery-items">
          {items.map(({ file, video }, index) => {
            const picture = <Picture src={uploaded(file)} loading={index ? 'lazy' : 'eager'} />;
            return video ? (
              // biome-ignore lint/a11y/useMediaCaption: sellers upload no captions
              <video key={file} controls playsInline preload="metadata">
                <source src={uploaded(file)} type="video/mp4" />
              </video>
            ) : opens ? (
              <button
                key={file}
                type="button"
                className="plain"
                aria-label={`Xem hình ảnh ${index + 1}`}
                onClick={() => PhotoViewerSheet(file)}
              >
                {picture}
              </button>
            ) : (
              <div key={file}>{picture}</div>
            );
          })}
        </div>
      </div>
      <span className="gallery-place">
        {at + 1}
        {earlier ? ' / ' : '/'}
        {items.length}
      </span>
    </section>
  );
}
