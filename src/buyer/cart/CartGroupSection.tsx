import { IonCheckbox } from '@ionic/react';
import { chevronForward, constructOutline, storefrontOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { inDong } from '~/core/format/numbers';
import { AppLink } from '~/core/screen/AppLink';
import { link } from '~/core/screen/navigation';
import { Icon } from '~/core/widgets/Icon';
import { CartLineRow } from './CartLineRow';
import { allSelected, type Chosen, canSelect, isProduct, problemWith, selectedOf, subtotalOf } from './chosen';
import type { LineEdits } from './lineEdits';
import type { CartGroup, CartLine } from './records';
import '~/marketplace/cart/cart.css';

interface Props {
  group: CartGroup;
  chosen: Chosen;
  onSelect: (lines: CartLine[], selected: boolean) => void;
  edits: LineEdits;
  /** The shop's vouchers. */
  vouchers: ReactNode;
}

/** What the buyer has in the cart of one shop or one repair worker. */
export function CartGroupSection({ group, chosen, onSelect, edits, vouchers }: Props) {
  const { service: lines, is_product } = group;
  const product = isProduct(group);
  const name = product ? group.tennhacungcap : group.thosuachua;
  const shopID = product ? group.nhacungcap_id : group.thosuachua_id;
  const selected = selectedOf(lines, chosen);
  return (
    <section className="card cart-group" aria-label={name}>
      <header className="cart-group-head">
        <div className="cart-box">
          <IonCheckbox
            aria-label={`Chọn tất cả của ${name}`}
            disabled={!lines.some(canSelect)}
            checked={allSelected(lines, chosen)}
            onIonChange={({ detail }) => onSelect(lines, detail.checked)}
          />
        </div>
        <AppLink to={link('/listcategoryshop1', { shopID, is_product })} className="plain row grow">
          <Icon icon={product ? storefrontOutline : constructOutline} color="primary" />
          <h2 className="two-lines">{name}</h2>
          <Icon icon={chevronForward} className="muted" />
        </AppLink>
      </header>
      {product && vouchers}
      <ul className="cart-lines">
        {lines.map((line) => (
          <CartLineRow
            key={line.id}
            group={group}
            line={line}
            selected={selected.includes(line)}
            problem={problemWith(line, selected.includes(line) ? selected : undefined)}
            onSelect={(selected) => onSelect([line], selected)}
            edits={edits}
          />
        ))}
      </ul>
      {lines.length > 0 && (
        <footer className="row cart-group-sum">
          <span className="grow muted">Thành tiền ({selected.length} sản phẩm)</span>
          <strong>{inDong(subtotalOf(group, chosen))}</strong>
        </footer>
      )}
    </section>
  );
}
