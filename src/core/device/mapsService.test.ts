import { beforeEach, expect, test, vi } from 'vitest';

const settings = vi.hoisted(() => ({ MAPSURL: 'https://maps.example/js', MAPSKEY: 'a key' }));
vi.mock('../backend/settings', () => ({
  ...settings,
  needed(name: string, value: string) {
    if (!value) throw new Error(name);
    return value;
  },
}));

interface Script {
  src: string;
  onload(): void;
  onerror(): void;
}

const asked: Script[] = [];

/** Once maps can be drawn, the script calls the function that its address names. */
function ready(script: Script | undefined) {
  const name = new URL(script?.src ?? '').searchParams.get('callback');
  Reflect.get(globalThis, String(name))();
}

beforeEach(() => {
  vi.resetModules();
  asked.length = 0;
  vi.stubGlobal('google', { maps: {} });
  vi.stubGlobal('document', {
    createElement: () => ({ remove() {} }),
    head: { append: (script: Script) => asked.push(script) },
  });
});

test('maps that open together share one script; after a failure the next map asks again', async () => {
  const { loadMapsService } = await import('./mapsService');
  const together = [loadMapsService(), loadMapsService()];
  expect(asked).toHaveLength(1);
  asked[0]?.onerror();
  for (const map of together) await expect(map).rejects.toThrow('did not load');

  Reflect.deleteProperty(globalThis, 'google');
  const other = loadMapsService();
  asked[1]?.onload();
  await expect(other).rejects.toThrow('did not load');

  vi.stubGlobal('google', { maps: {} });
  const again = loadMapsService();
  asked[2]?.onload();
  expect(asked[2]?.src).toContain('https://maps.example/js?key=a+key&v=3.exp&libraries=geometry%2Cplaces&');
  ready(asked[2]);
  expect(await again).toBe(await loadMapsService());
  expect(asked).toHaveLength(3);
});

test('a text for which the service suggests nothing has no places', async () => {
  class AutocompleteService {
    getPlacePredictions({ input }: { input: string }, take: (found: object[] | null, status: string) => void) {
      if (input === 'Lê') take([{ description: 'Lê Lợi, Huế', place_id: '1' }], 'OK');
      else take(null, 'ZERO_RESULTS');
    }
  }
  vi.stubGlobal('google', { maps: { places: { AutocompleteService } } });
  const { loadMapsService } = await import('./mapsService');
  const loading = loadMapsService();
  ready(asked[0]);
  const maps = await loading;
  expect(await maps.suggestPlaces('Lê')).toEqual(['Lê Lợi, Huế']);
  expect(await maps.suggestPlaces('x')).toEqual([]);
});
