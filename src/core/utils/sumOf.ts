import { toKurus } from './toKurus';

/** In lira, without the crumbs that adding binary fractions leaves. */
export const sumOf = (amounts: readonly number[]): number =>
  toKurus(amounts.reduce((sum, amount) => sum + amount, 0)) / 100;
