import { chooseAction } from '~/core/screen/actions';

export type PhotoSource = 'camera' | 'files';

/** How a screen words the question. */
export interface PhotoSourceTexts extends Record<PhotoSource, string> {
  title: string;
}

const usual: PhotoSourceTexts = { title: 'Thêm hình ảnh', camera: 'Chụp hình', files: 'Tải hình từ máy' };

/** Asks where a photo is to come from. */
export const PhotoSourceSheet = ({ title, camera, files } = usual): Promise<PhotoSource | undefined> =>
  chooseAction<PhotoSource>(title, [
    { text: camera, value: 'camera' },
    { text: files, value: 'files' },
  ]);
