import type { BusinessType } from '../../src/marketplace/dossier/options';

/** What people and shops tell of themselves beside their name, phone and address. Empty for what wasn't told. */
export interface Told {
  email: string;
  /** As text, in the words of the role's own screens. */
  gender: string;
  birthday: string;
}

export const nothingTold = (): Told => ({ email: '', gender: '', birthday: '' });

/** What shops and repair workers tell of their business. */
export interface Business extends Told {
  /** 1 a person, 2 a company. */
  kind: 1 | 2;
  company: string;
  taxCode: string;
  representative: string;
  login: string;
  hours: string;
  /** 0 online, 1 offline. */
  offline: 0 | 1;
}

export const newBusiness = (kind: 1 | 2 = 1): Business => ({
  ...nothingTold(),
  kind,
  company: '',
  taxCode: '',
  representative: '',
  login: '',
  hours: '',
  offline: 0,
});

/** Who may open a business. */
export const businessTypes: BusinessType[] = [
  { id: '1', busines_type_name: 'Cá nhân' },
  { id: '2', busines_type_name: 'Công ty' },
];
