import type { KeyboardEvent } from 'react';

/** Where a key leads from one of so many. */
const KEYS: Readonly<Record<string, (from: number, count: number) => number>> = {
  ArrowRight: (from, count) => (from + 1) % count,
  ArrowLeft: (from, count) => (from + count - 1) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

/** For a row of buttons of which Tab reaches one: other keys lead to the rest, and choose at once. */
export function chooseByKeys(event: KeyboardEvent<HTMLElement>): void {
  // They are the browser's own, such as "back".
  if (event.altKey || event.ctrlKey || event.metaKey) return;
  const row = [...event.currentTarget.children];
  const next = row[KEYS[event.key]?.(row.indexOf(event.target as Element), row.length) ?? -1];
  if (!(next instanceof HTMLElement)) return;
  event.preventDefault();
  next.focus();
  next.click();
}
