import { IonButton } from '@ionic/react';
import { addCircleOutline } from 'ionicons/icons';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import { PickListField } from '~/core/widgets/PickListField';
import { PriceField } from '~/core/widgets/PriceField';
import { FormPart } from '~/marketplace/editor/FormSection';
import { AddTile } from '~/marketplace/editor/onePicture';
import { RemoveButton } from '~/marketplace/editor/StoredVariant';
import { PICTURE_HINT } from '~/marketplace/editor/texts';
import type { ManyChoices, TypedVariant } from './useManyChoices';

interface Props {
  form: ManyChoices;
  /** The kinds to choose from; without them, a kind is typed. */
  kinds?: string[];
  onAdd: () => void;
}

/** Variants as the earlier forms take them. Their pictures join those of the product. */
export const TypedVariants = ({ form: { fields, set, gallery }, kinds, onAdd }: Props) => (
  <FormPart
    label="Biến thể sản phẩm"
    end={
      <IonButton fill="clear" aria-label="Thêm biến thể" onClick={onAdd}>
        <Icon slot="icon-only" icon={addCircleOutline} />
      </IonButton>
    }
  >
    {fields.variants.map((variant, index) => (
      <VariantFields
        key={index}
        place={index + 1}
        variant={variant}
        kinds={kinds}
        onPicture={gallery.add}
        onType={(change) =>
          set(({ variants }) => ({
            variants: variants.map((one, at) => (at === index ? { ...one, ...change } : one)),
          }))
        }
        onRemove={() => set(({ variants }) => ({ variants: variants.filter((_, at) => at !== index) }))}
      />
    ))}
  </FormPart>
);

interface FieldsProps {
  place: number;
  variant: TypedVariant;
  kinds: string[] | undefined;
  onPicture: () => void;
  onType: (change: Partial<TypedVariant>) => void;
  onRemove: () => void;
}

const KIND = 'vd: màu sắc, dung tích...';

const VariantFields = ({ place, variant, kinds, onPicture, onType, onRemove }: FieldsProps) => (
  <div className="typed-variant">
    <FormPart
      label="Hình ảnh biến thể (1 hình)"
      hints={[PICTURE_HINT]}
      end={<RemoveButton name={`biến thể ${place}`} onRemove={onRemove} />}
    >
      <div className="photos large">
        <AddTile onAdd={onPicture} />
      </div>
    </FormPart>
    <FormPart label={kinds ? 'Chọn biến thể' : 'Tên biến thể'}>
      {kinds ? (
        <PickListField
          title="Danh mục biến thể"
          placeholder={KIND}
          search="Tìm danh mục biến thể..."
          options={kinds}
          value={variant.kind}
          onPick={(kind) => onType({ kind })}
          filters
        />
      ) : (
        <Field
          label={`Tên biến thể ${place}`}
          placeholder={KIND}
          value={variant.kind}
          onType={(kind) => onType({ kind })}
        />
      )}
    </FormPart>
    <FormPart label="Giá trị biến thể">
      <Field
        label={`Giá trị biến thể ${place}`}
        placeholder="vd: xanh, đỏ, 200ml, 1L..."
        value={variant.value}
        onType={(value) => onType({ value })}
      />
    </FormPart>
    <FormPart label="Giá">
      <PriceField
        label={`Giá biến thể ${place}`}
        placeholder="Nhập giá"
        value={variant.price}
        onType={(price) => onType({ price })}
      />
    </FormPart>
    <FormPart label="Số lượng">
      <PriceField
        label={`Số lượng biến thể ${place}`}
        placeholder="Nhập số lượng"
        value={variant.count}
        onType={(count) => onType({ count })}
      />
    </FormPart>
  </div>
);
