/*
 * Draws the shared offers as a two-column grid, pairing each with a page and a stock text by its
 * place in the list.
 */
import { Screen } from '~/core/screen/Screen';
import { CartButton } from '../CartButton';
import { DemoProductCard } from '../DemoProductCard';
import { offers } from '../products';

/**
 * Shorter than the stocks below: places 0 and 1 get a page, while 2 and 3 read undefined and pass
 * no target.
 */
const pages = ['/productdetail', '/productdetail2'] as const;
const stocks = ['Còn hàng', 'Còn hàng', 'Hàng sắp về', 'Chỉ còn 5 SP'];

interface Props {
  title: string;
  back: string;
  /** Tells what is there. */
  stock?: boolean;
}

/** The four oils under a title. */
export const ProductGrid = ({ title, back, stock = false }: Props) => (
  <Screen title={title} back={back} end={<CartButton />}>
    <div className="tiles two">
      {offers.map((offer, at) => (
        <DemoProductCard key={at} {...offer} to={pages[at]} stock={stock ? stocks[at] : undefined} />
      ))}
    </div>
  </Screen>
);
