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

  const again = loadMapsService();
  expect(asked[1]?.src).toBe('https://maps.example/js?key=a+key&v=3.exp&libraries=geometry%2Cdrawing%2Cplaces');
  asked[1]?.onload();
  expect(await again).toBe(await loadMapsService());
  expect(asked).toHaveLength(2);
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
  asked[0]?.onload();
  const maps = await loading;
  expect(await maps.suggestPlaces('Lê')).toEqual(['Lê Lợi, Huế']);
  expect(await maps.suggestPlaces('x')).toEqual([]);
});
