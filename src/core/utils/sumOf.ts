import { toKurus } from './toKurus.ts';

/** In lira, without the crumbs that adding binary fractions leaves. Unknown as soon as one of the amounts is. */
export function sumOf(amounts: readonly number[]): number;
export function sumOf(amounts: readonly (number | undefined)[]): number | undefined;
export function sumOf(amounts: readonly (number | undefined)[]): number | undefined {
  let sum = 0;
  for (const amount of amounts) {
    if (amount === undefined) return undefined;
    sum += amount;
  }
  return toKurus(sum) / 100;
}
