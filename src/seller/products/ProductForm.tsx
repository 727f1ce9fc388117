import { IonButton } from '@ionic/react';
import { addCircleOutline, removeCircleOutline } from 'ionicons/icons';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { PriceField } from '~/core/widgets/PriceField';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { PictureParts } from '~/marketplace/editor/pictures';
import { RichText } from '~/marketplace/editor/RichText';
import { TextPart } from '~/marketplace/editor/TextPart';
import { textRule } from '~/marketplace/editor/texts';
import { VehicleFitRows } from '~/marketplace/vehicles/VehicleFitRows';
import type { SellerProductDetail } from './api';
import { KEYWORDS, type ProductFields } from './fields';
import { PartTypeRow } from './PartTypeRow';
import { type ProductFormState, useProductForm } from './useProductForm';
import { useSaveProduct } from './useSaveProduct';
import { VariantBlock } from './VariantBlock';
import './products.css';

/** A new product, or a stored one. */
export function ProductForm({ stored }: { stored?: Edited<SellerProductDetail> }) {
  const form = useProductForm(stored);
  const { fields, type, fit, lists, variants } = form;
  const save = useSaveProduct(form);

  return (
    <Form onSend={save}>
      <FormSection title="Thông tin chung">
        <PictureParts pictures={form.pictures} />
        <TextPart
          label="Tên sản phẩm"
          placeholder="Nhập tên sản phẩm"
          value={fields.name}
          onType={(name) => type({ name })}
          note={textRule(15)}
        />
        <FormPart label="Mô tả" note={textRule(1000)}>
          <RichText
            label="Mô tả"
            placeholder="Nhập mô tả sản phẩm"
            start={fields.description}
            onType={(description) => type({ description })}
          />
        </FormPart>
      </FormSection>

      <FormSection title="Thông tin chi tiết">
        <div>
          <PartTypeRow types={lists.parts} chosen={form.partType} onChoose={form.setPartType} />
          <VehicleFitRows fit={fit} types={lists.vehicles} />
        </div>
        <TextPart
          heading="Từ khóa tìm kiếm (cách nhau bởi dấu , )"
          label="Từ khóa tìm kiếm"
          placeholder={KEYWORDS}
          value={fields.hashtag}
          onType={(hashtag) => type({ hashtag })}
        />
      </FormSection>

      <FormSection title="Thông tin bán hàng">
        <FormPart
          label="Biến thể sản phẩm"
          end={
            <IonButton
              fill="clear"
              aria-label={variants.on ? 'Tắt biến thể' : 'Thêm biến thể'}
              onClick={form.toggleVariants}
            >
              <Icon slot="icon-only" icon={variants.on ? removeCircleOutline : addCircleOutline} />
            </IonButton>
          }
        >
          {variants.on && <VariantBlock form={form} />}
        </FormPart>
        <FormPart label="Giá bán">
          <PriceField
            label="Giá bán"
            placeholder="Nhập giá bán"
            disabled={variants.on}
            value={fields.price}
            onType={(price) => type({ price })}
          />
        </FormPart>
        <FormPart label="Số lượng">
          <PriceField
            label="Số lượng"
            placeholder="Nhập số lượng sản phẩm"
            disabled={variants.on}
            value={fields.count}
            onType={(count) => type({ count })}
          />
        </FormPart>
        <TextPart
          label="Đơn vị"
          placeholder="Nhập đơn vị sản phẩm vd:(cái, gram, kg...)"
          autocapitalize="none"
          value={fields.unit}
          onType={(unit) => type({ unit })}
        />
      </FormSection>

      <FormSection title="Thông tin vận chuyển">
        <div className="parcel-sizes">
          <Measure form={form} of="long" label="Dài (cm)" placeholder="Chiều dài" />
          <span aria-hidden="true">X</span>
          <Measure form={form} of="wide" label="Rộng (cm)" placeholder="Chiều rộng" />
          <span aria-hidden="true">X</span>
          <Measure form={form} of="high" label="Cao (cm)" placeholder="Chiều cao" />
        </div>
        <Measure form={form} of="weight" label="Khối lượng (kg)" placeholder="Nhập khối lượng " />
      </FormSection>
    </Form>
  );
}

interface MeasureProps {
  form: ProductFormState;
  of: keyof ProductFields;
  label: string;
  placeholder: string;
}

/** A size or weight, which may have a fraction. */
const Measure = ({ form: { fields, type }, of, label, placeholder }: MeasureProps) => (
  <TextPart
    label={label}
    placeholder={placeholder}
    inputmode="decimal"
    value={fields[of]}
    onType={(text) => type({ [of]: text })}
  />
);
