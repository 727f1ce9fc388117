import { IonCheckbox } from '@ionic/react';
import { add, alertCircleOutline, remove } from 'ionicons/icons';
import { type ReactNode, useState } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { isSet } from '~/core/backend/reply';
import { inDong, numberOf } from '~/core/format/numbers';
import { AppLink } from '~/core/screen/AppLink';
import { link } from '~/core/screen/navigation';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { Changeable } from '~/marketplace/cart/Changeable';
import { RemoveButton } from '~/marketplace/cart/RemoveButton';
import { canSelect, isProduct, nameOf } from './chosen';
import type { LineEdits } from './lineEdits';
import type { CartGroup, CartLine } from './records';
import '~/marketplace/cart/cart.css';

interface Props {
  group: CartGroup;
  line: CartLine;
  selected: boolean;
  /** Why it can't be ordered with what else is selected. */
  problem: string | undefined;
  onSelect: (selected: boolean) => void;
  edits: LineEdits;
}

export function CartLineRow({ group, line, selected, problem, onSelect, edits }: Props) {
  const product = isProduct(line);
  const counted = product && canSelect(line);
  const name = nameOf(line);
  const address = product
    ? link('/productdetail2', { id: line.service_id })
    : link('/servicedetail', { id: line.services_other_id });
  return (
    <li className="cart-line">
      <div className="cart-box">
        {canSelect(line) && (
          <IonCheckbox aria-label={name} checked={selected} onIonChange={({ detail }) => onSelect(detail.checked)} />
        )}
      </div>
      <AppLink to={address} state={{ linknavigate: 'cart1' }} aria-hidden="true" tabIndex={-1}>
        <Picture src={uploaded(product ? line.imageCourse : line.image)} className="cart-picture" />
      </AppLink>
      <div className="grow cart-about">
        <AppLink to={address} state={{ linknavigate: 'cart1' }} className="plain two-lines">
          {name}
        </AppLink>
        {!product && (
          <Changeable onClick={() => edits.time(group, line)}>Thời gian giao: {line.delivery_time}</Changeable>
        )}
        {problem && <Warning>{problem}</Warning>}
        {product && isSet(line.service_capacity_id) && (
          <Changeable onClick={() => edits.variant(line)}>Phân loại hàng: {line.product_code}</Changeable>
        )}
        {counted && <Price line={line} />}
        {product && isSet(line.services_other_id) && (
          <Changeable onClick={() => edits.addOn(line)}>
            +{inDong(line.price_services_other)} - {line.services_other_name}
          </Changeable>
        )}
        <div className="row cart-end">
          {counted ? <Quantity line={line} edits={edits} /> : <Price line={line} />}
          <RemoveButton name={name} onClick={() => edits.remove(line)} />
        </div>
      </div>
    </li>
  );
}

const Price = ({ line }: { line: CartLine }) => (
  <p>
    <span className="price">{inDong(isProduct(line) ? line.thanhtien : line.price_services_other)}</span>{' '}
    {numberOf(line.discount) > 0 && <span className="old-price small">{inDong(line.giagoc)}</span>}
  </p>
);

export const Warning = ({ children }: { children: ReactNode }) => (
  <p className="small danger cart-warning">
    <Icon icon={alertCircleOutline} /> {children}
  </p>
);

function Quantity({ line, edits }: Pick<Props, 'line' | 'edits'>) {
  // Only while the buyer types; otherwise the field shows what the cart holds.
  const [typed, setTyped] = useState<string>();
  const leave = async () => {
    if (typed !== undefined) await edits.typed(line, typed);
    setTyped(undefined);
  };
  return (
    <div className="cart-quantity">
      <button type="button" className="plain" aria-label="Giảm số lượng" onClick={() => edits.less(line)}>
        <Icon icon={remove} />
      </button>
      <input
        aria-label="Số lượng"
        inputMode="numeric"
        autoComplete="off"
        value={typed ?? line.soluong}
        onChange={({ target }) => setTyped(target.value)}
        onFocus={({ target }) => target.select()}
        onBlur={leave}
      />
      <button type="button" className="plain" aria-label="Tăng số lượng" onClick={() => edits.more(line)}>
        <Icon icon={add} />
      </button>
    </div>
  );
}
