import { expect, test } from 'vitest';
import { formOf } from './form';

test.each([10, 2_000_000])('a form with a text of %i letters says the same', async (length) => {
  const picture = 'A'.repeat(length);
  const { body, headers } = formOf({ name: 'Áo mưa "hai lớp"\r\nbền', none: null, left: undefined, count: 3, picture });
  const form = await new Response(body, { headers }).formData();
  expect(Object.fromEntries(form)).toEqual({ name: 'Áo mưa "hai lớp"\r\nbền', none: 'null', count: '3', picture });
});
