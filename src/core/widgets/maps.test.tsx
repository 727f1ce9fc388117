// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { loadMaps } from '../device/maps';
import { OwnPositionMap } from './maps';

vi.mock('../device/maps', () => ({ loadMaps: vi.fn() }));

/** Sees at once that there is room for a map. */
class Observer {
  observe: () => void;
  constructor(see: () => void) {
    this.observe = see;
  }
  disconnect() {}
}

test('a map comes once its script does, however late that is', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('ResizeObserver', Observer);
  for (const side of ['offsetWidth', 'offsetHeight'] as const)
    vi.spyOn(HTMLElement.prototype, side, 'get').mockReturnValue(100);
  const open = vi.fn(() => ({ recentre() {}, setMarkers() {}, setRoute() {}, remove() {} }));
  const script = vi.mocked(loadMaps).mockRejectedValue(new Error('cut'));

  const root = createRoot(document.createElement('div'));
  await act(async () => root.render(<OwnPositionMap locat={{ lat: 16, lng: 107 }} />));
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  script.mockResolvedValue({ open, findRoute: vi.fn(), suggestPlaces: vi.fn() });
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(open).toHaveBeenCalledTimes(1);
});
