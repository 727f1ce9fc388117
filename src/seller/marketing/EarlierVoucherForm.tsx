import { useState } from 'react';
import { equals, messageOf, unlessRefused } from '~/core/backend/reply';
import { formatPrice, typedNumber, wholeNumber } from '~/core/format/numbers';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { NETWORK_SHORT } from '~/core/texts';
import { DayField } from '~/core/widgets/DayField';
import { Form } from '~/core/widgets/Form';
import { pickItems } from '~/core/widgets/ItemPicker';
import { PriceField } from '~/core/widgets/PriceField';
import { SelectField } from '~/core/widgets/SelectField';
import { ChoiceRow } from '~/marketplace/editor/ChoiceRow';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { FormPart } from '~/marketplace/editor/FormSection';
import { OneChoiceRow } from '~/marketplace/editor/OneChoiceRow';
import { LongTextPart, TextPart } from '~/marketplace/editor/TextPart';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { useSave } from '~/marketplace/editor/useSave';
import { drawItem, lacksLastDay, marketers } from '~/marketplace/marketing/marketers';
import { useAddingOffer } from '~/marketplace/marketing/useAddingOffer';
import { loadDiscountTypes, storedScopes } from '~/marketplace/marketing/VoucherForm';
import { formatValue, isAmount, isVoucherAsSent, type OwnVoucher } from '~/marketplace/marketing/vouchers';
import type { Count } from '~/marketplace/notices/count';
import { loadStockProducts, loadVoucherFormats } from './api';
import '~/marketplace/editor/editor.css';
import '~/marketplace/marketing/marketing.css';

const marketer = marketers.seller;

const startOf = (voucher?: OwnVoucher) => ({
  format: voucher?.voucher_type_id ?? '',
  scope: String(voucher?.flag ?? ''),
  items: [] as Count[],
  name: voucher?.voucher_name ?? '',
  code: voucher?.ma_giam_gia ?? '',
  first: voucher?.ngaybatdau ?? '',
  last: voucher?.ngayhethan ?? '',
  type: voucher?.voucher_discount_type_id,
  least: formatPrice(voucher && wholeNumber(voucher.gia_tri_don_hang)),
  value: voucher ? formatValue(voucher) : '',
  codes: formatPrice(voucher && wholeNumber(voucher.so_luong_ma)),
});

const amountOf = (typed: string): number => typedNumber(typed) ?? 0;

const amounts = [
  ['least', 'Giá trị tối thiểu', 'Giá trị tối thiểu (đ)'],
  ['value', 'Mức khuyến mãi', 'Mức khuyến mãi (đ)'],
  ['codes', 'Số mã có thể sử dụng', 'Tổng số mã giảm giá'],
] as const;

