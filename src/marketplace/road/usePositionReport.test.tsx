// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { usePositionReport } from './usePositionReport';

const device = vi.hoisted(() => ({ readPosition: vi.fn() }));
vi.mock('~/core/device/position', async (original) => ({ ...(await original<object>()), ...device }));

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
const at = { lat: 16.46, lng: 107.59 };

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  device.readPosition.mockReset().mockResolvedValue(at);
});
afterEach(() => void vi.useRealTimers());

let routes = 0;

/** A screen that reports, which can be left and entered again. */
function screen(settings: Partial<Parameters<typeof usePositionReport>[0]>) {
  const route = `/road${++routes}`;
  const post = vi.fn().mockResolvedValue({});
  const root = createRoot(document.createElement('div'));
  let entry = 0;
  const Probe = () => {
    usePositionReport({ route, entry, apply: () => {}, post, ...settings });
    return null;
  };
  const enter = async () => {
    window.history.replaceState(null, '', route);
    entry++;
    await act(async () => root.render(<Probe key={entry} />));
  };
  const leave = () => window.history.replaceState(null, '', '/elsewhere');
  const pass = (seconds: number) => act(async () => void (await vi.advanceTimersByTimeAsync(seconds * 1000)));
  return { post, enter, leave, pass };
}

const courierHome = { first: 0, waits: true, reportsLeaving: true };
const workerHome = { first: 0, waits: true };

test.each([
  ['a courier’s home', courierHome, { away: 1, back: 1 }],
  ['a courier’s step', { reportsLeaving: true }, { away: 1, back: 0 }],
  ['a worker’s home', workerHome, { away: 0, back: 1 }],
  ['a worker’s step', {}, { away: 0, back: 0 }],
])('%s has one chain of reports, however often it is left and entered', async (_, settings, expected) => {
  const { post, enter, leave, pass } = screen(settings);
  const reports = async (during: () => Promise<void>) => {
    post.mockClear();
    await during();
    return post.mock.calls.length;
  };
  await enter();
  await pass(23);
  leave();
  expect(await reports(() => pass(60))).toBe(expected.away);
  expect(await reports(enter)).toBe(expected.back);
  await pass(4);
  leave();
  await pass(2);
  await enter();
  expect(await reports(() => pass(19))).toBe(1);
  expect(await reports(() => pass(20))).toBe(2);
});

test.each([
  ['a home', courierHome, 1],
  ['a step', {}, 4],
])(
  'a report that fails is the last one of %s, a refused position of any; a tunnel ends none',
  async (_, settings, reports) => {
    const { post, enter, pass } = screen(settings);
    post.mockRejectedValue(new Error('cut'));
    await enter();
    await pass(45);
    expect(post).toHaveBeenCalledTimes(reports);

    post.mockReset().mockResolvedValue({});
    await enter();
    await pass(15);
    device.readPosition.mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0010' });
    await pass(10);
    post.mockClear();
    await pass(10);
    expect(post).toHaveBeenCalledTimes(1);
    device.readPosition.mockRejectedValueOnce(new Error('refused'));
    await pass(10);
    post.mockClear();
    await pass(60);
    expect(post).not.toHaveBeenCalled();
  },
);
