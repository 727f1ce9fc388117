import { get } from '~/core/backend/client';
import { accepted, messageOf, Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { endSession, type Role, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK, TRY_LATER } from '~/core/texts';

const DELETE = 'Bạn có chắc chắn muốn xóa tài khoản của bạn không? Những dữ liệu trước đó của bạn sẽ xóa vĩnh viễn!';

export interface AccountEnd {
  role: Role;
  /** The func that deletes the account, and what it calls whose. */
  func: string;
  idField: string;
  /** Asks for the profile, which the backend refuses once the account is gone. */
  load: (id: string | null) => Promise<unknown>;
  signedOut: string;
  deleted: string;
}

/** Signing out and deleting the account, each after a question. */
export function useAccountEnd({ role, func, idField, load, signedOut, deleted }: AccountEnd) {
  const id = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();

  const isGone = () =>
    load(id).then(
      (profile) => profile === undefined,
      (error) => error instanceof Refused,
    );

  return {
    async signOut() {
      if (await dialogs.confirm('Bạn muốn đăng xuất khỏi ứng dụng ?')) endSession(role, signedOut);
    },
    async deleteAccount() {
      if (!(await dialogs.confirm(DELETE))) return;
      await work.run(async () => {
        try {
          await sure<unknown>(async () => accepted(await get({ func, [idField]: id })), isGone, `${func} ${id}`);
        } catch (error) {
          return void dialogs.message(messageOf(error, error instanceof Refused ? TRY_LATER : NETWORK));
        }
        endSession(role, deleted);
      });
    },
  };
}
