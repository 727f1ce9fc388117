/*
 * Draws a long form for a new product and connects its fields to one shared form state.
 * `useManyChoices` holds the fields, option lists, vehicles and pictures; the inputs write back
 * through `set`, and the save hook receives the same object. The settings choose the amounts asked
 * for and whether this is a working form or a design. A design differs in its notes, the place of
 * the variants, its searches and what sending does.
 */
import { inDong } from '~/core/format/numbers';
import { open } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { pickDate, writtenDate } from '~/core/widgets/DateWheel';
import { Form } from '~/core/widgets/Form';
import { PriceField } from '~/core/widgets/PriceField';
import { ChoiceRow } from '~/marketplace/editor/ChoiceRow';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { AddTile, OnePicture } from '~/marketplace/editor/onePicture';
import { LongTextPart, TextPart } from '~/marketplace/editor/TextPart';
import { PICTURE_HINT, pictureRule, textRule } from '~/marketplace/editor/texts';
import { HeldPhotos } from '~/marketplace/media/HeldPhotos';
import { KEYWORDS } from './fields';
import { ManyChoicesRow } from './ManyChoicesRow';
import { TypedVariants } from './TypedVariants';
import { type ManyChoicesStart, noVariant, useManyChoices } from './useManyChoices';
import { useSaveManyChoices } from './useSaveManyChoices';
import { VehicleTickRows } from './VehicleTickRows';
import './products.css';

export interface ManyChoicesSettings extends ManyChoicesStart {
  /**
   * One entry makes one price field, in the order given. The first item is the name of the form
   * field that is read and written, the other two are its texts.
   */
  amounts: [field: 'price' | 'discount' | 'hotDeal' | 'count', label: string, placeholder: string][];
  /** The kinds of variants to choose from. */
  kinds?: string[];
  /**
   * It only shows how a form can look: it saves nothing and its searches find nothing. It explains its labels, and
   * variants take the place of price and count.
   */
  design?: boolean;
}

const categoryTexts = {
  label: 'Danh mục sản phẩm',
  placeholder: 'Chọn danh mục sản phẩm',
  title: 'Danh mục sản phẩm',
  search: 'Tìm danh mục sản phẩm...',
};
const repairTexts = {
  label: 'Dịch vụ',
  placeholder: 'Chọn dịch vụ...',
  title: 'Chọn dịch vụ',
  search: 'Tìm dịch vụ...',
};

