import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { get } from '~/core/backend/client';
import { equals, listOf, Refused, rowsOf } from '~/core/backend/reply';
import { formatPrice, wholeNumber } from '~/core/format/numbers';
import { useSignedInId } from '~/core/screen/session';
import { useSheet } from '~/core/screen/sheet';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_SHORT } from '~/core/texts';
import { DayField } from '~/core/widgets/DayField';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { OptionRadios, OptionSheet } from '~/core/widgets/OptionSheet';
import { PriceField } from '~/core/widgets/PriceField';
import { SelectField } from '~/core/widgets/SelectField';
import { ChoiceRow } from '../editor/ChoiceRow';
import { changing } from '../editor/changing';
import type { Edited } from '../editor/EditorScreen';
import { FormPart } from '../editor/FormSection';
import { LongTextPart, TextPart } from '../editor/TextPart';
import { useSave } from '../editor/useSave';
import type { Count } from '../notices/count';
import { ItemsRow } from './ItemsRow';
import { change, lacksLastDay, type Marketer } from './marketers';
import { useAddingOffer } from './useAddingOffer';
import { formatValue, isAmount, isVoucherAsSent, type OwnVoucher } from './vouchers';
import '../editor/editor.css';
import './marketing.css';

export interface DiscountType {
  id: Count;
  name: string;
  /** What the value of this type is. */
  description: string;
}

/** What differs between the forms of the roles, and between a new voucher and a stored one. */
export interface VoucherTexts {
  itemsLabel: string;
  /** Of the sheet with the items. */
  itemsTitle: string;
  noItems: string;
  saved: string;
  list: string;
  /** Shows the backend's message for a refusal with status 2, such as a code that is taken. */
  tellsRefusal?: boolean;
  keepsTicks?: boolean;
}

interface Props {
  marketer: Marketer;
  texts: VoucherTexts;
  stored?: Edited<OwnVoucher>;
}

const newScopes = [
  { value: '0', text: 'Voucher cho sản phẩm' },
  { value: '1', text: 'Voucher toàn shop' },
];
export const storedScopes = [
  { value: '1', text: 'Voucher toàn bộ sản phẩm' },
  { value: '0', text: 'Voucher sản phẩm' },
];

export const loadDiscountTypes = async () => rowsOf(await get<DiscountType[]>({ func: 'gListVoucherTypeValue' }));

const digits = (text: string) => text.replace(/\D/g, '');
const percentage = (text: string) => /^\s*(\d+([.,]\d+)?)\s*%?\s*$/.exec(text)?.[1]?.replace(',', '.') ?? '';

const idsOf = ({ flag, product, service }: OwnVoucher): Count[] =>
  equals(flag, 0)
    ? [...listOf(product).map((one) => one.service_item_id), ...listOf(service).map((one) => one.dichvu_id)]
    : [];

const startOf = (voucher: OwnVoucher | undefined) => ({
  scope: voucher ? String(voucher.flag) : '',
  items: voucher ? idsOf(voucher) : [],
  name: voucher?.voucher_name ?? '',
  code: voucher?.ma_giam_gia ?? '',
  first: voucher?.ngaybatdau ?? '',
  last: voucher?.ngayhethan ?? '',
  type: voucher?.voucher_discount_type_id,
  value: voucher ? formatValue(voucher) : '',
  least: voucher ? formatPrice(wholeNumber(voucher.gia_tri_don_hang)) : '',
  codes: voucher ? formatPrice(wholeNumber(voucher.so_luong_ma)) : '',
});

type Voucher = ReturnType<typeof startOf>;

const valueIn = ({ type, value }: Voucher): string => (isAmount(type) ? digits(value) : percentage(value));

/** As it travels. */
const termsOf = (voucher: Voucher) => ({
  selectVoucherType: voucher.scope,
  nameVoucher: voucher.name,
  selectedDateStart: voucher.first,
  selectedDateEnd: voucher.last,
  selectVoucherTypeValueId: voucher.type,
  minOrderVoucher: digits(voucher.least),
  promotionVoucher: valueIn(voucher),
  numberVoucher: digits(voucher.codes),
  productVoucher: voucher.items,
});

