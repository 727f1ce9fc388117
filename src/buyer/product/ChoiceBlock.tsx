import { add, checkboxOutline, remove, squareOutline } from 'ionicons/icons';
import { useState } from 'react';
import { typedNumber } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import type { ProductDetail } from './api';
import { type Choice, inStock } from './choice';
import './product.css';

interface Props {
  product: ProductDetail;
  choice: Choice;
  onChoose: (change: Partial<Choice>) => void;
}

/** What a buyer chooses before buying: a variant, how many, and a repair service that goes with it. */
export const ChoiceBlock = ({ product, choice, onChoose }: Props) => (
  <section className="block choice">
    {product.Capacity.length > 0 && (
      <>
        <h3>Phân loại</h3>
        <div className="chips" role="radiogroup" aria-label="Phân loại">
          {product.Capacity.map((variant) => (
            // biome-ignore lint/a11y/useSemanticElements: a chip is a button that looks chosen
            <button
              key={variant.id}
              type="button"
              role="radio"
              className="chip"
              aria-checked={variant.id === choice.variant?.id}
              disabled={!inStock(variant)}
              onClick={() => onChoose({ variant })}
            >
              {variant.product_code}
            </button>
          ))}
        </div>
      </>
    )}
    <div className="row">
      <span className="grow">Chọn số lượng:</span>
      <Quantity value={choice.quantity} onChange={(quantity) => onChoose({ quantity })} />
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

/** At least 1, whatever is typed. */
function Quantity({ value, onChange }: { value: number; onChange: (value: number) => void }) {
  const [typed, setTyped] = useState<string>();
  return (
    <span className="quantity">
      <button type="button" aria-label="Bớt" onClick={() => onChange(Math.max(1, value - 1))}>
        <Icon icon={remove} />
      </button>
      <input
        inputMode="numeric"
        aria-label="Số lượng"
        value={typed ?? value}
        onChange={({ target }) => {
          setTyped(target.value);
          onChange(typedNumber(target.value) || 1);
        }}
        onBlur={() => setTyped(undefined)}
      />
      <button type="button" aria-label="Thêm" onClick={() => onChange(value + 1)}>
        <Icon icon={add} />
      </button>
    </span>
  );
}
