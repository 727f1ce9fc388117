import { Chart } from 'chart.js';
import { expect, test, vi } from 'vitest';

// Enough of a canvas for the library to lay a chart out.
const context = new Proxy({}, { get: (_, name) => (name === 'measureText' ? () => ({ width: 10 }) : () => undefined) });
const canvas = { width: 300, height: 200, getContext: () => context };

test('sales and reports start at 0 however large their values; bars stand on 0; a shipper sees the changes', async () => {
  vi.stubGlobal('document', {});
  vi.stubGlobal('getComputedStyle', () => ({ getPropertyValue: () => '' }));
  const { configOf } = await import('./chartDrawing');
  const { looks } = await import('./charts');
  vi.unstubAllGlobals();
  const lowest = (...data: number[]) =>
    Object.entries(looks).map(([name, look]) => {
      const config = configOf(look);
      config.data = { labels: ['1', '2'], datasets: [{ ...config.data.datasets[0], data }] };
      const chart = new Chart(canvas as unknown as HTMLCanvasElement, config);
      return [name, chart.scales.y?.min];
    });
  expect(Object.fromEntries(lowest(52, 60))).toEqual({ sales: 0, report: 0, bars: 0, shipper: 52 });
  // Nobody delivers less than nothing.
  expect(Object.fromEntries(lowest(0, 0))).toEqual({ sales: 0, report: 0, bars: 0, shipper: 0 });
});
