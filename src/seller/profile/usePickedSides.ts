import { useState } from 'react';
import { logFailure } from '~/core/backend/http';
import { pickFiles, readAsDataUrl } from '~/core/device/files';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { isPicture } from '~/marketplace/media/choosePhotos';

/**
 * Front and back of a paper from the device's files. Both are picked at once and take the place of those before; a file
 * that is no picture is left out. `paper` names it in what is said.
 */
export function usePickedSides(paper: string, header?: string) {
  const [held, setHeld] = useState<string[]>([]);
  const dialogs = useDialogs();
  const work = useWork();
  const pick = async () => {
    const files = await pickFiles('image/*', true);
    if (!files.length) return;
    if (files.length !== 2) {
      return dialogs.message(`Vui lòng chỉ tải lên 2 ảnh mặt trước và mặt sau của ${paper}`, header);
    }
    await work.run(async () => {
      try {
        setHeld(await Promise.all(files.filter(isPicture).map(readAsDataUrl)));
      } catch (error) {
        logFailure('No photo read', error);
      }
    });
  };
  return { held, pick };
}
