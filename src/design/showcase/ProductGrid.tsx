import { Screen } from '~/core/screen/Screen';
import { CartButton } from '../CartButton';
import { DemoProductCard } from '../DemoProductCard';
import { oils } from '../products';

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
      <DemoProductCard
        {...{ product: oils.synthetic, sold: '50', star: '4.5', to: '/productdetail' }}
        stock={stock ? 'Còn hàng' : undefined}
      />
      <DemoProductCard
        {...{ product: oils.semiSynthetic, sold: '1k', star: '5.0', to: '/productdetail2' }}
        stock={stock ? 'Còn hàng' : undefined}
      />
      <DemoProductCard {...{ product: oils.can, sold: '230', star: '4.7' }} stock={stock ? 'Hàng sắp về' : undefined} />
      <DemoProductCard
        {...{ product: oils.bottle, sold: '1k', star: '5.0' }}
        stock={stock ? 'Chỉ còn 5 SP' : undefined}
      />
    </div>
  </Screen>
);
