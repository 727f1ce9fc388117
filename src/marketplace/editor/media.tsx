import { add } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Refused } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { choosePhotos } from '../media/choosePhotos';
import { HeldPhotos } from '../media/HeldPhotos';
import { isVideo } from '../media/MediaTile';
import { type HeldPhotoSettings, type Photos, usePhotos } from '../media/usePhotos';
import './editor.css';

const ADD = 'Thêm hình ảnh';

/** What editors say about pictures and texts. Nothing checks it. */
export const PICTURE_HINT = '(Up hình ảnh tỉ lệ 1:1, kích thước 500x500 pixel, định dạng jpg,png).';
export const pictureRule =
  'Chỉ tải lên những hình ảnh liên quan đến sản phẩm, nghiêm cấm tải lên những hình ảnh liên quan đến các vấn đề nhạy cảm, đồi trụy';
export const textRule = (words: number): string =>
  `Tối đa ${words} từ, không dùng những từ ngữ thô tục, liên quan đến các vấn đề nhạy cảm, và chống phá chính quyền.`;

const NOT_PICTURE = 'File bạn chọn không đúng định dạng!';

const onePicture: HeldPhotoSettings = { most: 1, notPicture: NOT_PICTURE };

/** One picture, removed after a question. */
export const useOnePicture = (removal: string): Photos => usePhotos({ ...onePicture, removal });

/** Pictures and videos, as many as one likes. */
export const useGallery = (): Photos =>
  usePhotos({
    accept: 'image/*,video/mp4,video/x-m4v,video/*',
    removal: 'Bạn muốn xóa ảnh này khỏi danh sách ?',
  });

/** One of them as it travels: a picture is 0, a video 1. */
export interface MediaUploadItem {
  type: 0 | 1;
  name: string;
}

export const uploadsOf = ({ held }: Photos): MediaUploadItem[] =>
  held.map((name) => ({ type: isVideo(name) ? 1 : 0, name }));

interface AddProps {
  onAdd: () => void;
  /** Further ones beside others need no words. */
  more?: boolean;
}

const AddTile = ({ onAdd, more = false }: AddProps) => (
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

/** Takes any number. Those that are stored already stand behind the new ones. */
export const ManyPictures = ({ photos, children }: { photos: Photos; children?: ReactNode }) => (
  <HeldPhotos photos={photos} large>
    {children}
    <AddTile onAdd={photos.add} more />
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
