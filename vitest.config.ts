import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: { tsconfigPaths: true },
  define: { __SANDBOX__: 'false' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts'],
    // A busy machine takes its time to load them.
    testTimeout: 120_000,
  },
});