/** The voucher form that shops had before. A stored voucher is only shown in it: nobody has built its changes yet. */
export function EarlierVoucherForm({ list, stored }: { list: string; stored?: Edited<OwnVoucher> }) {
  const account = useSignedInId('seller') ?? '';
  const dialogs = useDialogs();
  const save = useSave();
  const add = useAddingOffer<OwnVoucher>(marketer, 'Voucher', stored ? null : account);
  const [voucher, setVoucher] = useState(() => startOf(stored?.detail));
  const { format, scope, items, name, code, first, last, type } = voucher;
  const isPercentage = type !== undefined && !isAmount(type);
  const [least, value, codes] = [amountOf(voucher.least), amountOf(voucher.value), amountOf(voucher.codes)];
  const set = (part: Partial<typeof voucher>) => setVoucher((voucher) => ({ ...voucher, ...part }));
  const lists = useOptionLists(
    { formats: loadVoucherFormats, products: () => loadStockProducts(account), types: loadDiscountTypes },
    undefined,
    { atOnce: !stored },
  );
  const chosenType = lists.types.options.find(({ id }) => equals(id, type ?? ''));
  const storedType = type === undefined ? undefined : { id: type, name: stored?.detail.name_discount_type ?? '' };

  /** What is ticked counts at once: the sheet's own button does nothing yet. */
  const chooseProducts = () =>
    pickItems({
      title: 'Chọn sản phẩm',
      items: lists.products.loaded ? lists.products.options : undefined,
      load: () => unlessRefused(loadStockProducts(account), []),
      draw: drawItem,
      chosen: items,
      onTick(items) {
        if (!stored) set({ items });
      },
      count: (count) => `Đã chọn : ${stored ? 0 : count} sản phẩm`,
      action: 'Xác nhận',
      submit() {
        void dialogs.inDevelopment();
        return false;
      },
    });

  const send = () =>
    save({
      ...add(
        () => ({
          voucherFormat: format,
          voucherType: scope,
          nameVoucher: name,
          codeVoucher: code,
          selectedDateStart: first,
          selectedDateEnd: last,
          selectVoucherTypeValueId: type,
          minOrderVoucher: least,
          promotionVoucher: value,
          numberVoucher: codes,
          productVoucher: items.join(),
        }),
        isVoucherAsSent,
      ),
      checks: [
        [!format, 'Vui lòng chọn hình thức của voucher!'],
        [!scope, 'Vui lòng chọn loại voucher!'],
        [scope === '0' && !items.length, 'Vui lòng chọn sản phẩm!'],
        [!name, 'Vui lòng nhập tên voucher!'],
        [!code, 'Vui lòng nhập mã voucher!'],
        [!first, 'Vui lòng chọn ngày bắt đầu!'],
        [lacksLastDay(first, last), 'Vui lòng chọn ngày kết thúc!'],
        [type === undefined, 'Vui lòng chọn loại giảm giá!'],
        [!least, 'Vui lòng nhập số đơn tối thiểu!'],
        [!value || (isPercentage && value > 100), 'Vui lòng nhập mức khuyến mãi!'],
        [!codes, 'Vui lòng nhập số mã khuyễn mãi!'],
      ],
      failed: (error) => messageOf(error, NETWORK_SHORT),
      list,
    });

  return (
    <Form className="card form-section" onSend={() => void (stored ? dialogs.inDevelopment() : send())}>
      <FormPart label="Hình thức:">
        <SelectField
          placeholder="Chọn hình thức"
          options={lists.formats.options.map(({ id, name }) => ({ value: id, text: name }))}
          value={format}
          onPick={(format) => set({ format })}
          onEmpty={lists.formats.onRetry}
        />
      </FormPart>
      <FormPart label="Loại voucher">
        <SelectField
          placeholder="Chọn loại voucher"
          options={storedScopes}
          value={scope}
          onPick={(scope) => set({ scope })}
        />
      </FormPart>
      {scope === '0' && (
        <ChoiceRow
          label="Sản phẩm"
          placeholder="Thêm sản phẩm"
          value={undefined}
          onOpen={() => void chooseProducts()}
        />
      )}
      <LongTextPart
        label="Tên chương trình"
        placeholder="Người mua sẽ không nhìn thấy tên chương trình"
        value={name}
        onType={(name) => set({ name })}
      />
      <TextPart
        label="Mã giảm giá"
        placeholder="Tối đa 7 ký tự"
        autocapitalize="none"
        maxlength={stored ? undefined : 7}
        disabled={stored !== undefined}
        value={code}
        onType={(code) => set({ code })}
      />
      <div>
        <DayField label="Bắt đầu" plain value={first} onPick={(first) => set({ first })} />
        <DayField label="Kết thúc" plain value={last} onPick={(last) => set({ last })} />
      </div>
      <OneChoiceRow
        texts={{ label: 'Loại giảm giá', placeholder: 'Chọn loại giảm giá', title: 'Loại giảm giá', search: '' }}
        list={lists.types}
        nameOf={({ name }) => name}
        chosen={chosenType ?? storedType}
        // An amount says nothing as a percentage, nor 7 % as an amount. Until a type is chosen, it is an amount.
        onChoose={({ id }) => set({ type: id, ...(isAmount(id) === isPercentage && { value: '' }) })}
      />
      {amounts.map(([field, label, placeholder]) => {
        const percent = isPercentage && field === 'value';
        return (
          <FormPart key={field} label={label}>
            <PriceField
              label={label}
              placeholder={percent ? `${label} (%)` : placeholder}
              value={voucher[field]}
              onType={(text) => set({ [field]: text })}
            />
          </FormPart>
        );
      })}
    </Form>
  );
}
