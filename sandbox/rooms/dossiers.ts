import { done, type Room } from '../protocol';
import { countries, provinces } from '../tables/places';
import { businessTypes } from '../tables/profiles';

/** What people hand in before they may sell, deliver or repair. */
export const dossiers: Room = {
  get: {
    gcombobusiness: () => done(businessTypes),
    gcombocountry: () => done(countries),
    gComboProvince: () => done(provinces),
  },
};
