import { build, type Rollup } from 'vite';
import { expect, test, vi } from 'vitest';

const RELEASED = 'https://market.example';

async function built(withSandbox: boolean): Promise<string> {
  vi.stubEnv('VITE_BASEURL', RELEASED);
  vi.stubEnv('VITE_OF_ANOTHER_PROJECT', 'a secret');
  const { output } = (await build({
    configFile: false,
    logLevel: 'silent',
    define: { __SANDBOX__: JSON.stringify(withSandbox) },
    build: {
      write: false,
      rolldownOptions: { input: 'src/core/backend/settings.ts', preserveEntrySignatures: 'strict' },
    },
  })) as Rollup.RollupOutput;
  return output[0].code;
}

test('of what the building machine holds, only the app’s own settings lie in the app', async () => {
  const code = await built(false);
  expect(code).toContain(RELEASED);
  expect(code).not.toContain('secret');
});

test('what is tried or tested with the sandbox never meets the backend of a release', async () => {
  vi.stubGlobal('window', { location: { origin: 'http://localhost:5173' } });
  const settings = await import(`data:text/javascript,${encodeURIComponent(await built(true))}`);
  expect(settings.BASEURL).toBe('http://localhost:5173');
});
