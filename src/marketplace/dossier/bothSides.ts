import { type Photos, usePhotos } from '../media/usePhotos';

/** Front and back of a paper. */
export const SIDES = 2;

export const useBothSides = (removal?: string): Photos => usePhotos({ source: 'camera', most: SIDES, removal });
export const useIdentity = (): Photos => useBothSides('Bạn muốn xóa hình ảnh CMND?');
export const useLicence = (): Photos => useBothSides('Bạn muốn xóa ảnh giấy phép kinh doanh này ?');
