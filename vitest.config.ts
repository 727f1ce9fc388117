import { defineConfig } from 'vitest/config';

// Node's own `localStorage`, from version 25 on, would stand in the way of the one that tests have.
const withoutOwn = '--no-experimental-webstorage';

export default defineConfig({
  resolve: { tsconfigPaths: true },
  define: { __SANDBOX__: 'false' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts'],
    execArgv: process.allowedNodeEnvironmentFlags.has(withoutOwn) ? [withoutOwn] : [],
    // A busy machine takes its time to load them.
    testTimeout: 120_000,
  },
});
