// Types, lint, logic tests and a build side by side; then the journeys through the built app. Words given to `npm test --`
// choose journeys.
import { spawn } from 'node:child_process';
import { needChromium } from './chromium.mjs';

// Some machines set it to production for everything, and then React leaves out what tests need.
delete process.env.NODE_ENV;

const bin = (name) => `node_modules/.bin/${name}`;

function run(title, command, ...words) {
  return new Promise((resolve) => {
    const child = spawn(command, words, { env: { ...process.env, ...(process.stdout.isTTY && { FORCE_COLOR: '1' }) } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => (output += part));
    child.on('close', (code) => {
      console.log(`${code === 0 ? '✓' : '✗'} ${title}`);
      if (code !== 0 || title === 'logic tests') console.log(output.trimEnd());
      resolve(code === 0);
    });
  });
}

const chromium = needChromium();
const sound = await Promise.all([
  run('types', bin('tsc')),
  run('lint', bin('biome'), 'ci', '--error-on-warnings'),
  run('lint of styles', process.execPath, 'scripts/lintStyles.mjs'),
  run('logic tests', bin('vitest'), 'run'),
  run('build', bin('vite'), 'build', '--mode', 'sandbox', '--logLevel', 'warn'),
]);
if (sound.includes(false)) process.exit(1);

const journeys = spawn(bin('playwright'), ['test', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM: chromium },
});
journeys.on('close', (code) => process.exit(code ?? 1));
