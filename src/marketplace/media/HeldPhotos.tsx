import { IonIcon } from '@ionic/react';
import { closeCircle } from 'ionicons/icons';
import { Picture } from '~/core/widgets/Picture';
import type { Photos } from './usePhotos';
import './media.css';

/** What a form has collected, small, each with a control that removes it. */
export const HeldPhotos = ({ photos: { held, remove } }: { photos: Photos }) =>
  held.length > 0 && (
    <div className="photos">
      {held.map((photo, index) => (
        <div key={index} className="photo">
          {photo.startsWith('data:video/') ? (
            // biome-ignore lint/a11y/useMediaCaption: nobody has written captions for it yet
            <video src={photo} controls playsInline preload="metadata" className="picture" />
          ) : (
            <Picture src={photo} alt={`Hình ảnh ${index + 1}`} />
          )}
          <button
            type="button"
            className="plain photo-remove"
            aria-label={`Xóa hình ảnh ${index + 1}`}
            onClick={() => remove(index)}
          >
            <IonIcon icon={closeCircle} aria-hidden="true" />
          </button>
        </div>
      ))}
    </div>
  );
