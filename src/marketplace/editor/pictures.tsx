import { useRef, useState } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { HeldPhotos } from '../media/HeldPhotos';
import { isVideo, MediaTile } from '../media/MediaTile';
import { NOT_PICTURE, replacePicture } from '../media/useNewPicture';
import { usePhotos } from '../media/usePhotos';
import { FormPart } from './FormSection';
import { AddTile, OnePicture, StoredPicture, useOnePicture } from './onePicture';
import { PICTURE_HINT, pictureRule } from './texts';
import { useStored } from './useStored';

/** A stored picture or video. */
export interface StoredMedia {
  id: number | string;
  file_name: string;
  /** 0 for a picture. */
  is_video: number | string;
}

/** The stored pictures of a product or service. Changes to them are made at once, whether or not the form is saved. */
export interface StoredPictures {
  /** Its path; empty if there is none. */
  avatar?: string;
  media: StoredMedia[];
  replaceAvatar: (picture: string) => Promise<unknown>;
  /** Loads its path again. */
  loadAvatar: () => Promise<string | undefined>;
  removeMedia: (item: StoredMedia) => Promise<unknown>;
  /** The message after a picture or video was removed. */
  removed: string;
}

/** A new picture or video, as it is sent. */
export interface MediaUploadItem {
  /** 0 a picture, 1 a video. */
  type: 0 | 1;
  name: string;
}

export const uploadsOf = (files: string[]): MediaUploadItem[] =>
  files.map((name) => ({ type: isVideo(name) ? 1 : 0, name }));

export type EditorPictures = ReturnType<typeof usePictures>;

const REMOVAL = 'Bạn muốn xóa ảnh này khỏi danh sách ?';

/** The avatar of a product or service, and its further pictures and videos. */
export function usePictures(stored?: StoredPictures) {
  const [storedAvatar, setStoredAvatar] = useState(uploaded(stored?.avatar) ?? '');
  /** The path of the stored avatar. Undefined after it was replaced, since the backend doesn't return the new path. */
  const path = useRef<string | undefined>(stored && (stored.avatar ?? ''));
  const newAvatar = useOnePicture('Bạn muốn xóa hình ảnh đại diện ?');
  const gallery = usePhotos({
    accept: 'image/*,video/mp4,video/x-m4v,video/*',
    removal: REMOVAL,
    notPicture: NOT_PICTURE,
  });
  const storedMedia = useStored(stored?.media ?? [], {
    question: REMOVAL,
    remove: async (item) => stored?.removeMedia(item),
    done: stored?.removed,
  });
  return {
    /** The address of the stored avatar, or the data URL of a new one; empty if there is none. */
    avatar: stored ? storedAvatar : (newAvatar.held[0] ?? ''),
    newAvatar,
    replaceAvatar:
      stored &&
      (async (picture: string) => {
        await replacePicture(() => stored.replaceAvatar(picture), path.current, stored.loadAvatar);
        path.current = undefined;
        setStoredAvatar(picture);
      }),
    gallery,
    storedMedia,
  };
}

export function PictureParts({ pictures }: { pictures: EditorPictures }) {
  const { avatar, newAvatar, replaceAvatar, gallery, storedMedia } = pictures;
  return (
    <>
      <FormPart
        label="Hình ảnh đại diện (1 hình)"
        note={replaceAvatar ? `${pictureRule}.` : pictureRule}
        hints={[PICTURE_HINT]}
      >
        {replaceAvatar ? <StoredPicture shown={avatar} replace={replaceAvatar} /> : <OnePicture photos={newAvatar} />}
      </FormPart>
      <FormPart
        label="Hình ảnh chi tiết (nhiều hình)"
        note={`${pictureRule}.`}
        hints={[PICTURE_HINT, '(Có thể up thêm video).']}
      >
        <HeldPhotos photos={gallery} large>
          {storedMedia.items.map((item, index) => (
            <MediaTile
              key={item.id}
              src={uploaded(item.file_name)}
              video={!equals(item.is_video, 0)}
              name={`Hình ảnh đã lưu ${index + 1}`}
              onRemove={() => storedMedia.remove(item)}
            />
          ))}
          <AddTile onAdd={gallery.add} more />
        </HeldPhotos>
      </FormPart>
    </>
  );
}
