// The UI kit's React package is one module, and so are its icons: whatever any screen uses of them would load with the
// start screen. In a build, each declaration of theirs becomes a module of its own and loads with the first screen that
// needs it.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { normalizePath, parseAst } from 'vite';

const PART = 'ui-kit-part:';
const fileOf = (name) => normalizePath(fileURLToPath(import.meta.resolve(name)));
const kitFile = fileOf('@ionic/react');
const iconsFile = fileOf('ionicons/icons');

const namesIn = (code) => new Set(code.match(/[\w$]+/g));
const shares = (one, other) => [...one].some((name) => other.has(name));

const importOf = ({ type, imported, local }) =>
  type === 'ImportSpecifier' ? `{ ${imported.name} as ${local.name} }` : local.name;

function splitKit() {
  const code = readFileSync(kitFile, 'utf8');
  const imports = new Map();
  const exports = [];
  let parts = [];
  for (const { type, start, end, source, specifiers, kind, id, declarations = [{ id }] } of parseAst(code).body) {
    const text = code.slice(start, end);
    if (type === 'ImportDeclaration') {
      for (const one of specifiers) imports.set(one.local.name, `import ${importOf(one)} from '${source.value}';`);
    } else if (type.startsWith('Export')) exports.push(text);
    else {
      const declared = new Set(declarations.flatMap(({ id }) => id?.name ?? []));
      parts.push({ declared, text, used: namesIn(text), changes: kind === 'let' });
    }
  }
  // A variable can be changed only where it is declared, and what only does something stays with what it does it to.
  for (const part of parts.filter(({ declared, changes }) => changes || declared.size === 0)) {
    const near = parts.filter(
      (other) =>
        other === part || (part.changes ? shares(part.declared, other.used) : shares(other.declared, part.used)),
    );
    const declared = new Set(near.flatMap(({ declared }) => [...declared]));
    const text = near.map(({ text }) => text).join('\n');
    parts = [...parts.filter((other) => !near.includes(other)), { declared, text, used: namesIn(text) }];
  }

  const homes = new Map(parts.flatMap(({ declared }) => [...declared].map((name) => [name, [...declared][0]])));
  const bring = (name) => imports.get(name) ?? `import { ${name} } from '${PART}${homes.get(name)}';`;
  const modules = new Map();
  for (const { declared, text, used } of parts) {
    const needed = [...used].filter((name) => !declared.has(name) && (imports.has(name) || homes.has(name)));
    const module = [...needed.map(bring), text, `export { ${[...declared].join(', ')} };`].join('\n');
    modules.set([...declared][0], module);
  }
  const given = exports.filter((text) => !text.includes(' from ')).flatMap((text) => [...namesIn(text)].slice(1));
  modules.set('index', [...given.map(bring), ...exports].join('\n'));
  return modules;
}

const splitIcons = () =>
  Array.from(readFileSync(iconsFile, 'utf8').matchAll(/^export const (\w+) = .*$/gm), ([code, name]) => [
    `icon ${name}`,
    code,
  ]);

/** @returns {import('vite').Plugin} */
export function splitUiKit() {
  let kit;
  let icons;
  return {
    name: 'split-ui-kit',
    apply: 'build',
    enforce: 'pre',
    buildStart() {
      kit = splitKit();
      icons = new Map(splitIcons());
    },
    transform(code, id) {
      if (id === kitFile) return kit.get('index');
      if (id.includes('node_modules')) return null;
      return code.replace(/import \{([^}]*)\} from 'ionicons\/icons';/g, (statement, list) => {
        const names = list.split(',').filter((name) => name.trim());
        const lines = names.map((name) => `import {${name}} from '${PART}icon ${name.trim().split(' ')[0]}';`);
        return lines.join(' ').replaceAll('\n', ' ') + '\n'.repeat(statement.split('\n').length - 1);
      });
    },
    // Each part lies in its package, whose licence the build writes down.
    resolveId(id) {
      if (!id.startsWith(PART)) return null;
      const name = id.slice(PART.length);
      return { id: `${icons.has(name) ? iconsFile : kitFile}?${id}`, moduleSideEffects: false };
    },
    load(id) {
      const [, name] = id.split(`?${PART}`);
      return name ? (kit.get(name) ?? icons.get(name)) : null;
    },
  };
}
