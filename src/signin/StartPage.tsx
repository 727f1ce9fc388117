import { IonContent } from '@ionic/react';
import {
  bicycleOutline,
  carSportOutline,
  chevronDown,
  chevronForward,
  constructOutline,
  language,
  storefrontOutline,
} from 'ionicons/icons';
import { stored } from '~/core/device/storage';
import { open } from '~/core/screen/navigation';
import { Page } from '~/core/screen/Page';
import { signedInId } from '~/core/screen/session';
import { Icon } from '~/core/widgets/Icon';
import { appLogoImage } from '~/core/widgets/pictures';
import { openRepairworkerHome } from '~/marketplace/profile/workerHome';
import './signin.css';

interface Tile {
  icon: string;
  title: string;
  text: string;
  tap?: () => void;
}

const vietnamese: Tile[] = [
  {
    icon: carSportOutline,
    title: 'Người mua',
    text: 'Mua phụ tùng, linh kiện các loại xe và đặt dịch vụ sửa xe, bảo dưỡng tận nơi.',
    // A choice of no vehicle ("[]") is a choice too.
    tap: () => open(stored('service_nguoilienhe') ? '/vehicleservice' : '/selectvehicletype1'),
  },
  {
    icon: storefrontOutline,
    title: 'Người bán',
    text: 'Bán phụ tùng, linh kiện.',
    tap: () => open(signedInId('seller') ? '/homeseller' : '/loginseller'),
  },
  {
    icon: constructOutline,
    title: 'Thợ bảo dưỡng, sửa chữa',
    text: 'Bảo dưỡng, sửa xe, thay phụ tùng tận nơi.',
    tap: openRepairworkerHome,
  },
  {
    icon: bicycleOutline,
    title: 'Người giao hàng',
    text: 'Giao hàng cho khách hàng.',
    tap: () =>
      signedInId('shipper') ? open('/shipperhome', { linknavigate: 'selectrolestart5vi' }) : open('/shipperregister'),
  },
];

// Only its language choice works.
const english: Tile[] = [
  { icon: carSportOutline, title: 'Buyer', text: 'Buy vehicles parts, kits and book maintenance services.' },
  { icon: storefrontOutline, title: 'Seller', text: 'Sell vehicles parts, kits.' },
  {
    icon: constructOutline,
    title: 'Mechanic ',
    text: "Provide repair, maintenance, parts replacement services at buyer's place.",
  },
  { icon: bicycleOutline, title: 'Shipper', text: 'Ship orders to buyer.' },
];

export const SelectRoleStart5ViPage = () => <StartPage chosen="vn" tiles={vietnamese} />;
export const SelectRoleStart5EngPage = () => <StartPage chosen="en" tiles={english} />;

function StartPage({ chosen, tiles }: { chosen: 'vn' | 'en'; tiles: Tile[] }) {
  return (
    <Page className="start">
      <IonContent>
        <div className="start-language">
          {/* Its value is the screen's own language, so a kept screen never shows the choice that led away from it. */}
          <select
            aria-label="Chọn ngôn ngữ"
            value={chosen}
            onChange={({ target }) => open(target.value === 'vn' ? '/selectrolestart5vi' : '/selectrolestart5eng')}
          >
            <option value="vn">Tiếng Việt</option>
            <option value="en">English</option>
          </select>
          <Icon icon={chevronDown} />
          <Icon icon={language} />
        </div>
        <header className="start-head">
          <h1>
            <img src={appLogoImage} alt="Drivana" width="224" height="44" />
          </h1>
          <p className="muted">Phụ tùng chính hãng – Sửa chữa tận nơi</p>
        </header>
        {tiles.map(({ icon, title, text, tap }) => (
          <button key={title} type="button" className="plain card row start-tile" onClick={tap}>
            <span className="start-icon">
              <Icon icon={icon} />
            </span>
            <span className="grow">
              <strong>{title}</strong>
              <span className="muted">{text}</span>
            </span>
            <Icon icon={chevronForward} className="muted" />
          </button>
        ))}
      </IonContent>
    </Page>
  );
}
