// Screens stay loaded, and so do their styles: a class that two files describe changes with the screens one has seen.
// So the class with which a selector begins belongs to that file alone; other rooms begin with a class of their own.
import { readdirSync, readFileSync } from 'node:fs';

const owners = {};
for (const file of readdirSync('src', { recursive: true }).filter((name) => name.endsWith('.css'))) {
  const css = readFileSync(`src/${file}`, 'utf8').replace(/\/\*.*?\*\//gs, '');
  for (const [selectors] of css.matchAll(/[^{};]+(?=\{)/g)) {
    for (const selector of selectors.split(/,(?![^(]*\))/)) {
      const first = selector.match(/\.[a-z][\w-]*/)?.[0] ?? file;
      owners[first] ??= file;
      if (owners[first] !== file) {
        console.log(`${first} of ${owners[first]} has rules in ${file}, too: ${selector.trim()}`);
        process.exitCode = 1;
      }
    }
  }
}
