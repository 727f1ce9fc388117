import { goBack } from '~/core/screen/navigation';
import { AddressFinder, type AddressFinderSettings } from '~/marketplace/places/AddressFinder';
import { profileOf } from './editors';

const finder: AddressFinderSettings = {
  route: '/editservicecompanyaddress',
  role: 'worker',
  func: 'uAddressCompanyRepairworker',
  empty: 'Vui lòng nhập địa chỉ của thợ sửa chữa!',
  profile: profileOf,
  back: goBack,
};

export const EditServiceCompanyAddressPage = () => <AddressFinder finder={finder} />;
