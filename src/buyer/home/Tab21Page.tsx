import { carSportOutline, constructOutline, locationOutline, swapHorizontalOutline } from 'ionicons/icons';
import { useState } from 'react';
import { Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_CALM } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { SearchField } from '~/core/widgets/SearchField';
import { loadPartTypes } from '~/marketplace/vehicles/catalogue';
import { CartButton } from '../CartButton';
import { CategoryGrid } from '../CategoryGrid';
import { useCartCount } from '../counts';
import { FeedSection } from './FeedSection';
import './home.css';

/** An earlier category tab: the kinds of parts, whatever the vehicle. Only those who are signed in see them. */
export function Tab21Page() {
  const { entry } = useVisit('/tab21');
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const cart = useCartCount(entry);
  const [text, setText] = useState('');
  const types = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    load: loadPartTypes,
    covered: true,
    // A refusal means that there are none.
    failed: (error) => !(error instanceof Refused) && dialogs.message(NETWORK_CALM, 'Thông Báo'),
  });

  const shortcuts = [
    { label: 'Sửa chữa', icon: constructOutline, go: dialogs.inDevelopment },
    { label: 'Mua bán', icon: swapHorizontalOutline, go: dialogs.inDevelopment },
    { label: 'Phương tiện', icon: carSportOutline, go: () => open(link('/yourvehicle', { tabid: 'tab2' })) },
    { label: 'Địa chỉ', icon: locationOutline, go: () => open(link('/listplacetab5', { tabid: 'tab2' })) },
  ];

  return (
    <Screen tabs title="Danh mục" end={<CartButton count={cart.count} from="tab2" />}>
      <div className="category-section">
        <SearchField label="Tìm kiếm" value={text} onType={setText} />
      </div>
      <FeedSection title="Danh mục" more={false}>
        <div className="shortcuts">
          {shortcuts.map(({ label, icon, go }) => (
            <button key={label} type="button" className="plain shortcut" onClick={() => void go()}>
              <Icon icon={icon} />
              {label}
            </button>
          ))}
        </div>
      </FeedSection>
      <FeedSection title="Danh mục phụ tùng" more={false}>
        <div className="category-section">
          <CategoryGrid
            three
            categories={(types.data ?? []).map(({ id, name, img }) => ({ id, name, picture: img }))}
          />
        </div>
        {types.missing && !(types.error instanceof Refused) && <RetryNotice onRetry={types.reload} />}
      </FeedSection>
    </Screen>
  );
}
