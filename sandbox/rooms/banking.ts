import type { BankAccount } from '../../src/marketplace/bank/accounts';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { banks, type OwnedAccount } from '../tables/banks';

const told = ({ id, holder, number, bank }: OwnedAccount): BankAccount => {
  const { short_name = '', name = '' } = banks.find((one) => one.id === bank) ?? {};
  return {
    id,
    account_name: holder,
    account_number: number,
    account_bank_id: String(bank),
    short_name,
    name,
  };
};

/** What a form says of an account; nothing when something is missing, or no such bank exists. */
function accountIn({ accountName: holder = '', accountNumber: number = '', accountBankId }: Fields) {
  const bank = Number(accountBankId);
  const isWhole = holder.trim() && number.trim() && banks.some(({ id }) => id === bank);
  return isWhole ? { holder, number, bank } : undefined;
}

const ofSide = (idField: string, owners: (market: Market) => { id: number; gone?: boolean }[]) => {
  const ownerIn = (fields: Fields, market: Market) =>
    owners(market).find((one) => !one.gone && String(one.id) === fields[idField])?.id;
  const own = (fields: Fields, market: Market) => {
    const owner = ownerIn(fields, market);
    return owner && market.bankAccounts.filter((account) => account.owner === owner);
  };
  const list: Handler = (fields, market) => {
    const accounts = own(fields, market);
    return accounts ? done(accounts.map(told)) : refused();
  };
  const detail: Handler = (fields, market) => {
    const account = (own(fields, market) || []).find(({ id }) => String(id) === fields.bank_id);
    return account ? done(told(account)) : refused();
  };
  const add: Handler = (fields, market) => {
    const owner = ownerIn(fields, market);
    const account = accountIn(fields);
    if (!owner || !account) return refused();
    market.bankAccounts.push({ id: market.nextId(), owner, ...account });
    return done();
  };
  return { list, detail, add };
};

/** An account's own id is all that this call tells of its owner. */
const update: Handler = (fields, { bankAccounts }) => {
  const known = bankAccounts.find(({ id }) => String(id) === fields.id);
  const account = accountIn(fields);
  if (!known || !account) return refused();
  Object.assign(known, account);
  return done();
};

const shops = ofSide('sellerID', ({ providers }) => providers.filter(({ is_product }) => is_product));
const workers = ofSide('repairworkerID', ({ providers, staff }) => [
  ...providers.filter(({ is_product }) => !is_product),
  ...staff,
]);

/** Where people who earn something want their money. */
export const banking: Room = {
  scripts: {
    'DetailBankSeller.php': shops.detail,
    'DetailBankRepairworker.php': workers.detail,
  },
  get: {
    gComboBank: () => done(banks),
    gInfoBankSeller: shops.list,
    gInfoBankRepairworker: workers.list,
  },
  post: {
    iBankInfoSeller: shops.add,
    uBankInfoSeller: update,
    iBankInfoRepairworker: workers.add,
    uBankInfoRepairworker: update,
  },
};
