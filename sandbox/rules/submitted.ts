import type { Market } from '../market';
import { type Fields, type Handler, listOf, refused } from '../protocol';
import { fitsOf } from './fits';
import { keepFile } from './uploads';

/** What the forms of products and services say in the same words. */

/** The ids in a field, however a form writes them: 5, [5,6] or 5,6. */
export const idsIn = (text = ''): number[] => (text.match(/\d+/g) ?? []).map(Number);

/** Refuses a discount above 100 %: buyers would be paid. */
export const withPercentage =
  (percentageIn: (sent: Fields) => string | undefined) =>
  (save: Handler): Handler =>
  (sent, market) =>
    Number(percentageIn(sent)) > 100 ? refused('Giảm giá không được quá 100%!') : save(sent, market);

/** The vehicles; nothing when one of them was never offered. */
export function fitsIn(market: Market, sent: Fields): number[] | undefined {
  const { selectVehicleTypeId, selectManufacturerId, selectModelId, selectYearSXId } = sent;
  const levels = [selectVehicleTypeId, selectManufacturerId, selectModelId, selectYearSXId].map(idsIn);
  return levels[0]?.length ? fitsOf(market, levels) : undefined;
}

/** The keywords between the commas. */
export const hashtagsIn = ({ hashtag = '' }: Fields): string[] =>
  hashtag
    .split(',')
    .map((word) => word.trim())
    .filter(Boolean);

/** Pictures and videos, which are kept; nothing when one of them is neither. A form without videos sends bare pictures. */
export function filesIn(market: Market, json: string | undefined) {
  const files = listOf<{ type: 0 | 1; name: string } | string>(json)
    .map((file) => (typeof file === 'string' ? { type: 0 as const, name: file } : file))
    .map(({ type, name }) => ({
      id: market.nextId(),
      file_name: keepFile(market, name, type ? 'video' : 'image') ?? '',
      is_video: type,
    }));
  return files.every(({ file_name }) => file_name) ? files : undefined;
}
