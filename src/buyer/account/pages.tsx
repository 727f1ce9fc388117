import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { SettingsLayout } from '~/marketplace/profile/SettingsLayout';

export const SettingPage = () => <SettingsLayout back="/tab5" />;

/** What the sign-ins of all roles ask to agree to. */
export const PolicyPage = () => (
  <Screen title="Điều khoản sử dụng và Chính sách bảo mật" back={goBack}>
    <p className="card">Nội dung đang cập nhật</p>
  </Screen>
);
