import { trashOutline } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import './cart.css';

/** Takes a line out of the cart. */
export const RemoveButton = ({ name, onClick }: { name: string; onClick: () => void }) => (
  <button type="button" className="plain row small muted cart-remove" aria-label={`Xóa ${name}`} onClick={onClick}>
    <Icon icon={trashOutline} /> Xóa
  </button>
);
