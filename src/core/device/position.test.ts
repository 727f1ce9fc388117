import { expect, test, vi } from 'vitest';
import { readPosition, recentPosition } from './position';

const device = vi.hoisted(() => ({ getCurrentPosition: vi.fn() }));
vi.mock('@capacitor/geolocation', () => ({ Geolocation: device }));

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
