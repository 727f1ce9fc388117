import { IonButton } from '@ionic/react';
import { addCircleOutline } from 'ionicons/icons';
import { formatPrice, inDong } from '~/core/format/numbers';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import { PriceField } from '~/core/widgets/PriceField';
import { FormPart } from '~/marketplace/editor/FormSection';
import { OnePicture } from '~/marketplace/editor/onePicture';
import { RemoveButton, StoredVariant } from '~/marketplace/editor/StoredVariant';
import { PICTURE_HINT } from '~/marketplace/editor/texts';
import type { ProductFormState } from './useProductForm';
import type { VariantRow } from './variants';

/** The variants of a product, and what they differ in. Those that are stored can only be removed. */
export const VariantBlock = ({ form }: { form: ProductFormState }) => {
  const { dimensions, rows, type, build, add, remove, fill } = form.variants;
  const { storedVariants } = form;
  return (
    <>
      <FormPart label="Hình ảnh biến thể (1 hình)" hints={[PICTURE_HINT]}>
        <OnePicture photos={form.variantPicture} />
      </FormPart>
      <div className="form-part">
        <div className="field-pair small muted">
          <span>Tên biến thể</span>
          <span>Giá trị biến thể</span>
          {dimensions.length === 1 && (
            <IonButton fill="clear" aria-label="Thêm nhóm biến thể" onClick={add}>
              <Icon slot="icon-only" icon={addCircleOutline} />
            </IonButton>
          )}
        </div>
        {dimensions.map(({ productVariantChildName, productVariantChildValue }, index) => (
          <div key={index} className="field-pair">
            <Field
              label={`Tên biến thể ${index + 1}`}
              placeholder="vd:, màu sắc, dung tích..."
              value={productVariantChildName}
              onType={(text) => type(index, { productVariantChildName: text })}
              onIonBlur={build}
            />
            <Field
              label={`Giá trị biến thể ${index + 1}`}
              placeholder="vd:, xanh, đỏ, 100ml..."
              value={productVariantChildValue}
              onType={(text) => type(index, { productVariantChildValue: text })}
              onIonBlur={build}
            />
            <RemoveButton name={`nhóm biến thể ${index + 1}`} onRemove={() => remove(index)} />
          </div>
        ))}
      </div>
      {storedVariants.items.map((variant) => (
        <StoredVariant
          key={variant.id}
          name={[variant.mausac, variant.dungtich].filter(Boolean).join(' / ')}
          facts={`${inDong(variant.price)}, số lượng: ${formatPrice(variant.soluong)}`}
          onRemove={() => storedVariants.remove(variant)}
        />
      ))}
      {rows.map((row, index) => (
        <VariantLine
          // A field keeps the name that it began with.
          key={`${index} ${row[0]} ${row[1]}`}
          row={row}
          onFill={(change) => fill(index, change)}
        />
      ))}
    </>
  );
};

interface LineProps {
  row: VariantRow;
  onFill: (change: Partial<Pick<VariantRow, 'price' | 'count'>>) => void;
}

function VariantLine({ row, onFill }: LineProps) {
  const name = [row[0], row[1]].filter(Boolean).join(' / ');
  return (
    <div className="variant-line">
      <strong>{name}</strong>
      <PriceField label={`Giá ${name}`} placeholder="Giá" value={row.price} onType={(price) => onFill({ price })} />
      <PriceField
        label={`Số lượng ${name}`}
        placeholder="Số lượng"
        value={row.count}
        onType={(count) => onFill({ count })}
      />
    </div>
  );
}
