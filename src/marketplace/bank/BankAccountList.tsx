import { IonButton } from '@ionic/react';
import { unlessRefused } from '~/core/backend/reply';
import { AppLink } from '~/core/screen/AppLink';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { SYSTEM_FAILED } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { ProfileRow } from '../profile/ProfileRow';
import { type BankAccount, type BankKeeper, loadAccounts } from './accounts';

export interface BankAccountsSettings extends BankKeeper {
  routes: Record<'list' | 'add' | 'edit', string>;
  /** Where the list leads back. */
  back: string | (() => void);
  /** What is told after a save, if anything is. */
  added?: string;
  updated?: string;
}

/** The accounts to which a provider gets its money. */
export function BankAccountList({ accounts }: { accounts: BankAccountsSettings }) {
  const { earner, routes, back } = accounts;
  const { entry } = useVisit(routes.list);
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const list = useRecord<BankAccount[]>({
    key: entry ? id : null,
    revision: entry,
    covered: true,
    async load(_, again) {
      // Nobody has asked for it: a refusal isn't told, and takes nothing away.
      if (again) return loadAccounts(accounts, id ?? '');
      const rows = await unlessRefused(loadAccounts(accounts, id ?? ''), undefined);
      if (!rows) void dialogs.message(SYSTEM_FAILED, 'Thông Báo');
      return rows ?? [];
    },
  });
  const isEmpty = !id || (list.data?.length === 0 && !list.failed);

  return (
    <Screen
      title="Quản lý tài khoản ngân hàng"
      back={back}
      footer={
        <div className="actions">
          <IonButton onClick={() => open(routes.add)}>Thêm mới tài khoản ngân hàng</IonButton>
        </div>
      }
    >
      {/* An older list may lack what has just been saved. */}
      {list.failed && <RetryNotice onRetry={list.reload} />}
      {isEmpty && <EmptyDataNotice />}
      {list.data?.map(({ id, account_name, account_number, name }) => (
        <AppLink key={id} to={link(routes.edit, { id })} className="plain card profile-section">
          <ProfileRow label="Tên chủ thẻ" value={account_name} />
          <ProfileRow label="Số tài khoản" value={account_number} />
          <ProfileRow label="Ngân hàng" value={name} />
        </AppLink>
      ))}
    </Screen>
  );
}
