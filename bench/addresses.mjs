import { readdirSync, readFileSync } from 'node:fs';
import { filledIn } from '../scripts/examples.mjs';

/** Every address that the features' tables of routes name. */
function addresses() {
  const tables = readdirSync('src/features', { recursive: true }).filter((file) => /\broutes\.ts$/.test(file));
  const named = tables.flatMap((file) => readFileSync(`src/features/${file}`, 'utf8').match(/(?<=')\/[\w/:-]+(?=')/g));
  return [...new Set(named)].sort().map(filledIn);
}

const isOwners = (path) => /^\/m(\/|$)/.test(path);

/** Those of the pages for workshops and for vehicle owners. `detail` picks some of them. */
export function pagesOf(detail = '') {
  const wanted = addresses().filter((path) => new RegExp(detail).test(path));
  return { workshops: wanted.filter((path) => !isOwners(path)), owners: wanted.filter(isOwners) };
}
