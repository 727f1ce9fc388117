import { build } from 'vite';

const MANY = 8; // screens

/**
 * Left alone, the bundler makes a file of every few lines that the same screens share: some screens would need fifty of
 * them, and each costs a request. What many screens share becomes one file, which comes right after the start.
 * @returns {import('vite').Plugin}
 */
export const gatherShared = () => ({
  name: 'gather-shared',
  apply: 'build',
  async config(config, { mode }) {
    if (config.build?.write === false) return undefined;
    // What the first script holds is only known when all that nobody uses has been left out: a trial run tells.
    const { output } = await build({ mode, logLevel: 'silent', build: { write: false } });
    const first = new Set(output.filter(({ isEntry }) => isEntry).flatMap(({ moduleIds }) => moduleIds));
    const groups = [
      { name: 'first', test: (id) => first.has(id), includeDependenciesRecursively: false, priority: 1 },
      { name: 'shared', minShareCount: MANY },
    ];
    return { build: { rolldownOptions: { output: { codeSplitting: { groups } } } } };
  },
});

/**
 * Nearly all of the first script runs at the start. Told so, Chromium compiles it while it comes, and not in the way of
 * the first screen.
 * @returns {import('vite').Plugin}
 */
export const compileFirstScriptEarly = () => ({
  name: 'compile-first-script-early',
  apply: 'build',
  generateBundle: {
    // Only a first line counts.
    order: 'post',
    handler(_, files) {
      for (const file of Object.values(files)) {
        if (file.isEntry) file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
      }
    },
  },
});
