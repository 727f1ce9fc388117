import { beforeEach, expect, test, vi } from 'vitest';
import { readPosition, recentPosition } from './position';

const device = vi.hoisted(() => ({
  getCurrentPosition: vi.fn(),
  checkPermissions: vi.fn(),
  watchPosition: vi.fn(),
  clearWatch: vi.fn(),
}));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: device }));
const isIos = vi.hoisted(() => vi.fn(() => false));
vi.mock('./phone', () => ({ isIos }));

beforeEach(() => {
  device.checkPermissions.mockResolvedValue({ location: 'granted', coarseLocation: 'granted' });
});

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

test('a list asks nobody for more than the rough position that is allowed, nor to switch it on', async () => {
  vi.advanceTimersByTime(61_000);
  device.checkPermissions.mockResolvedValueOnce({ location: 'denied', coarseLocation: 'granted' });
  await recentPosition();
  expect(device.getCurrentPosition).toHaveBeenLastCalledWith(expect.objectContaining({ enableHighAccuracy: false }));
  vi.advanceTimersByTime(61_000);
  device.getCurrentPosition.mockClear();
  device.checkPermissions.mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0007' });
  await expect(recentPosition()).rejects.toMatchObject({ code: 'OS-PLUG-GLOC-0007' });
  expect(device.getCurrentPosition).not.toHaveBeenCalled();
});

test('an iPhone is watched until it is exact, or for three seconds, by all who ask meanwhile', async () => {
  isIos.mockReturnValue(true);
  let tell = (_found: object | null, _error?: object) => {};
  device.watchPosition.mockImplementation(async (_options, told) => {
    tell = told;
    return 'watch';
  });
  const found = (latitude: number, accuracy: number, age = 0) =>
    tell({ coords: { latitude, longitude: 0, accuracy }, timestamp: Date.now() - age });

  const both = [readPosition(), readPosition()];
  found(1, 5, 60_000);
  found(2, 1_500);
  found(3, 65);
  expect((await Promise.all(both)).map(({ lat }) => lat)).toEqual([3, 3]);
  expect(device.watchPosition).toHaveBeenCalledTimes(1);
  expect(device.clearWatch).toHaveBeenCalledWith({ id: 'watch' });

  // For a list, the first that it knows will do, also where nothing has moved or where it may only tell the area.
  for (const [accuracy, age] of [
    [1_500, 0],
    [5, 20_000],
    [5_000, 15 * 60_000],
  ] as const) {
    vi.advanceTimersByTime(61_000);
    const search = recentPosition();
    await Promise.resolve();
    found(accuracy, accuracy, age);
    vi.advanceTimersByTime(3_000);
    expect((await search).lat).toBe(accuracy);
  }
  // Help must find the place.
  const help = readPosition();
  found(7, 1_500);
  await vi.advanceTimersByTimeAsync(3_000);
  found(8, 20);
  expect((await help).lat).toBe(8);

  // That it doesn't know yet is no end, and where it was half an hour ago doesn't count.
  const driven = readPosition();
  tell(null, { code: 'OS-PLUG-GLOC-0002' });
  found(5, 5, 30 * 60_000);
  vi.advanceTimersByTime(9_000);
  found(6, 5);
  expect((await driven).lat).toBe(6);

  const refused = readPosition();
  tell(null, { code: 'OS-PLUG-GLOC-0003' });
  await expect(refused).rejects.toMatchObject({ code: 'OS-PLUG-GLOC-0003' });

  // The question whether it may tell stays open.
  const open = readPosition();
  vi.advanceTimersByTime(60_000);
  await expect(open).rejects.toMatchObject({ code: 'OS-PLUG-GLOC-0010' });
});
