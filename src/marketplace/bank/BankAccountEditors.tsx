import { equals, Refused, unlessRefused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptRef, useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK, SYSTEM_FAILED } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { useFirstTry } from '../editor/useFirstTry';
import {
  type AccountFields,
  addAccount,
  type BankAccount,
  fieldsOf,
  isStoredAs,
  loadAccount,
  loadAccounts,
  noAccount,
  updateAccount,
} from './accounts';
import { BankAccountForm } from './BankAccountForm';
import type { BankAccountsSettings } from './BankAccountList';
import { loadBanks } from './banks';

interface Props {
  accounts: BankAccountsSettings;
}

/** Asks for the banks. Those that don't come are asked for again by their field. */
function useBanks() {
  const dialogs = useDialogs();
  return () =>
    loadBanks().catch((error) => {
      if (error instanceof Refused) void dialogs.message(SYSTEM_FAILED, 'Thông Báo');
      return undefined;
    });
}

/** Adds an account. What was typed last stands there again. */
export function NewBankAccount({ accounts }: Props) {
  const { entry } = useVisit(accounts.routes.add);
  return (
    <Screen title="Thêm mới tài khoản ngân hàng" back={accounts.routes.list}>
      <NewAccountForm key={entry} accounts={accounts} />
    </Screen>
  );
}

function NewAccountForm({ accounts }: Props) {
  const id = useSignedInId(accounts.earner);
  const [fields, setFields] = useKeptState(accounts.routes.add, noAccount);
  const banks = useRecord({ key: id, load: useBanks() });
  const firstTry = useFirstTry(accounts.routes.add);
  /** The accounts that there were before the first try; without them nobody can tell which one is new. */
  const before = useKeptRef<BankAccount[]>(`before ${accounts.routes.add}`);
  const load = () => loadAccounts(accounts, id ?? '');

  const adding = firstTry({
    form: () => fields,
    async add(fields) {
      before.current ??= await unlessRefused(load(), []);
      await addAccount(accounts, id ?? '', fields);
      before.current = undefined;
    },
    async isThere(sent) {
      const known = before.current;
      if (!known) return false;
      // Some refuse a list for as long as it is empty.
      const now = await (known.length ? load() : unlessRefused(load(), []));
      const isNew = (one: BankAccount) => !known.some(({ id }) => equals(id, one.id));
      if (!now.some((one) => isNew(one) && isStoredAs(accounts, sent, one))) return false;
      before.current = undefined;
      return true;
    },
  });

  return (
    <BankAccountForm
      accounts={accounts}
      banks={banks.data}
      fields={fields}
      onChange={(part) => setFields((fields) => ({ ...fields, ...part }))}
      button="Hoàn thành"
      saved={accounts.added}
      {...adding}
    />
  );
}

/** Changes the account that the address names, once that is there. */
export function StoredBankAccount({ accounts }: Props) {
  const { earner, routes, updated } = accounts;
  const { entry, query } = useVisit(routes.edit);
  const { id = '' } = query;
  const owner = useSignedInId(earner) ?? '';
  const dialogs = useDialogs();
  const askForBanks = useBanks();
  const load = () => loadAccount(accounts, owner, id);
  const record = useRecord({
    key: entry && owner ? `${owner} ${id} ${entry}` : null,
    covered: true,
    load: async () => ({ banks: await askForBanks(), stored: await load() }),
    failed: () => void dialogs.message(NETWORK, 'Thông Báo'),
  });
  // A phone that knows them fills several fields at once.
  const [typed, setTyped] = useVisitState<Partial<AccountFields>>(entry, {});
  const opened = owner ? record.data && fieldsOf(record.data.stored) : noAccount;
  const fields = opened && { ...opened, ...typed };

  return (
    <Screen title="Thông tin chi tiết" back={routes.list}>
      {record.missing && <RetryNotice onRetry={record.reload} />}
      {fields && (
        <BankAccountForm
          key={entry}
          accounts={accounts}
          banks={record.data?.banks}
          fields={fields}
          onChange={(part) => setTyped((typed) => ({ ...typed, ...part }))}
          button="Xác nhận"
          stored
          send={() => updateAccount(accounts, id, fields)}
          made={async () => isStoredAs(accounts, fields, await load())}
          saved={updated}
        />
      )}
    </Screen>
  );
}
