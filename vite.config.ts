import type { IncomingMessage } from 'node:http';
import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import { compileFirstScriptEarly, gatherShared } from './scripts/arrangeScripts.mjs';
import { splitUiKit } from './scripts/splitUiKit.mjs';

// Where the sandbox answers. The app's own files, and what of the sandbox runs in the app, needn't wait for it.
const isForSandbox = ({ url = '' }: IncomingMessage) =>
  /^\/(API_v1|VnPay|upload|quanlythongtin|mobile|sandbox\/(?!device\/))/.test(url);

/** Plays the backend and every outside service beside the app, in the development server. */
const sandbox: Plugin = {
  name: 'sandbox',
  configureServer(server) {
    // Asked for anew at each request, so a change to the sandbox counts from the next one on.
    const load = () => server.ssrLoadModule('/sandbox/dev.ts') as Promise<typeof import('./sandbox/dev')>;
    server.middlewares.use((request, response, next) => {
      if (!isForSandbox(request)) return next();
      load().then(({ sandbox }) => sandbox.handle(request, response, next), next);
    });
    server.httpServer?.on('upgrade', async (request, socket, head) => {
      if (isForSandbox(request)) (await load()).sandbox.upgrade(request, socket, head);
    });
    const print = server.printUrls;
    server.printUrls = () => {
      print();
      void load().then(({ welcome }) => server.config.logger.info(welcome()));
    };
  },
};

// Neither the UI kit nor its icons say that they are free of side effects; without this every component ships.
const uiKit = /node_modules\/(@ionic\/(core|react)|ionicons|@stencil)\//;

export default defineConfig(({ mode }) => {
  const release = mode === 'production';
  return {
    plugins: [react(), splitUiKit(), gatherShared(), compileFirstScriptEarly(), ...(release ? [] : [sandbox])],
    resolve: { tsconfigPaths: true },
    define: { __SANDBOX__: JSON.stringify(!release) },
    server: { port: Number(process.env.PORT || 5173), strictPort: Boolean(process.env.PORT) },
    build: {
      // The oldest phones that the README names.
      target: ['safari16', 'chrome105'],
      license: { fileName: 'licenses.md' },
      chunkSizeWarningLimit: 800,
      outDir: release ? 'dist' : 'dist-sandbox',
      rolldownOptions: {
        // The start screen is one of the routes and comes with the first script all the same.
        checks: { ineffectiveDynamicImport: false },
        treeshake: { moduleSideEffects: (id) => !uiKit.test(id) || id.endsWith('.css') },
      },
    },
  };
});
