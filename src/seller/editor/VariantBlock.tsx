import { IonButton } from '@ionic/react';
import { addCircleOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { formatPrice } from '~/core/format/numbers';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import { PriceField } from '~/core/widgets/PriceField';
import { FormPart } from '~/marketplace/editor/FormSection';
import { OnePicture, PICTURE_HINT } from '~/marketplace/editor/media';
import type { ProductFormState } from './useProductForm';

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
        <div className="variant-heads small muted">
          <span>Tên biến thể</span>
          <span>Giá trị biến thể</span>
          {dimensions.length === 1 && (
            <IonButton fill="clear" aria-label="Thêm nhóm biến thể" onClick={add}>
              <Icon slot="icon-only" icon={addCircleOutline} />
            </IonButton>
          )}
        </div>
        {dimensions.map(({ productVariantChildName, productVariantChildValue }, index) => (
          <div key={index} className="variant-dimension">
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
            <RemoveButton name={`Xóa nhóm biến thể ${index + 1}`} onClick={() => remove(index)} />
          </div>
        ))}
      </div>
      {storedVariants.items.map((variant) => {
        const { id, mausac, dungtich, price, soluong } = variant;
        return (
          <VariantLine
            key={id}
            name={[mausac, dungtich]}
            price={formatPrice(price)}
            count={formatPrice(soluong)}
            end={<RemoveButton name={`Xóa ${mausac} ${dungtich}`} onClick={() => storedVariants.remove(variant)} />}
          />
        );
      })}
      {rows.map((row, index) => (
        <VariantLine
          key={`${index} ${row[0]} ${row[1]}`}
          name={[row[0], row[1]]}
          price={row.price}
          count={row.count}
          onFill={(change) => fill(index, change)}
        />
      ))}
    </>
  );
};

const RemoveButton = ({ name, onClick }: { name: string; onClick: () => void }) => (
  <IonButton fill="clear" color="danger" aria-label={name} onClick={onClick}>
    Xóa
  </IonButton>
);

interface LineProps {
  name: string[];
  price: string;
  count: string;
  /** What is stored can't be changed. */
  onFill?: (change: { price?: string; count?: string }) => void;
  end?: ReactNode;
}

function VariantLine({ name, price, count, onFill, end }: LineProps) {
  const values = name.filter(Boolean).join(' / ');
  return (
    <div className="variant-line">
      <div className="variant-name">
        <strong>{values}</strong>
        {end}
      </div>
      <PriceField
        label={`Giá ${values}`}
        placeholder="Giá"
        disabled={!onFill}
        value={price}
        onType={(price) => onFill?.({ price })}
      />
      <PriceField
        label={`Số lượng ${values}`}
        placeholder="Số lượng"
        disabled={!onFill}
        value={count}
        onType={(count) => onFill?.({ count })}
      />
    </div>
  );
}
