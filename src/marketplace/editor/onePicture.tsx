import { add } from 'ionicons/icons';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { HeldPhotos } from '../media/HeldPhotos';
import { NOT_PICTURE, useNewPicture } from '../media/useNewPicture';
import { type HeldPhotoSettings, type Photos, usePhotos } from '../media/usePhotos';
import './editor.css';

const ADD = 'Thêm hình ảnh';

const onePicture: HeldPhotoSettings = { most: 1, notPicture: NOT_PICTURE };

/** A single picture. The user is asked before it is removed. */
export const useOnePicture = (removal: string): Photos => usePhotos({ ...onePicture, removal });

interface AddProps {
  label?: string;
  onAdd: () => void;
  /** Without a visible label, for a tile beside others. */
  more?: boolean;
}

export const AddTile = ({ label = ADD, onAdd, more = false }: AddProps) => (
  <button type="button" className="plain add-photo" aria-label={label} onClick={onAdd}>
    <Icon icon={add} />
    {!more && <span className="small">{label}</span>}
  </button>
);

/** The field for a single picture. To choose another one, the user has to remove the present one. */
export const OnePicture = ({ photos }: { photos: Photos }) => (
  <HeldPhotos photos={photos} large>
    {photos.held.length === 0 && <AddTile onAdd={photos.add} />}
  </HeldPhotos>
);

/** A stored picture. Choosing another one stores that at once. It can't be removed. */
export function StoredPicture({ shown, replace }: { shown: string; replace: (by: string) => Promise<unknown> }) {
  const dialogs = useDialogs();
  const choose = useNewPicture({
    store: replace,
    stored: () => void dialogs.message('Cập nhật ảnh thành công.'),
  });

  return (
    <div className="photos large">
      {shown ? (
        <button type="button" className="plain photo" aria-label="Thay hình ảnh đại diện" onClick={choose}>
          <Picture src={shown} />
        </button>
      ) : (
        <AddTile onAdd={choose} />
      )}
    </div>
  );
}
