import { readFile } from 'node:fs/promises';
import type { Plugin } from 'vite';

/** Where their drawings lie. */
export const ICONS = `${import.meta.dirname.replace(/scripts$/, '')}node_modules/@material-symbols/svg-400/outlined/`;
const PREFIX = 'icon:';

/**
 * `import build from 'icon:build-fill'` gives the drawing's path, for `<Icon path={build} />`.
 * Only the icons that a screen names travel with it.
 */
export function iconPlugin(): Plugin {
  return {
    name: 'ravelo-icons',
    enforce: 'pre',
    resolveId: (id) => (id.startsWith(PREFIX) ? `\0${id}` : undefined),
    async load(id) {
      if (!id.startsWith(`\0${PREFIX}`)) return undefined;
      const name = id.slice(PREFIX.length + 1);
      const [, drawing] = /<path d="([^"]+)"/.exec(await readFile(`${ICONS}${name}.svg`, 'utf8')) ?? [];
      if (!drawing) this.error(`There is no icon "${name}"`);
      return { code: `export default ${JSON.stringify(drawing)}`, moduleSideEffects: false };
    },
  };
}
