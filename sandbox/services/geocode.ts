import type { Position } from '../../src/core/device/position';
import type { Fields } from '../protocol';
import { plain, streetIn, streets } from '../tables/streets';

const inTown = (text: string) => `${text}, Huế, Việt Nam`;

const result = (text: string, { lat, lng }: Position) => ({
  formatted_address: inTown(text),
  geometry: { location: { lat, lng } },
});

/** Answers a position with its addresses, from the most exact to the plainest; a text with the street that it names. */
export function geocode({ latlng, address }: Fields): object {
  if (latlng !== undefined) {
    const [lat = 0, lng = 0] = latlng.split(',').map(Number);
    const away = ([, y, x]: (typeof streets)[number]) => Math.hypot(y - lat, x - lng);
    const [street] = [...streets].sort((one, other) => away(one) - away(other))[0] ?? [''];
    const number = 1 + (Math.round((lat + lng) * 1e4) % 200);
    const at = { lat, lng };
    return {
      status: 'OK',
      results: [result(`FH7R+${number}`, at), result(`${number} ${street}`, at), result(street, at)],
    };
  }
  const found = streetIn(address);
  if (!found) return { status: 'ZERO_RESULTS', results: [] };
  const [street, lat, lng] = found;
  return { status: 'OK', results: [result(withNumber(address ?? '', street), { lat, lng })] };
}

const houseNumber = /^\s*(\d+\w*(?:\/\d+)?)\s+/;

/** A street with the number that was typed before its name. */
function withNumber(typed: string, street: string): string {
  const number = houseNumber.exec(typed)?.[1];
  return number ? `${number} ${street}` : street;
}

/** The streets with a word that begins like what is typed. */
export function suggestPlaces(typed: string): string[] {
  const begun = plain(typed.replace(houseNumber, ''));
  if (!begun) return [];
  return streets
    .filter(([street]) => ` ${plain(street)}`.includes(` ${begun}`))
    .slice(0, 5)
    .map(([street]) => inTown(withNumber(typed, street)));
}
