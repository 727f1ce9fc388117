/*
 * Shows one shop under three segments, with sample goods. The picked segment is the sole state and
 * decides which blocks are drawn: the first has vouchers, goods and two carousels, the second the
 * goods alone, and the third the categories. The header opens the shop's details, and back depends
 * on the page that led here.
 */
import { IonButton, IonSegment, IonSegmentButton } from '@ionic/react';
import { chevronForward } from 'ionicons/icons';
import { type ComponentProps, useState } from 'react';
import { useVisit } from '~/core/screen/frame';
import { back, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Carousel } from '~/core/widgets/Carousel';
import { Icon } from '~/core/widgets/Icon';
import { shopShelvesImage } from '~/core/widgets/pictures';
import { CartButton } from '../CartButton';
import { DemoProductCard } from '../DemoProductCard';
import { wayBack } from '../wayBack';
import { Facts } from './Facts';
import { ShopName } from './ShopName';
import { bestSellers, categories, deals, goods, vouchers } from './shop';
import './showcase.css';

/**
 * The keys are both the values of the segment buttons and what the conditions below compare with,
 * so a key can't be renamed alone. The buttons appear in the order written here.
 */
const segments = { segment_1: 'Cửa hàng', segment_2: 'Sản phẩm', segment_3: 'Danh mục' };
/**
 * Derived from the keys, so a comparison with a misspelled segment fails to compile. The value
 * from the Ionic event is cast to it, which nothing checks at run time.
 */
type Segment = keyof typeof segments;

/** What a shop offers: its vouchers, goods and categories. */
export function ShopPage() {
  // ProductDetailPage sets linknavigateshop to 'productdetail' when it opens the shop; wayBack
  // receives that value, or undefined if none was given.
  const { state } = useVisit('/listcategoryshop');
  // Goods are the other case of the test for 'segment_3', so they stay in place between the first
  // two segments and are drawn anew only after the categories.
  const [segment, setSegment] = useState<Segment>('segment_1');
  return (
    <Screen
      title="Thông tin cửa hàng"
      back={() => back(wayBack('listcategoryshop', state.linknavigateshop))}
      end={<CartButton />}
    >
      <button
        type="button"
        className="plain demo-shop"
        style={{ backgroundImage: `url("${shopShelvesImage}")` }}
        onClick={() => open('/shopdetailinfo')}
      >
        <span className="row">
          <ShopName />
          <Icon icon={chevronForward} />
        </span>
      </button>
      <IonSegment
        className="stays"
        scrollable
        value={segment}
        onIonChange={({ detail }) => setSegment(detail.value as Segment)}
      >
        {Object.entries(segments).map(([value, label]) => (
          <IonSegmentButton key={value} value={value}>
            {label}
          </IonSegmentButton>
        ))}
      </IonSegment>
      {segment === 'segment_1' && <Vouchers />}
      {segment === 'segment_3' ? <Facts rows={categories} /> : <Goods />}
      {segment === 'segment_1' && (
        <>
          <Slides title="Sản phẩm bán chạy" cards={bestSellers} />
          <Slides title="Ưu đãi dành cho bạn" cards={deals} />
        </>
      )}
    </Screen>
  );
}

/**
 * Each voucher is a pair of title and condition. The title serves as the key, so two vouchers with
 * the same title would clash.
 */
function Vouchers() {
  const { inDevelopment } = useDialogs();
  return (
    <div className="shop-slides">
      <Carousel label="Voucher" width="80%">
        {vouchers.map(([title, condition]) => (
          <div key={title} className="row shop-voucher">
            <p className="grow">
              <span className="accent">{title}</span>
              <span className="small">{condition}</span>
            </p>
            <IonButton size="small" fill="outline" onClick={inDevelopment}>
              Lưu
            </IonButton>
          </div>
        ))}
      </Carousel>
    </div>
  );
}

/**
 * The place can serve as key because the list is a constant that is never sorted or filtered.
 */
const Goods = () => (
  <div className="tiles two">
    {goods.map((card, at) => (
      <DemoProductCard key={at} {...card} />
    ))}
  </div>
);

/**
 * The card type is taken from DemoProductCard, so a new required prop there shows up as a type
 * error in the lists. The title is used twice, as the heading and as the label of the carousel.
 */
const Slides = ({ title, cards }: { title: string; cards: ComponentProps<typeof DemoProductCard>[] }) => (
  <section className="shop-slides">
    <h2>{title}</h2>
    <Carousel label={title} width="max(42%, 7.5rem)" dots>
      {cards.map((card, at) => (
        <DemoProductCard key={at} {...card} />
      ))}
    </Carousel>
  </section>
);
