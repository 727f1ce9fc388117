import { expect, test } from 'vitest';
import { gather } from './shoppingChoice';

const before = { hangsx: 'Honda', yearsx: '2015' };

test.each([
  ['hangsx=Yamaha', { hangsx: 'Yamaha', yearsx: '2015' }],
  ['hangsx=&mauxesx=Air%20Blade%20125', { ...before, mauxesx: 'Air Blade 125' }],
  ['hangsx=KTM&hangsx=SYM', { hangsx: 'KTM', yearsx: '2015' }],
  ['hangsx=', {}],
  ['from=home', {}],
  ['', {}],
])('a choice of Honda and 2015 goes on with "%s"', (query, after) => {
  expect(gather(before, query)).toEqual(after);
});
