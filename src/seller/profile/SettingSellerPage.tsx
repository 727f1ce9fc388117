import { SettingsLayout } from '~/marketplace/profile/SettingsLayout';

export const SettingSellerPage = () => <SettingsLayout back="/sellerinfo" />;
