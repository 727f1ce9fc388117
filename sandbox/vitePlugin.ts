import type { Plugin } from 'vite';
import { whoCanSignIn } from './seed/people';
import { Sandbox } from './server';

/** Puts the sandbox beside the app, in the development server as in the one that serves a built app. */
export function sandboxPlugin(sandbox = new Sandbox()): Plugin {
  return {
    name: 'sandbox',
    configureServer(server) {
      server.middlewares.use(sandbox.handle);
      if (server.httpServer) sandbox.listen(server.httpServer);
      const print = server.printUrls;
      server.printUrls = () => {
        print();
        server.config.logger.info(whoCanSignIn(sandbox.market));
      };
    },
    configurePreviewServer(server) {
      server.middlewares.use(sandbox.handle);
      sandbox.listen(server.httpServer);
    },
  };
}
