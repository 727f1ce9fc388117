/*
 * Draws a home screen made of a foldable vehicle panel, sections of product cards and a carousel
 * of deals, with its contents taken from the home data. Picks in the panel change the path in its
 * summary but don't filter the goods. The filter chip unfolds the panel and scrolls to it, and the
 * cards and the cart button receive the same origin.
 */
import { carSportOutline, chevronDown, chevronForward, optionsOutline, search } from 'ionicons/icons';
import { type ReactNode, useRef, useState } from 'react';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { ProductLabelTag, StockOutBadge } from '~/core/widgets/badges';
import { Carousel } from '~/core/widgets/Carousel';
import { Icon } from '~/core/widgets/Icon';
import { PickListField } from '~/core/widgets/PickListField';
import { CartButton } from '../CartButton';
import { DemoProductCard } from '../DemoProductCard';
import { choices, hotDeals, sections } from './home';
import '~/core/widgets/search.css';
import './shopping.css';

/** Whoever goes on from here comes back to the buyers' own home. */
const from = 'vehicleservice';

/** A buyer's home for one vehicle. */
export function VehicleServiceEngPage() {
  const { inDevelopment } = useDialogs();
  // Runs parallel to choices: the value at index 1 belongs to the list at index 1, so the order of
  // both must stay the same. A pick copies the array and replaces one entry, leaving the other
  // four as they were.
  const [chosen, setChosen] = useState(choices.map(({ first }) => first));
  // Follows the details element in both directions. The browser folds it by itself on a click on
  // the summary, and onToggle writes that back. Without this the state would stay true after a
  // fold by hand, and the next press of the chip would set true again and change nothing.
  const [unfolded, setUnfolded] = useState(false);
  // Needed for scrolling alone; whether the panel is open is kept in the state above.
  const panel = useRef<HTMLDetailsElement>(null);

  const showVehicle = () => {
    // Sets true rather than toggling, so the chip never folds a panel that is already open.
    setUnfolded(true);
    // The ref is null until the panel is mounted, hence the optional call.
    panel.current?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  };

  // Inside the loop over choices, search is the text for that list and hides the icon of the same
  // name. Cards are keyed by position because the deals hold the same object more than once, so a
  // key made from the product would repeat.
  return (
    <Screen
      heading="Trang chủ"
      back="/selectvehicletypeeng"
      title={
        <button type="button" className="plain search muted home-search" onClick={inDevelopment}>
          <Icon icon={search} />
          Tìm kiếm
        </button>
      }
      end={<CartButton count={2} from={from} />}
    >
      <details
        ref={panel}
        className="card home-vehicle"
        open={unfolded}
        onToggle={({ currentTarget }) => setUnfolded(currentTarget.open)}
      >
        <summary className="row">
          <Icon icon={carSportOutline} color="primary" />
          <span className="grow accent home-path">
            {chosen.map((value, at) => (
              <span key={choices[at]?.title}>
                {value}
                {at < chosen.length - 1 && <Icon icon={chevronForward} className="muted" />}
              </span>
            ))}
          </span>
          <Icon icon={chevronDown} className="home-fold" />
        </summary>
        {choices.map(({ title, search, options, ofMaker }, at) => (
          <div key={title} className={ofMaker ? 'home-choice of-maker' : 'home-choice'}>
            <PickListField
              title={title}
              search={search}
              options={options}
              placeholder={title}
              value={chosen[at] ?? ''}
              onPick={(value) => setChosen(chosen.map((before, place) => (place === at ? value : before)))}
            />
          </div>
        ))}
      </details>
      <div className="row home-filter">
        <strong className="grow">Tùy chọn</strong>
        <button type="button" className="chip" onClick={showVehicle}>
          Lọc
          <Icon icon={optionsOutline} />
        </button>
      </div>
      {sections.map(({ title, cards }) => (
        <Section key={title} title={title}>
          <div className="tiles two">
            {cards.map((card, at) => (
              <DemoProductCard key={at} {...card} from={from} />
            ))}
          </div>
        </Section>
      ))}
      <Section title="Sản phẩm ưu đãi, hot deal">
        <Carousel label="Sản phẩm ưu đãi, hot deal" width="max(42%, 7.5rem)">
          {hotDeals.map(({ label, soldOut, ...card }, at) => (
            <DemoProductCard
              key={at}
              {...card}
              from={from}
              over={
                <>
                  <ProductLabelTag labelTitle={label} bgColor="warning" />
                  {soldOut && <StockOutBadge />}
                </>
              }
            />
          ))}
        </Carousel>
      </Section>
    </Screen>
  );
}

/**
 * The title also goes into the button's label, since an icon alone gives a screen reader nothing
 * to say. The button leads to the same list whichever section it stands in.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="home-section">
    <div className="row">
      <h2 className="grow">{title}</h2>
      <button
        type="button"
        className="plain home-more"
        aria-label={`Xem thêm ${title}`}
        onClick={() => open('/listproduct')}
      >
        <Icon icon={chevronForward} color="medium" />
      </button>
    </div>
    {children}
  </section>
);
