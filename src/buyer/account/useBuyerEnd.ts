import { useAccountEnd } from '~/marketplace/profile/useAccountEnd';
import { loadProfile } from './api';

const HOME = '/vehicleservice';

export const useBuyerEnd = () =>
  useAccountEnd({
    role: 'buyer',
    func: 'uAccountUser',
    idField: 'nguoilienhe',
    load: loadProfile,
    signedOut: HOME,
    deleted: HOME,
  });
