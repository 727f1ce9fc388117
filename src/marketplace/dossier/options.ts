import { get } from '~/core/backend/client';
import { type Id, rowsOf } from '~/core/backend/reply';

/** Who sells or repairs: 1 a person, 2 a company. */
export interface BusinessType {
  id: Id;
  busines_type_name: string;
}

export const COMPANY = 2;

export interface CountryOption {
  id: Id;
  country_name: string;
}

/** A city or province. */
export interface ProvinceOption {
  id: Id;
  title: string;
}

export const loadBusinessTypes = async () => rowsOf(await get<BusinessType[]>({ func: 'gcombobusiness' }));
export const loadCountries = async () => rowsOf(await get<CountryOption[]>({ func: 'gcombocountry' }));
export const loadProvinces = async () => rowsOf(await get<ProvinceOption[]>({ func: 'gComboProvince' }));
