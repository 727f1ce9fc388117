import { expect, test, vi } from 'vitest';
import { readPosition, recentPosition } from './position';

const device = vi.hoisted(() => ({ getCurrentPosition: vi.fn(), checkPermissions: vi.fn() }));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: device }));
const isIos = vi.hoisted(() => vi.fn(() => false));
vi.mock('./phone', () => ({ isIos }));

test('a list takes the position of the last minute; whoever asks for the present one gets that', async () => {
  vi.useFakeTimers();
  const isAt = (latitude: number) =>
    device.getCurrentPosition.mockResolvedValue({ coords: { latitude, longitude: 0 } });
  isAt(1);
  expect((await recentPosition()).lat).toBe(1);
  isAt(2);
  vi.advanceTimersByTime(59_000);
  expect((await recentPosition()).lat).toBe(1);
  expect((await readPosition()).lat).toBe(2);
  isAt(3);
  expect((await recentPosition()).lat).toBe(2);
  vi.advanceTimersByTime(61_000);
  expect((await recentPosition()).lat).toBe(3);
});

test('where the exact position takes too long, the rough one has to do; a refusal is one', async () => {
  const failing = async (code: string) => {
    device.getCurrentPosition.mockClear().mockRejectedValueOnce({ code });
    const { lat } = await readPosition().catch(() => ({ lat: undefined }));
    return [lat, ...device.getCurrentPosition.mock.calls.map(([{ enableHighAccuracy }]) => enableHighAccuracy)];
  };
  expect(await failing('OS-PLUG-GLOC-0010')).toEqual([3, true, false]);
  expect(await failing('OS-PLUG-GLOC-0003')).toEqual([undefined, true]);
});

test('where the position is switched off, a list doesn’t search for it', async () => {
  vi.advanceTimersByTime(61_000);
  device.getCurrentPosition.mockClear();
  device.checkPermissions.mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0007' });
  await expect(recentPosition()).rejects.toMatchObject({ code: 'OS-PLUG-GLOC-0007' });
  expect(device.getCurrentPosition).not.toHaveBeenCalled();
});

test('an iPhone looks for lists roughly, and for whoever needs the exact position only after that', async () => {
  isIos.mockReturnValue(true);
  const accuracies = device.getCurrentPosition.mockClear().mock.calls;
  let answer = (_: object) => {};
  device.getCurrentPosition.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const [list, help] = [recentPosition(), readPosition()];
  await vi.waitFor(() => expect(accuracies).toMatchObject([[{ enableHighAccuracy: false }]]));
  answer({ coords: { latitude: 4, longitude: 0 } });
  expect([(await list).lat, (await help).lat]).toEqual([4, 3]);
  expect(accuracies).toMatchObject([[{ enableHighAccuracy: false }], [{ enableHighAccuracy: true }]]);
});
