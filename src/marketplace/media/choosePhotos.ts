import { logFailure } from '~/core/backend/http';
import { takePhoto } from '~/core/device/camera';
import { pickFiles, readAsDataUrl } from '~/core/device/files';
import { dropSecondTap } from '~/core/screen/secondTap';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { type PhotoSource, PhotoSourceSheet, type PhotoSourceTexts } from './PhotoSourceSheet';

/** What a form takes, and what it says about it. Where a text is missing, nothing is said. */
export interface PhotoSettings {
  /** Any number without it. */
  most?: number;
  /** Without it, the user is asked where a photo is to come from. */
  source?: PhotoSource;
  sourceTexts?: PhotoSourceTexts;
  /** The camera is offered, but isn't built into the form yet. */
  noCamera?: boolean;
  /** What the file picker offers in place of pictures. All that is picked is taken then. */
  accept?: string;
  header?: string;
  /** For one more than there is room for, before it is taken. Without it, the camera opens all the same. */
  full?: string;
  /** For taking or picking more than there is room for: nothing of it is kept. */
  tooMany?: string;
  /** For a file that is no picture. It is left out. */
  notPicture?: string;
}

export const isPicture = ({ type }: File): boolean => type.startsWith('image/');

/** Takes photos with the camera or from the device's files, beside those that are held already, as data URLs. */
export async function choosePhotos(settings: PhotoSettings, work: Work, dialogs: Dialogs, held = 0): Promise<string[]> {
  const { most = Number.POSITIVE_INFINITY, accept, header, full, tooMany, notPicture } = settings;
  const tell = (text: string | undefined) => {
    if (text) void dialogs.message(text, header);
    return [];
  };
  const source = settings.source ?? (await PhotoSourceSheet(settings.sourceTexts));
  if (!source) return [];
  if (source === 'camera' && settings.noCamera) {
    void dialogs.inDevelopment();
    return [];
  }
  if (held >= most && (full || source === 'files')) return tell(full);
  let read: string[] = [];
  const take = (photos: () => Promise<string[]>) =>
    work.run(async () => {
      read = await photos();
    });
  try {
    if (source === 'camera') {
      const taking = take(async () => [await takePhoto()]);
      void dropSecondTap(taking);
      await taking;
      return read.length && held >= most ? tell(tooMany) : read;
    }
    const files = await pickFiles(accept ?? 'image/*', most > 1);
    if (held + files.length > most) return tell(tooMany);
    const taken = accept ? files : files.filter(isPicture);
    if (taken.length < files.length) tell(notPicture);
    await take(() => Promise.all(taken.map(readAsDataUrl)));
    return read;
  } catch (error) {
    // Closing the camera without a photo counts as a failure, too.
    logFailure('No photo taken', error);
    // A picked file may lie in the cloud, where a phone without a network can't read it.
    return source === 'files' ? tell(notPicture) : [];
  }
}
