import { build, type Rollup } from 'vite';
import { expect, test, vi } from 'vitest';

test('of what the building machine holds, only the app’s own settings lie in the app', async () => {
  vi.stubEnv('VITE_BASEURL', 'https://market.example');
  vi.stubEnv('VITE_OF_ANOTHER_PROJECT', 'a secret');
  const { output } = (await build({
    configFile: false,
    logLevel: 'silent',
    define: { __SANDBOX__: 'false' },
    build: {
      write: false,
      rolldownOptions: { input: 'src/core/backend/settings.ts', preserveEntrySignatures: 'strict' },
    },
  })) as Rollup.RollupOutput;
  expect(output[0].code).toContain('https://market.example');
  expect(output[0].code).not.toContain('secret');
});
