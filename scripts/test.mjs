// Types, lint, logic tests and a build side by side; then the journeys through the built app. Words given to `npm test --`
// choose journeys.
import { spawn } from 'node:child_process';
import { needChromium } from './chromium.mjs';

// Some machines set it to production for everything, and then React leaves out what tests need.
delete process.env.NODE_ENV;

/** Starts a script with Node itself: Windows can't run what lies in node_modules/.bin. */
const start = (script, words, options) => spawn(process.execPath, [script, ...words], options);

function run(title, script, ...words) {
  return new Promise((resolve) => {
    const child = start(script, words, { env: { ...process.env, ...(process.stdout.isTTY && { FORCE_COLOR: '1' }) } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => (output += part));
    child.on('close', (code) => {
      console.log(`${code === 0 ? '✓' : '✗'} ${title}`);
      if (code !== 0 || title === 'logic tests') console.log(output.trimEnd());
      resolve(code === 0);
    });
  });
}

const chromium = await needChromium();
const sound = await Promise.all([
  run('types', 'node_modules/typescript/bin/tsc'),
  run('lint', 'node_modules/@biomejs/biome/bin/biome', 'ci', '--error-on-warnings'),
  run('lint of styles', 'scripts/lintStyles.mjs'),
  run('logic tests', 'node_modules/vitest/vitest.mjs', 'run'),
  run('build', 'node_modules/vite/bin/vite.js', 'build', '--mode', 'sandbox', '--logLevel', 'warn'),
]);
if (sound.includes(false)) process.exit(1);

const journeys = start('node_modules/@playwright/test/cli.js', ['test', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM: chromium },
});
journeys.on('close', (code) => process.exit(code ?? 1));
