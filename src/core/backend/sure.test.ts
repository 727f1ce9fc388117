import { expect, test } from 'vitest';
import { RequestFailed } from './http';
import { Refused } from './reply';
import { sure, sureGone } from './sure';

const says = (answer: unknown) => async () => {
  if (answer instanceof Error) throw answer;
  return answer;
};
const refusal = new Refused({ status: 0 });
const silence = new RequestFailed(undefined, 'No answer');

test.each([
  ['its answer', 'made', false, 'made'],
  ['a refusal, whatever there was before', refusal, 'there', refusal],
  ['what is found without an answer', silence, 'found', 'found'],
  ['no answer, where nothing is found', silence, false, silence],
  ['no answer, where nobody can look', silence, new Error('cut'), silence],
])('a change comes to %s', async (_, answer, found, result) =>
  expect(await sure(says(answer), says(found)).catch((error) => error)).toBe(result),
);

test('what nobody has answered is looked for before it is asked for again', async () => {
  let stored = 0;
  const buy = (answer: unknown) =>
    sure<unknown>(
      () => {
        stored++;
        return says(answer)();
      },
      async () => stored > 0 && 'found',
      'buy',
    );
  await expect(sure(says(silence), says(new Error('cut')), 'buy')).rejects.toBe(silence);
  expect(await buy('bought')).toBe('bought');
  await expect(sure(says(silence), says(new Error('cut')), 'buy')).rejects.toBe(silence);
  expect([await buy('bought'), stored]).toEqual(['found', 1]);
  expect([await buy('bought'), stored]).toEqual(['bought', 2]);
  // What was on its way all the time may arrive between the look and the second try, which is refused then.
  await expect(sure(says(silence), says(false), 'buy')).rejects.toBe(silence);
  const looks = [false, 'found'];
  expect(await sure<unknown>(says(refusal), async () => looks.shift(), 'buy')).toBe('found');
  await expect(sure(says(refusal), says('there'), 'buy')).rejects.toBe(refusal);
});

test('what is gone counts as deleted, though the backend says that it never was', async () => {
  await sureGone(says(refusal), async () => true);
  await expect(sureGone(says(refusal), async () => false)).rejects.toBe(refusal);
});
