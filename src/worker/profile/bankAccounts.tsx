import { NewBankAccount, StoredBankAccount } from '~/marketplace/bank/BankAccountEditors';
import { BankAccountList, type BankAccountsSettings } from '~/marketplace/bank/BankAccountList';
import { backForWorker } from '~/marketplace/profile/workerHome';

const accounts: BankAccountsSettings = {
  earner: 'worker',
  list: 'gInfoBankRepairworker',
  detail: 'DetailBankRepairworker.php',
  add: 'iBankInfoRepairworker',
  update: 'uBankInfoRepairworker',
  written: (name) => name.toUpperCase(),
  routes: {
    list: '/bankinfomanageservice',
    add: '/addnewbankaccountservice',
    edit: '/bankaccountserviceedit',
  },
  back: () => void backForWorker((company) => (company ? '/repairworkerinfo' : '/repairworkerinfoperson')),
  added: 'Thêm mới ngân hàng thành công',
  updated: 'Cập nhật tài khoản ngân hàng thành công',
};

export const BankInfoManageServicePage = () => <BankAccountList accounts={accounts} />;
export const AddNewBankAccountServicePage = () => <NewBankAccount accounts={accounts} />;
export const BankAccountServiceEditPage = () => <StoredBankAccount accounts={accounts} />;
