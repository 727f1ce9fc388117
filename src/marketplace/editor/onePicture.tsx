import { add } from 'ionicons/icons';
import { Refused } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { choosePhotos } from '../media/choosePhotos';
import { HeldPhotos } from '../media/HeldPhotos';
import { type HeldPhotoSettings, type Photos, usePhotos } from '../media/usePhotos';
import './editor.css';

const ADD = 'Thêm hình ảnh';

const NOT_PICTURE = 'File bạn chọn không đúng định dạng!';

const onePicture: HeldPhotoSettings = { most: 1, notPicture: NOT_PICTURE };

/** One picture, removed after a question. */
export const useOnePicture = (removal: string): Photos => usePhotos({ ...onePicture, removal });

interface AddProps {
  onAdd: () => void;
  /** Further ones beside others need no words. */
  more?: boolean;
}

export const AddTile = ({ onAdd, more = false }: AddProps) => (
  <button type="button" className="plain add-photo" aria-label={ADD} onClick={onAdd}>
    <Icon icon={add} />
    {!more && <span className="small">{ADD}</span>}
  </button>
);

/** Takes one picture; another one only when that is removed. */
export const OnePicture = ({ photos }: { photos: Photos }) => (
  <HeldPhotos photos={photos} large>
    {photos.held.length === 0 && <AddTile onAdd={photos.add} />}
  </HeldPhotos>
);

/** A picture that is stored at once when another one is chosen. It can't be removed. */
export function StoredPicture({ shown, replace }: { shown: string; replace: (by: string) => Promise<unknown> }) {
  const dialogs = useDialogs();
  const work = useWork();

  const choose = async () => {
    const [picture] = await choosePhotos(onePicture, work, dialogs);
    if (!picture) return;
    await work.run(async () => {
      try {
        await replace(picture);
        void dialogs.message('Cập nhật ảnh thành công.');
      } catch (error) {
        const isRefused = error instanceof Refused;
        void dialogs.message(isRefused ? 'Cập nhật ảnh thất bại. Vui lòng thử lại sau!' : NOT_PICTURE);
      }
    });
  };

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
