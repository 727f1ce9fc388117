import { type Action, chooseAction } from '~/core/screen/actions';

export type PhotoSource = 'camera' | 'files';

const sources: Action<PhotoSource>[] = [
  { text: 'Chụp hình', value: 'camera' },
  { text: 'Tải hình từ máy', value: 'files' },
];

/** Asks where a photo is to come from. */
export const PhotoSourceSheet = (): Promise<PhotoSource | undefined> => chooseAction('Thêm hình ảnh', sources);
