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

/** Pictures and videos, one at a time; after the last comes the first. Give it a key of what it shows. */
export function Gallery({ items }: { items: GalleryItem[] }) {
  const [view, carousel] = useEmblaCarousel({ loop: true });
  const [at, setAt] = useState(0);
  const shown = useShown();

  useEffect(() => {
    const follow = () => setAt(carousel?.selectedScrollSnap() ?? 0);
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
          {items.map(({ file, video }, index) =>
            video ? (
              // biome-ignore lint/a11y/useMediaCaption: sellers upload no captions
              <video key={file} controls playsInline preload="metadata">
                <source src={uploaded(file)} type="video/mp4" />
              </video>
            ) : (
              <button
                key={file}
                type="button"
                className="plain"
                aria-label={`Xem hình ảnh ${index + 1}`}
                onClick={() => PhotoViewerSheet(file)}
              >
                <Picture src={uploaded(file)} loading={index ? 'lazy' : 'eager'} />
              </button>
            ),
          )}
        </div>
      </div>
      <span className="gallery-place">
        {at + 1}/{items.length}
      </span>
    </section>
  );
}
