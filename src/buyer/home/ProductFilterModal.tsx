import { type Animation, createAnimation, IonButton, IonModal } from '@ionic/react';
import { checkmark, star as starIcon } from 'ionicons/icons';
import { type ReactNode, useState } from 'react';
import { useShown } from '~/core/screen/frame';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { PriceField } from '~/core/widgets/PriceField';
import type { BrandOption, FeedFilter } from './api';

interface Props {
  showModal: boolean;
  /** Told when the sheet was closed by a tap outside it. */
  setShowModal: (shown: boolean) => void;
  Combotrademark?: BrandOption[];
  /** The filter that is applied. The sheet begins with it each time. */
  FilterValue: FeedFilter;
  ChangeValueFilter?: (filter: FeedFilter) => void;
}

/** The advanced filter, at the right side of the screen. */
export const ProductFilterModal = ({ showModal, setShowModal, ...form }: Props) => (
  <IonModal
    // It lies over all screens, so it must not outlast its own.
    isOpen={useShown() && showModal}
    onDidDismiss={() => setShowModal(false)}
    className="filter"
    aria-label={TITLE}
    enterAnimation={slideIn}
    leaveAnimation={slideOut}
  >
    <FilterForm {...form} />
  </IonModal>
);

const TITLE = 'Bộ lọc nâng cao';

const productTypes = [
  { value: 1, text: 'Bán chạy' },
  { value: 2, text: 'Được tài trợ' },
  { value: 3, text: 'Ưu đãi' },
];

const stockStates = [
  { value: 1, text: 'Còn hàng' },
  { value: 2, text: 'Sắp về' },
];

/** Drawn anew at each opening, so what was not applied is forgotten. */
function FilterForm({
  Combotrademark = [],
  FilterValue,
  ChangeValueFilter,
}: Omit<Props, 'showModal' | 'setShowModal'>) {
  const [filter, setFilter] = useState<Required<FeedFilter>>({
    TradeMark: FilterValue.TradeMark ?? [],
    ProductType: FilterValue.ProductType || '',
    priceRange: FilterValue.priceRange ?? {},
    star: FilterValue.star || '',
    ProductRole: FilterValue.ProductRole || '',
  });
  const change = (changes: FeedFilter) => setFilter((filter) => ({ ...filter, ...changes }));
  const { TradeMark, ProductType, priceRange, star, ProductRole } = filter;
  // What was chosen for another vehicle can be taken back, too, where this one has nothing of that brand.
  const brands = new Set([...Combotrademark.map(({ thuonghieu }) => thuonghieu), ...(FilterValue.TradeMark ?? [])]);

  const toggleBrand = (brand: string) =>
    change({
      TradeMark: TradeMark.includes(brand) ? TradeMark.filter((chosen) => chosen !== brand) : [...TradeMark, brand],
    });

  const apply = () => ChangeValueFilter?.(filter);

  return (
    <>
      <h2 className="filter-title">{TITLE}</h2>
      <Form className="filter-groups" onSend={apply}>
        <Group title="Loại sản phẩm">
          {productTypes.map(({ value, text }) => (
            <Option
              key={value}
              text={text}
              chosen={value === ProductType}
              onTap={() => change({ ProductType: value === ProductType ? 0 : value })}
            />
          ))}
        </Group>
        <Group title="Thương hiệu">
          {[...brands].map((brand) => (
            <Option key={brand} text={brand} chosen={TradeMark.includes(brand)} onTap={() => toggleBrand(brand)} />
          ))}
        </Group>
        <Group title="Khoảng giá">
          <PriceField
            label="Giá từ"
            value={priceRange.from}
            onType={(from) => change({ priceRange: { ...priceRange, from } })}
          />
          <PriceField
            label="Đến giá"
            value={priceRange.to}
            onType={(to) => change({ priceRange: { ...priceRange, to } })}
          />
        </Group>
        <section>
          <h3>Đánh giá</h3>
          {[1, 2, 3, 4, 5].map((stars) => (
            <button
              key={stars}
              type="button"
              className="plain filter-star"
              aria-label={`${stars} sao`}
              aria-pressed={stars === star}
              onClick={() => change({ star: stars })}
            >
              <Icon icon={starIcon} color={stars <= Number(star) ? 'warning' : undefined} />
            </button>
          ))}
        </section>
        <Group title="Tình trạng">
          {stockStates.map(({ value, text }) => (
            <Option
              key={value}
              text={text}
              chosen={value === ProductRole}
              onTap={() => change({ ProductRole: value === ProductRole ? 0 : value })}
            />
          ))}
        </Group>
      </Form>
      <div className="actions">
        <IonButton onClick={apply}>Áp dụng</IonButton>
      </div>
    </>
  );
}

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h3>{title}</h3>
    <div className="filter-options">{children}</div>
  </section>
);

const Option = ({ text, chosen, onTap }: { text: string; chosen: boolean; onTap: () => void }) => (
  <button type="button" className="chip" aria-pressed={chosen} onClick={onTap}>
    <span className="grow">{text}</span>
    {chosen && <Icon icon={checkmark} />}
  </button>
);

/** The sheet comes from the side at which it stands. */
function slideIn(modal: HTMLElement): Animation {
  const part = (selector: string) => createAnimation().addElement(modal.shadowRoot?.querySelector(selector) ?? modal);
  return createAnimation()
    .addElement(modal)
    .duration(250)
    .easing('cubic-bezier(0.32, 0.72, 0, 1)')
    .addAnimation([
      part('ion-backdrop').fromTo('opacity', '0.01', 'var(--backdrop-opacity)'),
      part('.modal-wrapper').beforeStyles({ opacity: 1 }).fromTo('transform', 'translateX(100%)', 'none'),
    ]);
}

const slideOut = (modal: HTMLElement) => slideIn(modal).direction('reverse');
