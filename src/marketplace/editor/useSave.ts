import { useId } from 'react';
import { sure } from '~/core/backend/sure';
import { leaveForm } from '~/core/screen/frame';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { coverDrawn } from '~/core/screen/waiting';
import { NETWORK_SHORT } from '~/core/texts';
import { Gone, leaveGone } from './gone';

/** A condition under which a form can't be sent, and the message for it. */
export type Check = [fails: boolean, text: string];

interface Saving {
  /** Checked in this order. The message of the first that fails is shown, and nothing is sent. */
  checks: Check[];
  send: () => Promise<unknown>;
  /** Whether a request without a response was carried out. Needed where sending it twice would add something twice. */
  made?: () => Promise<boolean>;
  /** The message for an error. */
  failed?: (error: unknown) => string;
  /** The heading of all messages. */
  heading?: string;
  /** The message after the save. */
  saved?: string;
  /** The address to open after the save. Without it, the form stays. */
  list?: string;
}

/**
 * Returns the function for an editor's save button. It resolves with true if the form was saved and is still in front.
 * `kept` names a form whose input outlasts the screen: then its requests without a response are remembered as long.
 */
export function useSave(kept?: string): (saving: Saving) => Promise<boolean> {
  const dialogs = useDialogs();
  const work = useWork();
  const passing = useId();
  const form = kept ?? passing;

  return async (saving) => {
    const problem = saving.checks.find(([fails]) => fails)?.[1];
    if (problem) {
      void dialogs.message(problem, saving.heading);
      return false;
    }
    const saved = await work.run(async (isHere) => {
      // Writing ten large photos into a request blocks the processor for a second.
      await coverDrawn();
      try {
        await (saving.made ? sure<unknown>(saving.send, saving.made, form) : saving.send());
      } catch (error) {
        if (error instanceof Gone && saving.list) await (isHere() && leaveGone(saving.list));
        else void dialogs.failure(saving.failed?.(error) ?? NETWORK_SHORT, saving.heading);
        return false;
      }
      if (saving.saved) void SaveSuccessToast(saving.saved);
      if (saving.list) await leaveForm(saving.list, isHere);
      return true;
    });
    return saved === true;
  };
}
