import { uploaded } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { Picture } from '~/core/widgets/Picture';
import { FormPart } from '~/marketplace/editor/FormSection';
import { AddTile } from '~/marketplace/editor/onePicture';
import { HeldPhotos } from '~/marketplace/media/HeldPhotos';
import { MediaTile } from '~/marketplace/media/MediaTile';
import { useNewPicture } from '~/marketplace/media/useNewPicture';
import type { ShownProduct } from './shownProduct';
import type { OneChoice } from './useOneChoice';

const AVATAR = 'Ảnh đại diện';

/** The pictures of a new product. Another avatar takes the place of the first. */
export function NewPictures({ form: { avatar, setAvatar, gallery } }: { form: OneChoice }) {
  const choose = useNewPicture({
    source: 'files',
    store: async (picture) => setAvatar(picture),
    stored: () => undefined,
  });
  return (
    <>
      <FormPart label={AVATAR}>
        <div className="photos large">
          {avatar ? (
            <button type="button" className="plain photo" aria-label={AVATAR} onClick={choose}>
              <Picture src={avatar} />
            </button>
          ) : (
            <AddTile label={AVATAR} onAdd={choose} />
          )}
        </div>
      </FormPart>
      <FormPart label="Hình ảnh sản phẩm">
        <HeldPhotos photos={gallery} large>
          <AddTile onAdd={gallery.add} />
        </HeldPhotos>
      </FormPart>
    </>
  );
}

/** The pictures of a stored product are only shown: what the form sends has no place for any. */
export function StoredPictures({ product: { info, Files } }: { product: ShownProduct }) {
  const { inDevelopment } = useDialogs();
  return (
    <>
      <FormPart label={AVATAR}>
        <div className="photos large">
          {info.imageCourse ? (
            <MediaTile src={uploaded(info.imageCourse)} video={false} name={AVATAR} />
          ) : (
            <AddTile label="Thêm ảnh đại diện" onAdd={inDevelopment} />
          )}
        </div>
      </FormPart>
      <FormPart label="Hình ảnh chi tiết của sản phẩm">
        <div className="photos large">
          {Files.map(({ file_name, is_video }, index) => (
            <MediaTile
              key={file_name}
              src={uploaded(file_name)}
              video={equals(is_video, 1)}
              name={`Hình ảnh ${index + 1}`}
            />
          ))}
          <AddTile onAdd={inDevelopment} />
        </div>
      </FormPart>
    </>
  );
}
