import { chevronForward } from 'ionicons/icons';
import { back, goBack, link } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { CartBadge } from '~/core/widgets/badges';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { FreeSearch } from './FreeField';
import type { Key } from './shoppingChoice';
import './wizard.css';

export interface List {
  /** Stand below the logo. Without them the heading is the title, and the cart stands beside it. */
  slogans?: string[];
  heading: string;
  search: string;
  rows: string[];
  /** The part of the shopping choice that a row brings back. Without it the rows lead nowhere. */
  chooses?: Key;
}

/** A list to choose from. */
export const ListPage = ({ slogans, heading, search, rows, chooses }: List) => (
  <Screen title={slogans ? <LogoTitle lines={slogans} /> : heading} back={goBack} end={!slogans && <CartBadge />}>
    {slogans && <h1 className="list-heading">{heading}</h1>}
    <div className="list-search">
      <FreeSearch label={search} />
    </div>
    <div className="card wizard-rows">
      {rows.map((row) => {
        const content = (
          <>
            <span className="grow">{row}</span>
            <Icon icon={chevronForward} className="muted" />
          </>
        );
        return chooses ? (
          <button
            key={row}
            type="button"
            className="plain row"
            onClick={() => back(link('/selectshoppinginfo', { [chooses]: row }))}
          >
            {content}
          </button>
        ) : (
          <div key={row} className="row">
            {content}
          </div>
        );
      })}
    </div>
  </Screen>
);
