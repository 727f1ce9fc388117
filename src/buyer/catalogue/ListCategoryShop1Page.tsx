import { useVisit } from '~/core/screen/frame';
import { link, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useKeptState } from '~/core/screen/useKeptState';
import { useStart } from '~/core/screen/useStart';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { type Segment, Storefront } from './Storefront';

/** What a shop or a repair worker offers. */
export function ListCategoryShop1Page() {
  const visit = useVisit('/listcategoryshop1');
  const start = useStart(visit, ({ query }) => {
    const { shopID, is_product, reset } = visit.query;
    return Boolean(reset) && query.shopID === shopID && query.is_product === is_product;
  });
  const { shopID, is_product } = start.query;
  // On the way back from a product, too: it may be in the cart now.
  const cart = useCartCount(visit.entry);
  // From one shop to the next, too.
  const [segment, setSegment] = useKeptState<Segment>('/listcategoryshop1', 'ShopInfo');
  const { linknavigateshop, linknavigate } = visit.state;

  return (
    <Screen
      title="Thông tin cửa hàng"
      back={returnAddress(linknavigateshop || linknavigate, '/vehicleservice')}
      end={<CartButton count={cart.count} from={link('listcategoryshop1', { shopID, is_product })} />}
    >
      {start.entry > 0 && (
        <Storefront
          key={start.entry}
          shopID={shopID}
          is_product={is_product ?? null}
          focused={start.entry === 1}
          segment={segment}
          onSegment={setSegment}
          state={start.state}
        />
      )}
    </Screen>
  );
}
