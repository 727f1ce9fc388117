import { useIonViewDidEnter } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { Icon } from '~/core/widgets/Icon';
import type { OrderCounts, OrderTab } from './records';
import './orders.css';

export interface OrderTabSetting<Tab extends string = OrderTab> {
  tab: Tab;
  label: string;
  icon: string;
  /** What the backend calls its counter. */
  counter: string;
  /** Its count is shown at 0 too. */
  atZero?: boolean;
}

interface Props<Tab extends string> {
  tabs: readonly OrderTabSetting<Tab>[];
  chosen: Tab;
  counts: OrderCounts;
  /** Words alone, without icons and counts, or with the counts below them. */
  plain?: boolean | 'counted';
  /** How the rows are sorted. */
  sorting?: number;
  /** Told of every tap, also on the tab that is chosen already: that asks for its rows again. */
  onChoose: (tab: Tab) => void;
}

/** The stages of orders, or the states of goods, in a row that scrolls sideways; for a screen's header. */
export function OrderTabs<Tab extends string>({ tabs, chosen, counts, plain, sorting, onChoose }: Props<Tab>) {
  const strip = useRef<HTMLDivElement>(null);
  const bringIntoView = (behavior: ScrollBehavior) =>
    strip.current
      ?.querySelector(`[data-tab="${chosen}"]`)
      ?.scrollIntoView({ behavior, inline: 'center', block: 'nearest' });

  // A screen that comes in front loses what was scrolled in it before.
  useIonViewDidEnter(() => bringIntoView('instant'), [chosen]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another choice is the reason
  useEffect(() => {
    bringIntoView('smooth');
    // Another list begins at its top, and so does one that is sorted anew.
    void strip.current?.closest('.ion-page')?.querySelector('ion-content')?.scrollToTop?.();
  }, [chosen, sorting]);

  return (
    <div ref={strip} className="strip order-tabs" role="tablist">
      {tabs.map(({ tab, label, icon, counter, atZero }) => {
        const count = counts[counter];
        const badged = count !== undefined && (atZero || Number(count) > 0);
        return (
          <button
            key={tab}
            type="button"
            role="tab"
            data-tab={tab}
            className="plain order-tab"
            aria-selected={tab === chosen}
            onClick={() => onChoose(tab)}
          >
            {!plain && (
              <span className="tab-icon">
                <Icon icon={icon} />
                {badged && <span className="tab-badge">{count}</span>}
              </span>
            )}
            {label}
            {plain === 'counted' && badged && <span className="danger">({count})</span>}
          </button>
        );
      })}
    </div>
  );
}