/** The earlier form of a new product, with many choices at each level of the catalogue. */
export function ManyChoicesForm({ settings }: { settings: ManyChoicesSettings }) {
  const { route, amounts, kinds, design = false } = settings;
  const seller = useSignedInId('seller') ?? '';
  const form = useManyChoices(settings, seller);
  const { fields, set, lists, vehicles, avatar, gallery } = form;
  // Called for a design too, although its result is then not used, because hooks must run in the
  // same order on every render.
  const save = useSaveManyChoices(form, seller, route);
  // Gives a note only in a design, so a working form shows its labels without explanations.
  const explain = (text: string) => (design ? text : undefined);

  // Each turn of the wheels is stored at once, apart from the date itself. Closing the picker
  // without a date therefore leaves `arrival` unchanged, while the next opening starts from where
  // the wheels were left.
  const chooseArrival = async () => {
    const closing = design ? 'Đóng' : 'Hủy';
    const date = await pickDate({ of: 'coming', closing, start: fields.wheels, onTurn: (wheels) => set({ wheels }) });
    if (date) set({ arrival: writtenDate(date) });
  };

  // Kept in a constant because it has two possible places: above the amounts in a design, below
  // the unit otherwise. Adding works on the latest fields, so two quick additions both count. In a
  // design it also empties price and count, since the amount fields are disabled as soon as there
  // is a variant and the seller could no longer clear them.
  const variants = (
    <TypedVariants
      form={form}
      kinds={kinds}
      onAdd={() =>
        set(({ variants }) => ({
          variants: [...variants, noVariant],
          ...(design && { price: '', count: '' }),
        }))
      }
    />
  );

  // Sending a design only opens the product list. The rows for categories and repairs pass on a
  // change function instead of a finished list, and `set` applies it to the fields as they are at
  // that moment, so ticks made in quick succession don't overwrite each other. The repairs shown
  // as chosen come from `form.repairs`, while changes go to the `repairs` field. The amount fields
  // share one handler, which uses the field's name as the key: typing 500 for 'price' sets `{
  // price: '500' }`.
  return (
    <Form onSend={design ? () => void open('/sellerlistproduct') : save}>
      <FormSection title="Thông tin chung">
        <FormPart label="Hình ảnh đại diện (1 hình)" note={explain(pictureRule)} hints={[PICTURE_HINT]}>
          <OnePicture photos={avatar} />
        </FormPart>
        <FormPart
          label="Hình ảnh chi tiết (nhiều hình)"
          note={explain(pictureRule)}
          hints={design ? [PICTURE_HINT, '(Có thể up thêm video).'] : [PICTURE_HINT]}
        >
          <HeldPhotos photos={gallery} large>
            <AddTile onAdd={gallery.add} more={design} />
          </HeldPhotos>
        </FormPart>
        <TextPart
          label="Tên sản phẩm"
          placeholder="Nhập tên sản phẩm"
          value={fields.name}
          onType={(name) => set({ name })}
          note={explain(textRule(15))}
        />
        <LongTextPart
          label="Mô tả"
          note={explain(textRule(1000))}
          placeholder="Nhập mô tả sản phẩm"
          rows={5}
          value={fields.description}
          onType={(description) => set({ description })}
        />
      </FormSection>

      <FormSection title="Thông tin chi tiết">
        <div>
          <ManyChoicesRow
            texts={categoryTexts}
            list={lists.categories}
            chosen={fields.categories}
            onChoose={(change) => set(({ categories }) => ({ categories: change(categories) }))}
            filters={!design}
          />
          <VehicleTickRows vehicles={vehicles} filters={!design} />
        </div>
        <TextPart
          heading="Từ khóa tìm kiếm (cách nhau bởi dấu , )"
          label="Từ khóa tìm kiếm"
          placeholder={KEYWORDS}
          value={fields.hashtag}
          onType={(hashtag) => set({ hashtag })}
        />
        <ChoiceRow
          label="Sắp về"
          placeholder="Nhập ngày hàng sắp về"
          value={fields.arrival}
          onOpen={() => void chooseArrival()}
        />
      </FormSection>

      <FormSection title="Thông tin bán hàng">
        {design && variants}
        {amounts.map(([field, label, placeholder]) => (
          <FormPart key={field} label={label}>
            <PriceField
              label={label}
              placeholder={placeholder}
              disabled={design && fields.variants.length > 0}
              value={fields[field]}
              onType={(text) => set({ [field]: text })}
            />
          </FormPart>
        ))}
        <TextPart
          label="Đơn vị"
          placeholder="Nhập đơn vị sản phẩm vd:(cái, gram, kg...)"
          autocapitalize="none"
          value={fields.unit}
          onType={(unit) => set({ unit })}
        />
        {!design && variants}
      </FormSection>

      <FormSection title="Thông tin dịch vụ">
        <ManyChoicesRow
          texts={repairTexts}
          list={lists.repairs}
          chosen={form.repairs}
          onChoose={(change) => set(({ repairs }) => ({ repairs: change(repairs) }))}
          draw={({ name, price }) => (
            <span className="priced-option">
              <span>{name}</span>
              <span className="price">{inDong(price)}</span>
            </span>
          )}
          signs={['; ', '...']}
          filters={!design}
        />
      </FormSection>

      <FormSection title="Thông tin vận chuyển">
        <FormPart label="Phí vận chuyển">
          <PriceField
            label="Phí vận chuyển"
            placeholder="Nhập phí vận chuyển"
            value={fields.fee}
            onType={(fee) => set({ fee })}
          />
        </FormPart>
      </FormSection>
    </Form>
  );
}
