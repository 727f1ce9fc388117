import type { ComponentProps } from 'react';
import { BankField } from '../bank/BankField';
import { FormPart, FormSection } from '../editor/FormSection';
import { TextPart } from '../editor/TextPart';
import type { Typed } from './useTexts';

interface Props extends ComponentProps<typeof BankField> {
  number: Typed;
  holder: Typed;
}

/** Where someone wants the money that is earned. */
export const BankSection = ({ number, holder, ...bank }: Props) => (
  <FormSection title="Thông tin tài khoản ngân hàng">
    <FormPart label="Tên ngân hàng">
      <BankField {...bank} />
    </FormPart>
    <TextPart label="Tài khoản ngân hàng" placeholder="Nhập tài khoản" number {...number} />
    <TextPart label="Tên người thụ hưởng" placeholder="Nhập tên người thụ hưởng" autocapitalize="words" {...holder} />
  </FormSection>
);
