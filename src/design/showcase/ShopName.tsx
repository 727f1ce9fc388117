import { Picture } from '~/core/widgets/Picture';
import { shops } from '../products';
import './showcase.css';

export const joined = '20/12/2021';

/** Who the shop is, and since when it has been here. */
export const ShopName = () => (
  <>
    <Picture className="shop-logo" src={shops.first.logo} />
    <span className="grow">
      <strong>{shops.first.name}</strong>
      <span className="small">Tham gia từ {joined}</span>
    </span>
  </>
);
