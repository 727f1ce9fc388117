import { IonButton } from '@ionic/react';
import {
  businessOutline,
  callOutline,
  cardOutline,
  documentTextOutline,
  earthOutline,
  homeOutline,
  idCardOutline,
  keypadOutline,
  locationOutline,
  mapOutline,
  navigateOutline,
  personOutline,
  pricetagOutline,
  storefrontOutline,
  walletOutline,
} from 'ionicons/icons';
import { useState } from 'react';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Field } from '~/core/widgets/Field';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { PickListField } from '~/core/widgets/PickListField';
import { SelectField } from '~/core/widgets/SelectField';
import { districts, provinces, wards } from '~/marketplace/places/fixedPlaces';
import { Line } from './RegisterLine';

const businesses = [
  { value: 'personBusiness', text: 'Cá nhân' },
  { value: 'companyBusiness', text: 'Công ty' },
];
const countries = [
  { value: 'vietnam', text: 'Việt Nam' },
  { value: 'anh', text: 'Anh' },
];

const ATTACH = 'Đính kèm tài liệu';

/** How the registration of a shop looks. Nothing that is entered here goes anywhere. */
export function RegisterSellerEngPage() {
  const [business, setBusiness] = useState('');
  const [country, setCountry] = useState('');
  const [province, setProvince] = useState('');
  const [district, setDistrict] = useState('');
  const [ward, setWard] = useState('');
  return (
    <Screen title={<LogoTitle />} back="/loginsellereng">
      <section className="card register">
        <h1>Đăng ký bán hàng</h1>
        <Line icon={businessOutline}>
          <SelectField placeholder="Loại hình kinh doanh" options={businesses} value={business} onPick={setBusiness} />
        </Line>
        <Line icon={earthOutline}>
          <SelectField placeholder="Chọn quốc gia" options={countries} value={country} onPick={setCountry} />
        </Line>
        <Text icon={callOutline} label="Số điện thoại" prefix="+84" button="Gửi mã xác nhận" />
        <Text icon={keypadOutline} label="Mã xác nhận" />
        <Text icon={storefrontOutline} label="Tên gian hàng" />
        <Text icon={personOutline} label="Họ tên chủ gian hàng" />
        <Text icon={idCardOutline} label="Số CMND / hộ chiếu" button={ATTACH} />
        <Text icon={businessOutline} label="Tên công ty" />
        <Text icon={homeOutline} label="Địa chỉ kinh doanh" />
        <Line icon={mapOutline}>
          <PickListField
            title="Chọn tỉnh / thành phố"
            placeholder="Tỉnh thành"
            search="Tìm kiếm tỉnh / thành phố"
            options={provinces}
            value={province}
            onPick={setProvince}
            capitals
          />
        </Line>
        <Line icon={navigateOutline}>
          <PickListField
            title="Chọn quận huyện"
            placeholder="Quận huyện"
            search="Tìm kiếm quận / huyện"
            options={districts}
            value={district}
            onPick={setDistrict}
          />
        </Line>
        <Line icon={locationOutline}>
          <PickListField
            title="Chọn phường xã"
            placeholder="Phường xã"
            search="Tìm phường / xã"
            options={wards}
            value={ward}
            onPick={setWard}
          />
        </Line>
        <Text icon={documentTextOutline} label="Giấy phép kinh doanh" button={ATTACH} />
        <Text icon={pricetagOutline} label="Mã số thuế" />
        <Text icon={walletOutline} label="Tên ngân hàng" />
        <Text icon={cardOutline} label="Tài khoản ngân hàng" />
        <p>
          Bằng việc đăng ký, bạn đã đồng ý với Velmora về <br />
          <span className="accent">Điều khoản dịch vụ & Chính sách bảo mật</span>
        </p>
        <IonButton expand="block" onClick={() => open('/homesellereng')}>
          Đăng ký
        </IonButton>
      </section>
    </Screen>
  );
}

interface TextProps {
  icon: string;
  label: string;
  prefix?: string;
  /** Names what can't be done yet. */
  button?: string;
}

function Text({ icon, label, prefix, button }: TextProps) {
  const [text, setText] = useState('');
  const dialogs = useDialogs();
  return (
    <Line icon={icon}>
      <Field label={label} placeholder={label} type={prefix ? 'tel' : 'text'} value={text} onType={setText}>
        {prefix && <span slot="start">{prefix}</span>}
      </Field>
      {button && (
        <IonButton fill="outline" size="small" onClick={() => void dialogs.inDevelopment()}>
          {button}
        </IonButton>
      )}
    </Line>
  );
}
