import { IonButton } from '@ionic/react';
import { Refused } from '~/core/backend/reply';
import { open } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { NETWORK, TRY_LATER } from '~/core/texts';
import { Form } from '~/core/widgets/Form';
import { FormPart } from '../editor/FormSection';
import { TextPart } from '../editor/TextPart';
import { useSave } from '../editor/useSave';
import { signInOf } from '../profile/signIns';
import type { AccountFields } from './accounts';
import type { BankAccountsSettings } from './BankAccountList';
import { BankField } from './BankField';
import type { BankOption } from './banks';

interface Props {
  accounts: BankAccountsSettings;
  banks: BankOption[] | undefined;
  fields: AccountFields;
  onChange: (part: Partial<AccountFields>) => void;
  button: string;
  /** The bank stands last, and names are shown with capitals. */
  stored?: boolean;
  send: () => Promise<unknown>;
  made: () => Promise<boolean>;
  saved: string | undefined;
}

/** What there is to say of a bank account. */
export function BankAccountForm(props: Props) {
  const { accounts, banks, fields, onChange, button, stored = false, ...saving } = props;
  const { holder, number, bank } = fields;
  const account = useSignedInId(accounts.earner);
  // What is typed into a new one stays between visits.
  const save = useSave(stored ? undefined : accounts.routes.add);

  const send = () => {
    if (account === null) return void open(signInOf[accounts.earner]);
    void save({
      ...saving,
      checks: [
        [!holder.trim(), 'Tên chủ thẻ không được để trống!'],
        [!bank, 'Vui lòng chọn ngân hàng'],
        [!number.trim(), 'Số tài khoản không được để trống!'],
      ],
      heading: 'Thông Báo',
      failed: (error) => (error instanceof Refused ? TRY_LATER : NETWORK),
      list: accounts.routes.list,
    });
  };

  const bankPart = (
    <FormPart label="Ngân hàng">
      <BankField banks={banks} value={bank} onPick={(bank) => onChange({ bank })} />
    </FormPart>
  );
  return (
    <Form className="card form-section" onSend={send}>
      <TextPart
        label="Tên chủ thẻ"
        placeholder="Nhập tên chủ thẻ"
        autocapitalize="words"
        className={stored ? 'capitals' : ''}
        value={holder}
        onType={(holder) => onChange({ holder })}
      />
      {!stored && bankPart}
      <TextPart
        label="Số tài khoản"
        placeholder="Số tài khoản"
        number
        value={number}
        onType={(number) => onChange({ number })}
      />
      {stored && bankPart}
      <IonButton expand="block" onClick={send}>
        {button}
      </IonButton>
    </Form>
  );
}
