import { checkboxOutline, squareOutline } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import { Quantity } from '~/marketplace/detail/Quantity';
import { RadioChips } from '~/marketplace/detail/RadioChips';
import type { ProductDetail } from './api';
import { type Choice, inStock } from './choice';

interface Props {
  product: ProductDetail;
  choice: Choice;
  onChoose: (change: Partial<Choice>) => void;
  /** What is sold out can be chosen, too. */
  anyVariant?: boolean;
}

/** What a buyer chooses before buying: a variant, how many, and a repair service that goes with it. */
export const ChoiceBlock = ({ product, choice, onChoose, anyVariant = false }: Props) => (
  <section className="block choice-block">
    {product.Capacity.length > 0 && (
      <>
        <h3>Phân loại</h3>
        <RadioChips
          label="Phân loại"
          options={product.Capacity.map((variant) => ({
            text: variant.product_code,
            disabled: !anyVariant && !inStock(variant),
          }))}
          chosen={product.Capacity.findIndex(({ id }) => id === choice.variant?.id)}
          onChoose={(at) => onChoose({ variant: product.Capacity[at] })}
        />
      </>
    )}
    <div className="row">
      <span className="grow">Chọn số lượng:</span>
      <Quantity
        value={choice.quantity}
        onStep={(step) => onChoose({ quantity: Math.max(1, choice.quantity + step) })}
        onType={(quantity) => onChoose({ quantity })}
      />
    </div>
    {product.services_other.length > 0 && (
      <>
        <h3>Chọn dịch vụ:</h3>
        <div className="strip">
          {product.services_other.map((service) => {
            const chosen = service.id === choice.addOn?.id;
            return (
              // biome-ignore lint/a11y/useSemanticElements: a chip is a button that looks chosen
              <button
                key={service.id}
                type="button"
                role="checkbox"
                className="chip"
                aria-checked={chosen}
                onClick={() => onChoose({ addOn: chosen ? undefined : service })}
              >
                <Icon icon={chosen ? checkboxOutline : squareOutline} />
                {service.services_name}
              </button>
            );
          })}
        </div>
      </>
    )}
  </section>
);
