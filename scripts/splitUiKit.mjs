// The UI kit's React package is one module, and so are its icons: whatever any screen uses of them would load with the
// start screen. In a build, each component and each icon becomes a module of its own and loads with the first screen that
// shows it.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const PART = 'ui-kit-part:';
const kitFile = fileURLToPath(import.meta.resolve('@ionic/react'));
const kit = readFileSync(kitFile, 'utf8');
const icons = readFileSync(fileURLToPath(import.meta.resolve('ionicons/icons')), 'utf8');

// Each component is what one of these makes of an element.
const makers = ['createComponent', 'createRoutingComponent', 'createInlineOverlayComponent'];
const component = (name) =>
  new RegExp(`^const ${name} = /\\*@__PURE__\\*/ (?:${makers.join('|')})\\([^]*?\\);$`, 'm').exec(kit)?.[0];
const icon = (name) => new RegExp(`^export const ${name} = .*$`, 'm').exec(icons)?.[0];

function componentModule(name) {
  const code = component(name);
  const elements = kit.split('\n').filter((line) => {
    const names = line.startsWith('import ') ? line.matchAll(/ as (\w+\$\w+)/g) : [];
    return [...names].some(([, own]) => code.includes(own));
  });
  return [
    `import React from 'react';`,
    `import { ${makers.join(', ')} } from '@ionic/react';`,
    ...elements,
    code,
    `export { ${name} };`,
  ].join('\n');
}

/** @returns {import('vite').Plugin} */
export const splitUiKit = () => ({
  name: 'split-ui-kit',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (id === kitFile) {
      // What no screen uses (tabs, a second router) goes only where creating it is known to do nothing else.
      const marked = code
        .replace(/^(const [\w$]+ = )(?=create\w+[($]|React\.\w+\()/gm, '$1/*@__PURE__*/ ')
        .replace(/extends React\.(Pure)?Component/g, 'extends $1Component')
        .replace('import React, {', 'import React, { Component, PureComponent,');
      return `${marked}\nexport { ${makers.join(', ')} };`;
    }
    if (id.includes('node_modules')) return null;
    return code.replace(/import \{([^}]*)\} from '(@ionic\/react|ionicons\/icons)';/g, (statement, list, source) => {
      const part = source === '@ionic/react' ? component : icon;
      const lines = list
        .split(',')
        .map((name) => name.trim())
        .filter(Boolean)
        .map((name) => `import { ${name} } from '${part(name.split(' ')[0]) ? PART + name.split(' ')[0] : source}';`);
      return lines.join(' ') + '\n'.repeat(statement.split('\n').length - 1);
    });
  },
  resolveId: (id) => (id.startsWith(PART) ? `\0${id}` : null),
  load(id) {
    if (!id.startsWith(`\0${PART}`)) return null;
    const name = id.slice(PART.length + 1);
    return icon(name) ?? componentModule(name);
  },
});
