// The UI kit's React package is one module, so whatever any screen uses of it would load with the start screen. In a
// build, each plain component becomes a module of its own and loads with the first screen that shows it.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const PART = 'ui-kit-part:';
const kit = readFileSync(fileURLToPath(import.meta.resolve('@ionic/react')), 'utf8');
const component = (name) =>
  new RegExp(`^const ${name} = /\\*@__PURE__\\*/ createComponent\\(\\{[^]*?^\\}\\);$`, 'm').exec(kit)?.[0];

/** @returns {import('vite').Plugin} */
export const splitUiKit = () => ({
  name: 'split-ui-kit',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (id.includes('node_modules') || !code.includes('@ionic/react')) return null;
    return code.replace(/import \{([^}]*)\} from '@ionic\/react';/g, (statement, list) => {
      const names = list
        .split(',')
        .map((name) => name.trim())
        .filter(Boolean);
      const parts = names.filter(component);
      const rest = names.filter((name) => !parts.includes(name));
      const lines = [
        `import { ${rest.join(', ')} } from '@ionic/react';`,
        ...parts.map((name) => `import { ${name} } from '${PART}${name}';`),
      ];
      return lines.join(' ') + '\n'.repeat(statement.split('\n').length - 1);
    });
  },
  resolveId: (id) => (id.startsWith(PART) ? `\0${id}` : null),
  load(id) {
    if (!id.startsWith(`\0${PART}`)) return null;
    const name = id.slice(PART.length + 1);
    const code = component(name);
    const element = new RegExp(`^import \\{ ${name} as .*$`, 'm').exec(kit)?.[0];
    return [
      `import React from 'react';`,
      `import { createComponent } from '@stencil/react-output-target/runtime';`,
      element,
      code,
      `export { ${name} };`,
    ].join('\n');
  },
});
