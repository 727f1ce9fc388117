import type { Market } from '../market';
import { type Fields, listOf } from '../protocol';
import { fitsOf } from './fits';
import { keepFile } from './uploads';

/** What the forms of products and services say in the same words. */

/** The vehicles; nothing when one of them was never offered. */
export function fitsIn(market: Market, sent: Fields): number[] | undefined {
  const below = [sent.selectManufacturerId, sent.selectModelId, sent.selectYearSXId];
  return fitsOf(market, [[Number(sent.selectVehicleTypeId)], ...below.map((ids) => listOf(ids).map(Number))]);
}

/** The keywords between the commas. */
export const hashtagsIn = ({ hashtag = '' }: Fields): string[] =>
  hashtag
    .split(',')
    .map((word) => word.trim())
    .filter(Boolean);

/** Pictures and videos, which are kept; nothing when one of them is neither. */
export function filesIn(market: Market, json: string | undefined) {
  const files = listOf<{ type: 0 | 1; name: string }>(json).map(({ type, name }) => ({
    id: market.nextId(),
    file_name: keepFile(market, name, type ? 'video' : 'image') ?? '',
    is_video: type,
  }));
  return files.every(({ file_name }) => file_name) ? files : undefined;
}
