/*
 * Gathers the answers of the shopping wizard on one screen. A list step returns here with its
 * choice in the query of the address; the page hands that to `gather` together with what it
 * already holds, and draws the result twice, as a path of links to the steps and as rows with
 * values.
 */
import { IonButton } from '@ionic/react';
import { chevronDown, chevronForward } from 'ionicons/icons';
import { useState } from 'react';
import { AppLink } from '~/core/screen/AppLink';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { motorbike } from './icons';
import { gather, type Key, parts, type ShoppingChoice } from './shoppingChoice';
import { market } from './slogans';
import './wizard.css';

/**
 * `key` ties a row to the part of the choice shown at its right; while that part is missing, only
 * the arrow stands there.
 */
const rows: { label: string; key: Key }[] = [
  { label: 'Hãng sản xuất', key: 'hangsx' },
  { label: 'Dòng xe, mẫu xe', key: 'dongxesx' },
  { label: 'Năm sản xuất', key: 'yearsx' },
  { label: 'Tên phụ tùng, phụ kiện', key: 'sparePartsTypeID' },
];

/** Where the steps of the wizard bring what was chosen in them. */
export function SelectShoppingInfoPage() {
  const { entry, name } = useVisit('/selectshoppinginfo');
  const { inDevelopment } = useDialogs();
  // `entry` records which visit has been taken in, so its query is gathered once and not again on
  // later renders.
  const [gathered, setGathered] = useState<{ entry: number; choice: ShoppingChoice }>({ entry: 0, choice: {} });
  let { choice } = gathered;
  // Sets state while rendering, which React allows as long as a condition ends it: afterwards
  // `gathered.entry` equals `entry` and the branch is skipped. `choice` is reassigned too, so the
  // current pass already works with the new value.
  if (gathered.entry !== entry) {
    // For `/selectshoppinginfo?hangsx=Toyota` the second piece is `hangsx=Toyota`; without a query
    // it is missing and the empty string takes its place.
    choice = gather(choice, name.split('?')[1] ?? '');
    setGathered({ entry, choice });
  }

  return (
    <Screen title={<LogoTitle lines={market} />} heading="Thông tin mua sắm" back="/homestart3d">
      <nav className="card wizard-path" aria-label="Đã chọn">
        <Icon icon={motorbike} color="primary" />
        <strong>Xe 2 bánh</strong>
        {parts.map(
          ({ key, step }) =>
            choice[key] && (
              <span key={key}>
                <Icon icon={chevronForward} className="muted" />
                <AppLink to={step} className="accent">
                  {choice[key]}
                </AppLink>
              </span>
            ),
        )}
      </nav>
      <div className="card wizard-rows">
        {rows.map(({ label, key }) => (
          <button key={key} type="button" className="plain row wraps" onClick={inDevelopment}>
            <strong className="grow">{label}</strong>
            <span className="muted">
              {choice[key]} <Icon icon={chevronDown} />
            </span>
          </button>
        ))}
      </div>
      <IonButton className="wizard-go-on" expand="block" onClick={inDevelopment}>
        Tiếp tục
      </IonButton>
    </Screen>
  );
}
