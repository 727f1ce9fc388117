import { NewBankAccount, StoredBankAccount } from '~/marketplace/bank/BankAccountEditors';
import { BankAccountList, type BankAccountsSettings } from '~/marketplace/bank/BankAccountList';

const accounts: BankAccountsSettings = {
  earner: 'seller',
  list: 'gInfoBankSeller',
  detail: 'DetailBankSeller.php',
  add: 'iBankInfoSeller',
  update: 'uBankInfoSeller',
  routes: { list: '/bankinfomanage', add: '/addnewbankaccount', edit: '/bankaccountedit' },
  back: '/sellerinfo',
};

export const BankInfoManagePage = () => <BankAccountList accounts={accounts} />;
export const AddNewBankAccountPage = () => <NewBankAccount accounts={accounts} />;
export const BankAccountEditPage = () => <StoredBankAccount accounts={accounts} />;
