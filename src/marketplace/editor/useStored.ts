import { useState } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';

interface Settings<T> {
  question: string;
  remove: (item: T) => Promise<unknown>;
  /** The message after it was removed. */
  done?: string;
}

export interface Stored<T> {
  items: T[];
  remove: (item: T) => Promise<void>;
}

/** The stored pictures or variants of a form. Removing one deletes it at once, whether or not the form is saved. */
export function useStored<T>(first: T[], { question, remove, done }: Settings<T>): Stored<T> {
  const [items, setItems] = useState(first);
  const dialogs = useDialogs();
  const work = useWork();
  return {
    items,
    async remove(item) {
      if (!(await dialogs.confirm(question))) return;
      await work.run(async () => {
        try {
          await remove(item);
          setItems((items) => items.filter((one) => one !== item));
          if (done) void dialogs.message(done);
        } catch {
          void dialogs.message(NETWORK_SHORT);
        }
      });
    },
  };
}
