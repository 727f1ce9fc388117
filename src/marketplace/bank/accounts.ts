import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, type Id, isSet, rowsOf } from '~/core/backend/reply';
import { idFields } from '../provider/earner';
import type { ChosenBank } from './BankField';
import { tightBankTitle } from './banks';

/** Where a provider wants its money. Numbers may arrive as text. */
export interface BankAccount {
  id: Id;
  /** Who holds it. Not every dossier tells that. */
  account_name?: string;
  account_number: string;
  account_bank_id: Id;
  /** The bank's. */
  short_name: string;
  name: string;
}

/** Whose accounts they are, and the funcs that keep them. */
export interface BankKeeper {
  earner: 'seller' | 'worker';
  list: string;
  /** A script. */
  detail: string;
  add: string;
  update: string;
  /** How the holder's name is stored. */
  written?: (name: string) => string;
}

/** An account as it is typed. */
export interface AccountFields {
  holder: string;
  number: string;
  bank: ChosenBank | undefined;
}

export const noAccount: AccountFields = { holder: '', number: '', bank: undefined };

export const fieldsOf = (account: BankAccount): AccountFields => ({
  holder: account.account_name ?? '',
  number: String(account.account_number ?? ''),
  bank: isSet(account.account_bank_id) ? { id: account.account_bank_id, title: tightBankTitle(account) } : undefined,
});

export const loadAccounts = async ({ earner, list }: BankKeeper, id: string) =>
  rowsOf(await get<BankAccount[]>({ func: list, [idFields[earner]]: id }));

export const loadAccount = async ({ earner, detail }: BankKeeper, id: string, bank_id: string) =>
  dataOf(await requestUrl<BankAccount>(detail, 'post', { [idFields[earner]]: id, bank_id }));

const asSent = ({ written = (name) => name }: BankKeeper, { holder, number, bank }: AccountFields) => ({
  accountName: written(holder),
  accountNumber: number,
  accountBankId: bank?.id ?? '',
});

export const addAccount = async (keeper: BankKeeper, id: string, fields: AccountFields) =>
  accepted(await post({ func: keeper.add, ...asSent(keeper, fields), [idFields[keeper.earner]]: id }));

export const updateAccount = async (keeper: BankKeeper, account: string, fields: AccountFields) =>
  accepted(await post({ func: keeper.update, ...asSent(keeper, fields), id: account }));

/** Whether an account is stored as it was typed. */
export function isStoredAs(keeper: BankKeeper, fields: AccountFields, stored: BankAccount): boolean {
  const { accountName, accountNumber, accountBankId } = asSent(keeper, fields);
  const { account_name, account_number, account_bank_id } = stored;
  return (
    account_name === accountName && String(account_number) === accountNumber && equals(account_bank_id, accountBankId)
  );
}
