import { useRef } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';

/** Tells what is new about the product or service of a page, under the page's own header. */
export function useNews(header?: string) {
  const dialogs = useDialogs();
  const isTold = useRef(false);
  return {
    tell(message: string): void {
      isTold.current = true;
      void dialogs.message(message, header);
    },
    /** Looks again after a refusal; resolves with whether there was something to tell. */
    async since(look: () => Promise<unknown>): Promise<boolean> {
      isTold.current = false;
      await look();
      return isTold.current;
    },
  };
}
