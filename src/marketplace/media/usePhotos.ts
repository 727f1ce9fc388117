import { useRef, useState } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useWork } from '~/core/screen/useWork';
import { choosePhotos, type PhotoSettings } from './choosePhotos';

export interface HeldPhotoSettings extends PhotoSettings {
  /** Asked before a photo is removed; without it, it goes at once. */
  removal?: string;
  /** Keeps them between visits, under this name. */
  keptAs?: string;
}

export interface Photos {
  /** As data URLs, in the order in which they were added. */
  held: string[];
  add: () => Promise<void>;
  remove: (index: number) => Promise<void>;
}

/** Photos that a form collects before it is sent. */
export function usePhotos(settings: HeldPhotoSettings, initial: string[] = []): Photos {
  const passing = useState(initial);
  const kept = useKeptState(`photos ${settings.keptAs}`, initial);
  const [held, setHeld] = settings.keptAs ? kept : passing;
  const latest = useRef(held);
  latest.current = held;
  const dialogs = useDialogs();
  const work = useWork();
  return {
    held,
    async add() {
      const added = await choosePhotos(settings, work, dialogs, latest.current.length);
      if (added.length) setHeld((held) => [...held, ...added]);
    },
    async remove(index) {
      if (settings.removal && !(await dialogs.confirm(settings.removal))) return;
      setHeld((held) => held.filter((_, at) => at !== index));
    },
  };
}
