import type { ReactNode } from 'react';
import { isVideo, MediaTile } from './MediaTile';
import type { Photos } from './usePhotos';
import './media.css';

interface Props {
  photos: Pick<Photos, 'held'> & Partial<Pick<Photos, 'remove'>>;
  /** With room for a video's controls. */
  large?: boolean;
  /** Further tiles behind them. */
  children?: ReactNode;
}

/** What a form has collected, small, each with a control that removes it where that can be done. */
export const HeldPhotos = ({ photos: { held, remove }, large = false, children }: Props) =>
  (held.length > 0 || children) && (
    <div className={large ? 'photos large' : 'photos'}>
      {held.map((photo, index) => (
        <MediaTile
          key={index}
          src={photo}
          video={isVideo(photo)}
          name={`Hình ảnh ${index + 1}`}
          onRemove={remove && (() => remove(index))}
        />
      ))}
      {children}
    </div>
  );
