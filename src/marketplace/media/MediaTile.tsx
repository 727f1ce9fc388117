import { closeCircle } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import './media.css';

/** Of a picked file: whatever is no picture is taken for a video. */
export const isVideo = (dataUrl: string): boolean => !dataUrl.startsWith('data:image/');

interface Props {
  src: string | undefined;
  video: boolean;
  /** What a screen reader calls it: "Hình ảnh 2". */
  name: string;
  /** Gives it a control that removes it. */
  onRemove?: () => void;
}

/** A picture or video of a form. */
export const MediaTile = ({ src, video, name, onRemove }: Props) => (
  <div className={video ? 'photo video' : 'photo'}>
    {video ? (
      // A player goes on with its first film when another source is put into it.
      // biome-ignore lint/a11y/useMediaCaption: nobody has written captions for it yet
      <video key={src} controls playsInline preload="metadata" className="picture" aria-label={name}>
        <source src={src} type="video/mp4" />
      </video>
    ) : (
      <Picture src={src} alt={name} />
    )}
    {onRemove && (
      <button
        type="button"
        className="plain photo-remove"
        aria-label={`Xóa ${name.charAt(0).toLowerCase()}${name.slice(1)}`}
        onClick={onRemove}
      >
        <Icon icon={closeCircle} />
      </button>
    )}
  </div>
);
