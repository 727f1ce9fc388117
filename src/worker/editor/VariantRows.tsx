import { IonButton } from '@ionic/react';
import { addCircleOutline } from 'ionicons/icons';
import { formatPrice, inDong } from '~/core/format/numbers';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import { PriceField } from '~/core/widgets/PriceField';
import { RemoveButton, StoredVariant } from '~/marketplace/editor/StoredVariant';
import { noVariant, type VariantRow } from './fields';
import type { ServiceFormState } from './useServiceForm';

/** What a service is offered as beside its own price. Stored variants can only be removed. */
export function VariantRows({ form: { stored, fields, change, storedVariants } }: { form: ServiceFormState }) {
  const { variants } = fields;
  const isLast = !stored && variants.length === 1;
  const set = (index: number, to: Partial<VariantRow>) =>
    change({ variants: variants.map((row, at) => (at === index ? { ...row, ...to } : row)) });

  return (
    <div className="form-part">
      <div className="field-pair small muted">
        <span>Tên sản phẩm</span>
        <span>Giá sản phẩm</span>
        <IonButton
          fill="clear"
          aria-label="Thêm sản phẩm"
          onClick={() => change({ variants: [...variants, noVariant] })}
        >
          <Icon slot="icon-only" icon={addCircleOutline} />
        </IonButton>
      </div>
      {storedVariants.items.map((variant) => (
        <StoredVariant
          key={variant.id}
          name={variant.variant_name}
          facts={formatPrice(variant.variant_price) && inDong(variant.variant_price)}
          onRemove={() => storedVariants.remove(variant)}
        />
      ))}
      {variants.map(({ name, price = '' }, index) => (
        <div key={index} className="field-pair">
          <Field
            label={`Tên sản phẩm ${index + 1}`}
            placeholder="Nhập tên sản phẩm"
            value={name}
            onType={(name) => set(index, { name })}
          />
          <PriceField
            label={`Giá sản phẩm ${index + 1}`}
            placeholder="Nhập giá sản phẩm"
            value={price}
            onType={(price) => set(index, { price })}
          />
          <RemoveButton
            name={`sản phẩm ${index + 1}`}
            onRemove={() => isLast || change({ variants: variants.filter((_, at) => at !== index) })}
          />
        </div>
      ))}
    </div>
  );
}
