import { MoneyCalc } from '~/core/utils/MoneyCalc';
import { searchForm as plain } from '~/core/utils/searchForm';
import type { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';

const MOST = 8;

export const isSameName = (a: string, b: string): boolean => plain(a) === plain(b);

/** Whether these are two things: somebody who corrects a name leaves a part of it. */
export const areApart = (a: string, b: string): boolean => !plain(a).includes(plain(b)) && !plain(b).includes(plain(a));

export const entryNamed = (catalog: readonly WorkCatalogEntry[], name: string): WorkCatalogEntry | undefined =>
  catalog.find((entry) => isSameName(entry.name, name));

/** Every name once, in the spelling in which it comes first. */
export function distinctNames(names: readonly string[]): string[] {
  const distinct = new Map<string, string>();
  for (const name of names) if (plain(name) && !distinct.has(plain(name))) distinct.set(plain(name), name.trim());
  return [...distinct.values()];
}

/** Those with what was typed in them, those that begin with it first. */
export function matchingNames(names: readonly string[], typed: string): string[] {
  const wanted = plain(typed);
  if (!wanted) return [];
  const places = names.map((name) => ({ name, at: plain(name).indexOf(wanted) }));
  const matches = [...places.filter(({ at }) => at === 0), ...places.filter(({ at }) => at > 0)];
  return matches.slice(0, MOST).map(({ name }) => name);
}

/** A price as people type it: "1250", "99,90". */
export const typedPrice = (price: number): string => MoneyCalc.toField(price).replace('.', ',');
