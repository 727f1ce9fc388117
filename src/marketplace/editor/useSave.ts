import { useId } from 'react';
import { sure } from '~/core/backend/sure';
import { leaveForm } from '~/core/screen/frame';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { coverDrawn } from '~/core/screen/waiting';
import { NETWORK_SHORT } from '~/core/texts';
import { Gone, leaveGone } from './gone';

/** What is wrong with a form, and what it says then. */
export type Check = [fails: boolean, text: string];

interface Saving {
  /** In their order; the first that fails is told, and nothing is sent. */
  checks: Check[];
  send: () => Promise<unknown>;
  /**
   * Whether a try that got no answer was taken all the same: what a form adds must not be added twice. A change may be
   * sent again.
   */
  made?: () => Promise<boolean>;
  /** Said when it isn't saved. */
  failed?: (error: unknown) => string;
  /** Of what is said. */
  heading?: string;
  /** Said at the end, if anything is. */
  saved?: string;
  /** Where it leads then; without it the form stays. */
  list?: string;
}

/**
 * What the button of an editor does. True once it is saved and still in front. `kept` names a form that stays between
 * visits, and with it what it has tried.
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
      // Ten large photos take a second to be written down for the way.
      await coverDrawn();
      try {
        await (saving.made ? sure<unknown>(saving.send, saving.made, form) : saving.send());
      } catch (error) {
        if (error instanceof Gone && saving.list && isHere()) await leaveGone(saving.list);
        else void dialogs.message(saving.failed?.(error) ?? NETWORK_SHORT, saving.heading);
        return false;
      }
      if (saving.saved) void SaveSuccessToast(saving.saved);
      if (saving.list) await leaveForm(saving.list, isHere);
      return true;
    });
    return saved === true;
  };
}
