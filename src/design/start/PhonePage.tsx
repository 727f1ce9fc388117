/*
 * Builds the phone entry screens: a frame with logo title, heading and a footer form whose way on
 * opens `/otpentercode`, and a longer sales page set inside that frame. `goOn` and `onCountry`
 * pass through the frame unchanged to `PhoneForm`, so leaving them out gives the arrow button and
 * the plain dial code there. The sales page uses the name of its ground for the picture and for
 * the class of the screen, so the two change together.
 */
import { flashOutline, giftOutline, pricetagsOutline, sparklesOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Ground, type GroundName } from './Ground';
import { PhoneForm } from './PhoneForm';
import { market } from './slogans';
import './phone.css';

interface FrameProps {
  /**
   * Lines for the logo title; `market` when left out, as in `OtpStartPage`.
   */
  slogans?: string[];
  className: string;
  goOn?: string;
  onCountry?: () => void;
  children: ReactNode;
}

/** What the market is, and below it the number with which one enters. */
export const PhoneFrame = ({ slogans = market, className, goOn, onCountry, children }: FrameProps) => (
  <Screen
    title={<LogoTitle lines={slogans} />}
    heading="Đăng nhập"
    className={className}
    footer={<PhoneForm goOn={goOn} onCountry={onCountry} onGoOn={() => open('/otpentercode')} />}
  >
    {children}
  </Screen>
);

/**
 * Serves both layouts of `PitchPage`: beside a picture each text gets its icon, on bands the icon
 * is left out. `text` is also the React key, so no two may be the same.
 */
const features = [
  { text: 'Sản phẩm mới', icon: sparklesOutline },
  { text: 'Nhiều khuyến mãi', icon: pricetagsOutline },
  { text: 'Flash sale', icon: flashOutline },
  { text: 'Nhiều tặng phẩm', icon: giftOutline },
];

export interface Pitch {
  /**
   * Goes into the class as well: `blue` gives `start-clear on-blue`.
   */
  ground: GroundName;
  /** Beside what the market offers, which otherwise stands on bands. */
  picture?: string;
  /** As it is written there. */
  register?: string;
}

/** What there is to gain, told at length. */
export const PitchPage = ({ ground, picture, register = 'Hãy đăng ký' }: Pitch) => (
  <PhoneFrame className={`start-clear on-${ground}`} goOn="Tiếp tục">
    <Ground name={ground} />
    <div className={picture ? 'row features' : 'feature-bands'}>
      <ul>
        {features.map(({ text, icon }) => (
          <li key={text}>
            {picture && <Icon icon={icon} color="primary" />}
            {text}
          </li>
        ))}
      </ul>
      {picture && <img src={picture} alt="" />}
    </div>
    <div className="pitch">
      <p>
        Velmora là sàn thương mại điện tử thế hệ mới nơi CÁC CỬA HÀNG CUNG CẤP PHỤ TÙNG chính hãng có thể gặp gỡ hàng
        triệu KHÁCH HÀNG MUA PHỤ TÙNG. {register} để trở thành các người bán và người mua phụ tùng chính hãng trên sàn
        thương mại của chúng tôi Velmora.
      </p>
      <p>
        Xe máy hỏng, ô tô gặp trục trặc hay bạn cần dịch vụ cho chiếc xe của mình – ĐỪNG MẤT THỜI GIAN tìm nơi sửa chữa
        - hãy đăng ký ngay, chúng tôi sẽ MANG DỊCH VỤ ĐẾN TẬN NƠI bạn cần.
      </p>
      <p>“NHANH VÀ LUÔN” – Dịch vụ hoàn toàn mới, mọi lúc mọi nơi.</p>
    </div>
  </PhoneFrame>
);
