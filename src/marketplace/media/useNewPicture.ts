import { Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { choosePhotos, type PhotoSettings } from './choosePhotos';

export const NOT_PICTURE = 'File bạn chọn không đúng định dạng!';

/**
 * Stores a picture in place of the one at `path`, which is empty where there was none. When no answer came, it was done if
 * the picture lies elsewhere by now; nobody can tell where the old path isn't known.
 */
export const replacePicture = (
  store: () => Promise<unknown>,
  path: string | undefined,
  load: () => Promise<string | undefined>,
) => sure<unknown>(store, async () => path !== undefined && ((await load()) ?? '') !== path);

interface Options extends Pick<PhotoSettings, 'source' | 'sourceTexts' | 'header'> {
  store: (picture: string) => Promise<unknown>;
  /** Tells that it was stored, and reads again what shows it. */
  stored: () => unknown;
}

/** Lets one choose a picture that takes the place of the present one at once. */
export function useNewPicture({ store, stored, ...source }: Options): () => Promise<void> {
  const dialogs = useDialogs();
  const work = useWork();
  return async () => {
    const [picture] = await choosePhotos({ most: 1, notPicture: NOT_PICTURE, ...source }, work, dialogs);
    if (!picture) return;
    await work.run(async () => {
      try {
        await store(picture);
      } catch (error) {
        const isRefused = error instanceof Refused;
        const problem = isRefused ? 'Cập nhật ảnh thất bại. Vui lòng thử lại sau!' : NETWORK;
        return void dialogs.message(problem, source.header);
      }
      stored();
    });
  };
}
