import { useRef } from 'react';
import { unlessRefused } from '~/core/backend/reply';
import { open } from '~/core/screen/navigation';
import { type Role, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { useFirstTry } from '../editor/useFirstTry';
import { useSave } from '../editor/useSave';
import type { PlaceSearch } from '../places/placeSearch';
import { signInOf } from '../profile/signIns';
import { type DossierCheck, firstProblem } from './firstProblem';

interface Filing<Form> {
  checks: DossierCheck[];
  /** Holds the dossier's address, which is looked up before it is sent. */
  search?: PlaceSearch;
  /** Read when everything else is settled. */
  form: () => Form;
  send: (form: Form, account: string) => Promise<unknown>;
  /** Whether the account has what was sent: a save without an answer may have been made. */
  isComplete: (account: string, sent: Form) => Promise<boolean>;
  /** Said when it wasn't taken, and when it was. */
  failed: string | ((error: unknown) => string);
  saved?: string;
  /** Where it leads then; without it the form stays. */
  home?: string;
}

/** Hands in a dossier, once the first check that fails has nothing to say. True when it was taken. */
export function useFiling(role: Role) {
  const account = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();
  const save = useSave();
  const firstTry = useFirstTry();
  /** Whether there was a dossier before the first try, or may have been: then none of these is known by it. */
  const hadOne = useRef<boolean>(undefined);

  return async <Form extends object>(filing: Filing<Form>): Promise<boolean> => {
    const { checks, search, form, send, isComplete, failed, saved, home } = filing;
    if (account === null) {
      await open(signInOf[role]);
      return false;
    }
    const isReady = await work.run(async () => {
      const problem = await firstProblem(checks);
      if (problem) void dialogs.message(problem);
      return !problem && (!search || (await search.settleAsWritten()) !== undefined);
    });
    if (!isReady) return false;
    const trying = firstTry({
      form,
      async add(form: Form) {
        hadOne.current ??= await unlessRefused(isComplete(account, form), true);
        await send(form, account);
      },
      isThere: async (sent) => hadOne.current === false && (await isComplete(account, sent)),
    });
    const tell = typeof failed === 'string' ? () => failed : failed;
    return save({ checks: [], ...trying, failed: tell, saved, list: home });
  };
}
