import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { sandboxPlugin } from './sandbox/vitePlugin';

// Neither the UI kit nor its icons say that they are free of side effects; without this every component ships.
const uiKit = /node_modules\/(@ionic\/(core|react)|ionicons|@stencil)\//;

export default defineConfig(({ mode }) => {
  const sandbox = mode !== 'production';
  return {
    plugins: [react(), ...(sandbox ? [sandboxPlugin()] : [])],
    resolve: { tsconfigPaths: true },
    define: { __SANDBOX__: JSON.stringify(sandbox) },
    server: { port: Number(process.env.PORT ?? 5173), strictPort: Boolean(process.env.PORT) },
    build: {
      outDir: sandbox ? 'dist-sandbox' : 'dist',
      rolldownOptions: {
        treeshake: { moduleSideEffects: (id) => !uiKit.test(id) || id.endsWith('.css') },
      },
    },
  };
});
