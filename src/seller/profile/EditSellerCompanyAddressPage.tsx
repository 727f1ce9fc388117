import { AddressFinder, type AddressFinderSettings } from '~/marketplace/places/AddressFinder';

const finder: AddressFinderSettings = {
  route: '/editsellercompanyaddress',
  role: 'seller',
  func: 'uAddressCompanySeller',
  empty: 'Vui lòng nhập địa chỉ của shop!',
  profile: '/sellerinfo',
};

export const EditSellerCompanyAddressPage = () => <AddressFinder finder={finder} />;
