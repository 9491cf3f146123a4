import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const sheets = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.css'));

/** The neighbour to the left of a "+" or "~" in a selector. */
const NEIGHBOUR = /([^\s,{}()>+~]+(?:\([^()]*\))?)\s*[+~]\s(?=[^{};]*\{)/g;

/** Otherwise whatever comes or goes has the browser style all that is around it anew: half a frame on a phone. */
test('rules for what stands beside something name it by a class, never by what it is not', () => {
  const neighbours = sheets.flatMap((file) => {
    const css = readFileSync(`src/${file}`, 'utf8').replace(/\/\*.*?\*\//gs, '');
    return Array.from(css.matchAll(NEIGHBOUR), ([, neighbour]) => `${file} ${neighbour}`);
  });
  expect(neighbours).toContain('ui/Dialog.module.css .icon');
  expect(neighbours.filter((name) => !name.includes(' .') || name.includes(':not('))).toEqual([]);
});
