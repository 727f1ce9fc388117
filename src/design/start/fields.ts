/*
 * Defines the pick rows of the vehicle forms, in Vietnamese and in English. A label does more than
 * caption its row: `PickFields` stores the choice under it, and the extra options for one's own
 * vehicle are found by it. Labels must therefore differ within a set, and renaming one can mean
 * changing `more` too.
 */
import { makers, models, partKinds, serviceKinds, vehicleKinds, years } from '../vehicles';
import type { PickField } from './PickFields';

/** What tells one vehicle from others. */
export const vehicleFields: PickField[] = [
  {
    label: 'Loại phương tiện',
    prompt: 'Xe 2 bánh, ô tô, xe tải, tàu thuyền...',
    search: 'Tìm loại phương tiện',
    options: vehicleKinds,
  },
  { label: 'Hãng sản xuất', prompt: 'Hãng sản xuất...', search: 'Tìm hãng sản xuất...', options: makers },
  { label: 'Model', prompt: 'Model...', search: 'Tìm model...', options: models, ofMaker: true },
  {
    label: 'Năm sản xuất',
    prompt: 'Năm sản xuất...',
    search: 'Tìm năm sản xuất...',
    options: years,
    ofMaker: true,
  },
];

/**
 * Parts and services share one list, with the parts first.
 */
export const partField: PickField = {
  label: 'Loại phụ tùng - dịch vụ',
  prompt: 'Phụ tùng - dịch vụ...',
  search: 'Tìm phụ tùng - dịch vụ...',
  options: [...partKinds, ...serviceKinds],
};

/**
 * Makers, models and years come from the same lists as in `vehicleFields`; the kinds of vehicle
 * and the parts are written out here in English.
 */
export const englishFields: PickField[] = [
  {
    label: 'Your vehicles',
    prompt: 'Motorbike, car, truck, boat ...',
    search: 'Search vehicles...',
    options: ['Motorbike', 'Car', 'Truck', 'Boat', 'Tractor', 'Industrial machinery'],
  },
  { label: 'Manufacture', prompt: 'Manufacture...', search: 'Search manufacture......', options: makers },
  { label: 'Model', prompt: 'Model...', search: 'Search model...', options: models, ofMaker: true },
  { label: 'Year', prompt: 'Year...', search: 'Search year...', options: years, ofMaker: true },
  {
    label: 'Part, kits and services',
    prompt: 'Part, kits and services...',
    search: 'Search part, kits and services...',
    options: ['Engine oil', 'Auto glass', 'Tire', 'Car wiper'],
  },
];

/**
 * Keyed by the labels of `vehicleFields`; a key that matches none of them adds nothing.
 */
const more: Record<string, string> = { 'Hãng sản xuất': 'Toyota', Model: 'Toyota Vios' };

/** `vehicleFields` for a vehicle of one's own, which has more to choose from. */
export const ownVehicleFields = vehicleFields.map((field) => {
  // For 'Model' this is 'Toyota Vios', which goes to the end of a new array, so the options in
  // `vehicleFields` stay as they are. For 'Năm sản xuất' it is undefined and the same field object
  // is passed on.
  const last = more[field.label];
  return last ? { ...field, options: [...field.options, last] } : field;
});
