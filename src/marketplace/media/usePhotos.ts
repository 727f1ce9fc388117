import { useRef, useState } from 'react';
import { logFailure } from '~/core/backend/http';
import { takePhoto } from '~/core/device/camera';
import { pickFiles, readAsDataUrl } from '~/core/device/files';
import { useDialogs } from '~/core/screen/useDialogs';
import { PhotoSourceSheet } from './PhotoSourceSheet';

export interface Photos {
  /** As data URLs, in the order in which they were added. */
  held: string[];
  /** Asks for a source, and takes photos from there. */
  add: () => Promise<void>;
  remove: (index: number) => void;
}

/** Photos that a form collects before it is sent. */
export function usePhotos(max: number, initial: string[] = []): Photos {
  const [held, setHeld] = useState(initial);
  const latest = useRef(held);
  latest.current = held;
  const dialogs = useDialogs();

  const pick = async () => {
    const files = await pickFiles('image/*', true);
    if (latest.current.length + files.length > max) {
      void dialogs.message(`Bạn chỉ có thể tải lên tất cả ${max} ảnh.`, 'Thông Báo');
      return [];
    }
    return Promise.all(files.filter(({ type }) => type.startsWith('image/')).map(readAsDataUrl));
  };

  return {
    held,
    async add() {
      const source = await PhotoSourceSheet();
      if (!source) return;
      if (latest.current.length >= max) {
        return dialogs.message(`Bạn chỉ có thể tải lên ${max} ảnh.`, 'Thông Báo');
      }
      try {
        const added = source === 'camera' ? [await takePhoto()] : await pick();
        setHeld((held) => [...held, ...added]);
      } catch (error) {
        // Closing the camera without a photo counts as a failure, too.
        logFailure('No photo taken', error);
      }
    },
    remove: (index) => setHeld((held) => held.toSpliced(index, 1)),
  };
}
