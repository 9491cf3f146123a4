import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import type { Plugin } from 'vite';
import { ICONS } from './iconPlugin.ts';

const PROJECT = dirname(import.meta.dirname);

/** What no file of a package says. */
const others = readFileSync(join(import.meta.dirname, 'licenses.txt'), 'utf8');

/** The licence that holds for what is in a folder: it lies there, or in the next one above that has some. */
function licenseOf(folder: string): string | undefined {
  if (folder === PROJECT) return undefined;
  const file = readdirSync(folder).find((name) => /^(licen[cs]e|copying)(\.(md|txt))?$/i.test(name));
  return file ? join(folder, file) : licenseOf(dirname(folder));
}

/** Also from the workers, each of which is a build of its own. */
const found = new Set<string>();

/** Puts `licenses.txt` beside the built app, with the licences of all in it that others have made. */
export const licensesPlugin: Plugin = {
  name: 'ravelo-licenses',
  apply: 'build',
  generateBundle(_, bundle) {
    const modules = Object.values(bundle).flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []));
    const files = modules.map((id) => id.replace(/^\0icon:/, ICONS)).filter((id) => id.startsWith(PROJECT));
    for (const folder of new Set(files.map(dirname))) {
      const license = licenseOf(folder);
      const [, name] = /node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(folder) ?? [];
      if (license) found.add(license);
      else if (name && !others.includes(name)) this.error(`${name} says no licence: scripts/licenses.txt has to`);
    }
    if (this.environment.config.isWorker) return;
    const texts = Array.from(found, (license) => {
      const part = relative(PROJECT, dirname(license)).replace('node_modules/', '');
      return `${part}\n\n${readFileSync(license, 'utf8').trim()}\n`;
    });
    this.emitFile({ type: 'asset', fileName: 'licenses.txt', source: [...texts.toSorted(), others].join('\n\n') });
  },
};
