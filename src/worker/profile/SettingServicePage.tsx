import { SettingsLayout } from '~/marketplace/profile/SettingsLayout';

export const SettingServicePage = () => <SettingsLayout />;
