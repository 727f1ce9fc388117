/*
 * Draws the form with which a shop adds a product or edits a stored one. If a stored product is
 * given, its detail starts the form state, its pictures take the place of the picker for new ones,
 * and the save hook gets the whole record. The inputs read from `fields` and write through `set`,
 * except the vehicle and the repairs, which the form state handles with functions of its own. The
 * kind of description editor depends on the stored text.
 */
import { isFormatted } from '~/core/format/formatted';
import { formatPrice } from '~/core/format/numbers';
import { Form } from '~/core/widgets/Form';
import { PriceField } from '~/core/widgets/PriceField';
import { SelectField } from '~/core/widgets/SelectField';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { OneChoiceRow } from '~/marketplace/editor/OneChoiceRow';
import { RichText } from '~/marketplace/editor/RichText';
import { LongTextPart, TextPart } from '~/marketplace/editor/TextPart';
import { VehicleChoiceRows } from '~/marketplace/vehicles/VehicleChoiceRows';
import { ManyChoicesRow } from './ManyChoicesRow';
import { NewPictures, StoredPictures } from './OneChoicePictures';
import type { ShownProduct } from './shownProduct';
import { labelOf, useOneChoice } from './useOneChoice';
import { useSaveOneChoice } from './useSaveOneChoice';
import './products.css';

/**
 * The placeholder follows from the title unless one is given: 'Hãng sản xuất' becomes 'Hãng sản
 * xuất...'. The vehicle type row passes examples from its loaded options instead, so its
 * placeholder changes once they arrive. Two options A and B give 'A, B', and four give 'A, B,
 * C...'.
 */
const rowTexts = (title: string, search: string, placeholder = `${title}...`) => ({
  label: title,
  title,
  search,
  placeholder,
});
/**
 * The title comes after the spread and so replaces only the heading of the sheet. The row's label
 * and its placeholder still come from 'Dịch vụ đi kèm'.
 */
const repairTexts = {
  ...rowTexts('Dịch vụ đi kèm', 'Tìm kiếm dịch vụ đi kèm'),
  title: 'Loại dịch vụ đi kèm',
};

/**
 * A status is stored as its place in this list: 'Đang bán' is 0 and 'Hàng Order' is 3. Moving or
 * inserting a text would give other meanings to the numbers, so a new one belongs at the end.
 */
const saleStatuses = ['Đang bán', 'Hết hàng', 'Ngưng hoạt động', 'Hàng Order'].map((text, value) => ({ text, value }));

/** The first three of what there is to choose from. */
const examplesOf = (options: { name: string }[]): string =>
  options
    .slice(0, 3)
    .map(({ name }) => name)
    .join(', ') + (options.length > 2 ? '...' : '');

/** The earlier form of a product, with one choice at each level of the catalogue: a new product, or a stored one. */
export function OneChoiceForm({ stored }: { stored?: Edited<ShownProduct> }) {
  // Without a stored product the form state starts from nothing. Both hooks must get the same
  // product, since one fills the fields and the other saves them.
  const form = useOneChoice(stored?.detail);
  const { fields, set, lists } = form;
  const save = useSaveOneChoice(form, stored);

  // A plain function that returns elements, not a component. A component defined inside the render
  // would be a new type each time, and React would mount its input afresh and lose the focus while
  // the seller types. The field's name serves both to read the value and as the key of the change.
  const amountField = (field: 'price' | 'count' | 'discount', label: string, placeholder: string) => (
    <FormPart label={label}>
      <PriceField
        label={label}
        placeholder={placeholder}
        value={fields[field]}
        onType={(text) => set({ [field]: text })}
      />
    </FormPart>
  );
  const textField = (field: 'color' | 'origin', label: string, placeholder: string) => (
    <TextPart label={label} placeholder={placeholder} value={fields[field]} onType={(text) => set({ [field]: text })} />
  );

  // Shared by the two description editors, so either one shows the same label and writes to the
  // same field.
  const description = {
    label: 'Mô tả',
    placeholder: 'Nhập mô tả sản phẩm',
    onType: (description: string) => set({ description }),
  };
  // The editor is chosen by the stored text and not by what is being typed. Otherwise typing or
  // deleting markup could swap the editor in the middle of the work. The formatted editor gets
  // this text just as its start, while the plain one is given the current field on each render.
  const storedText = stored?.detail.info.description ?? '';

  // The repairs row is marked as `listed` and keeps its placeholder, because the chosen ones stand
  // in the list below it. That list is left out when nothing is chosen. Its labels can repeat, so
  // they are keyed by their place.
  return (
    <Form onSend={save}>
      <FormSection>
        {stored ? <StoredPictures product={stored.detail} /> : <NewPictures form={form} />}
        <TextPart
          label="Tên sản phẩm"
          placeholder="Nhập tên sản phẩm"
          value={fields.name}
          onType={(name) => set({ name })}
        />
        {isFormatted(storedText) ? (
          <FormPart label={description.label}>
            <RichText {...description} start={storedText} />
          </FormPart>
        ) : (
          <LongTextPart {...description} rows={5} value={fields.description} />
        )}
        <div>
          <VehicleChoiceRows
            choice={form.vehicle}
            texts={{
              1: rowTexts('Loại phương tiện', 'Tìm kiếm loại phương tiện', examplesOf(lists.vehicles.options)),
              2: rowTexts('Hãng sản xuất', 'Tìm kiếm hãng sản xuất'),
              3: rowTexts('Model', 'Tìm kiếm model'),
              4: rowTexts('Năm sản xuất', 'Nhập năm sản xuất'),
            }}
            keepsSearch
          />
          <OneChoiceRow
            texts={rowTexts('Loại phụ tùng - dịch vụ', 'Nhập tên loại phụ tùng - dịch vụ', 'Phụ tùng - dịch vụ...')}
            list={lists.parts}
            nameOf={({ name }) => name}
            chosen={form.partType}
            onChoose={(partType) => set({ partType })}
          />
          <ManyChoicesRow
            texts={repairTexts}
            list={lists.repairs}
            chosen={fields.repairs}
            onChoose={form.chooseRepairs}
            draw={({ name, price }) => labelOf(name, formatPrice(price))}
            listed
          />
          {form.repairLabels.length > 0 && (
            <ul className="chosen-repairs">
              {form.repairLabels.map((label, index) => (
                <li key={index}>{label}</li>
              ))}
            </ul>
          )}
        </div>
      </FormSection>

      <FormSection title="Giá và các thông tin khác">
        {amountField('price', 'Giá:', 'Nhập giá sản phẩm')}
        {amountField('count', 'Số lượng:', 'Nhập số lượng sản phẩm')}
        {textField('color', 'Màu sắc:', 'Nhập màu sắc sản phẩm...')}
        {textField('origin', 'Xuất xứ:', 'Nhập xuất xứ...')}
        {amountField('discount', 'Gỉam giá:', 'Nhập giảm giá sản phẩm...')}
        <FormPart label="Chọn trạng thái hoạt động:">
          <SelectField
            placeholder="Trạng thái hoạt động"
            options={saleStatuses}
            value={fields.status}
            onPick={(status) => set({ status })}
            buttons={stored ? ['Xác nhận', 'Hủy'] : ['Okay', 'Dismiss']}
          />
        </FormPart>
      </FormSection>
    </Form>
  );
}