/** A new voucher, or a stored one, whose code stays as it is. */
export function VoucherForm({ marketer, texts, stored }: Props) {
  const account = useSignedInId(marketer.earner);
  const save = useSave();
  const add = useAddingOffer<OwnVoucher>(marketer, 'Voucher', stored ? null : account);
  const [voucher, setVoucher] = useState(() => startOf(stored?.detail));
  const { scope, items, name, code, first, last, type, value, least, codes } = voucher;
  const set = (part: Partial<typeof voucher>) => setVoucher((voucher) => ({ ...voucher, ...part }));
  const types = useRecord({ key: 'types', load: loadDiscountTypes });
  const typeNow = types.data?.find(({ id }) => equals(id, type ?? ''));
  const typeName = typeNow?.name ?? stored?.detail.name_discount_type;
  const valueName = typeNow?.description ?? 'Mức khuyến mãi';
  const sent = valueIn(voucher);

  /** An older voucher may be good for any order: what is stored and left alone isn't asked for. */
  const lacks = (field: 'least' | 'codes') =>
    !Number(digits(voucher[field])) && !(stored && voucher[field] === startOf(stored.detail)[field]);

  const chooseType = useSheet({ label: 'Loại giảm giá' }, (close) => (
    <OptionSheet
      title="Loại giảm giá"
      close={close}
      onRetry={types.failed && types.reload}
      footer={<IonButton onClick={() => close()}>Xong</IonButton>}
    >
      {() => (
        <>
          <OptionRadios
            options={types.data ?? []}
            chosen={type}
            draw={({ name }) => name}
            // An amount says nothing as a percentage, nor 7,5 % as an amount.
            onChoose={({ id }) => set({ type: id, value: isAmount(id) === isAmount(type) ? value : '' })}
          />
          {type !== undefined && (
            <div className="sheet-field">
              <FormPart label={valueName}>
                <ValueField type={type} label={valueName} value={value} onType={(value) => set({ value })} />
              </FormPart>
            </div>
          )}
        </>
      )}
    </OptionSheet>
  ));

  const adding = () => add(() => ({ ...termsOf(voucher), codeVoucher: code }), isVoucherAsSent);
  const updating = (stored: Edited<OwnVoucher>) =>
    changing({
      stored,
      factsOf: (voucher) => termsOf(startOf(voucher)),
      said: termsOf(voucher),
      together: [
        ['selectVoucherType', 'productVoucher'],
        ['selectVoucherTypeValueId', 'promotionVoucher'],
        ['selectedDateStart', 'selectedDateEnd'],
      ],
      // One for all that is offered has no items, though they are sent.
      keptOf: (terms) => (terms.selectVoucherType === '0' ? terms : { ...terms, productVoucher: [] }),
      update: (terms) => change(marketer, 'UpdateVoucher', account, { ...terms, voucher_id: stored.id }),
    });

  const send = () =>
    save({
      ...(stored ? updating(stored) : adding()),
      checks: [
        [!scope, 'Vui lòng chọn loại voucher!'],
        [scope === '0' && !items.length, texts.noItems],
        [!name, 'Vui lòng nhập tên voucher!'],
        [!code, 'Vui lòng nhập mã voucher!'],
        [!first, 'Vui lòng chọn ngày bắt đầu!'],
        [lacksLastDay(first, last), 'Vui lòng chọn ngày kết thúc!'],
        [type === undefined, 'Vui lòng chọn loại giảm giá!'],
        [lacks('least'), 'Vui lòng nhập số đơn tối thiểu!'],
        [!sent || (!isAmount(type) && Number(sent) > 100), 'Vui lòng nhập mức khuyến mãi!'],
        [lacks('codes'), 'Vui lòng nhập số mã khuyễn mãi!'],
      ],
      failed: (error) =>
        (texts.tellsRefusal && error instanceof Refused && error.status === 2 && error.message) || NETWORK_SHORT,
      saved: texts.saved,
      list: texts.list,
    });

  return (
    <Form className="card form-section" onSend={() => void send()}>
      <FormPart label="Loại voucher">
        <SelectField
          placeholder="Chọn loại voucher"
          options={stored ? storedScopes : newScopes}
          value={scope}
          onPick={(scope) => set({ scope })}
        />
      </FormPart>
      {scope === '0' && (
        <ItemsRow
          marketer={marketer}
          label={texts.itemsLabel}
          title={texts.itemsTitle}
          chosen={items}
          onChoose={(items) => set({ items })}
          sorted={!stored}
          keepsTicks={texts.keepsTicks}
        />
      )}
      <LongTextPart
        label="Tên chương trình"
        placeholder="Người mua sẽ không nhìn thấy tên chương trình"
        value={name}
        onType={(name) => set({ name })}
      />
      <TextPart
        heading={stored ? 'Mã giảm giá' : 'Mã giảm giá trong chương trình'}
        label="Mã giảm giá"
        placeholder="Tối đa 5 ký tự"
        autocapitalize="none"
        maxlength={5}
        disabled={stored !== undefined}
        value={code}
        onType={(code) => set({ code })}
      />
      <div>
        <DayField label="Bắt đầu" value={first} asPicked={!!stored} onPick={(first) => set({ first })} />
        <DayField label="Kết thúc" value={last} asPicked={!!stored} onPick={(last) => set({ last })} />
      </div>
      <ChoiceRow
        label="Loại giảm giá"
        placeholder="Chọn loại giảm giá"
        value={type === undefined ? undefined : typeName}
        onOpen={() => void chooseType()}
        onRetry={types.failed ? types.reload : undefined}
      />
      <FormPart label="Đơn tối thiểu">
        <PriceField
          label="Đơn tối thiểu"
          placeholder="Giá trị tối thiểu (đ)"
          value={least}
          onType={(least) => set({ least })}
        />
      </FormPart>
      <FormPart label="Số mã có thể sử dụng trong chương trình">
        <PriceField
          label="Số mã có thể sử dụng trong chương trình"
          placeholder="Tổng số mã giảm giá"
          value={codes}
          onType={(codes) => set({ codes })}
        />
      </FormPart>
    </Form>
  );
}

interface ValueProps {
  type: Count;
  label: string;
  value: string;
  onType: (value: string) => void;
}

const ValueField = ({ type, ...field }: ValueProps) =>
  isAmount(type) ? (
    <PriceField {...field} value={formatPrice(digits(field.value))} />
  ) : (
    <Field {...field} placeholder={field.label} inputmode="decimal" />
  );
