import { sumOf } from '~/core/utils/sumOf';
import { toKurus } from '~/core/utils/toKurus';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';

type Items = readonly OrderWorkItem[];

const validOf = (items: Items) => items.filter((item) => !OrderWorkItem.isCancelled(item));

/** What the work on an order comes to, without what was cancelled. */
export const workTotal = (items: Items): number => sumOf(validOf(items).map(({ total = 0 }) => total));

/** Work without a price is not free. */
export const isUnpriced = (items: Items): boolean =>
  workTotal(items) === 0 && validOf(items).some(({ total }) => total === undefined);

/**
 * Whether a labour amount is what the work comes to, or came to at some time: members without the right to write it
 * add and cancel work as well. Any other one was entered by hand.
 */
export function followsWork(items: Items, laborAmount: number): boolean {
  const wanted = toKurus(laborAmount);
  // What the lines so far may have come to: each that is cancelled by now may have counted. Prices are round, and the
  // sums few.
  let sums = new Set([0]);
  for (const item of items) {
    if (sums.has(wanted)) return true;
    const price = toKurus(item.total ?? 0);
    const withIt = [...sums].map((sum) => sum + price);
    sums = new Set(OrderWorkItem.isCancelled(item) ? [...sums, ...withIt] : withIt);
  }
  return sums.has(wanted);
}

/** What the work comes to, where the order's labour amount says something else. None while no work has a price. */
export function otherWorkTotal(items: Items, laborAmount: number | undefined): number | undefined {
  const total = workTotal(items);
  const isKnown = laborAmount !== undefined && items.some((item) => item.total !== undefined);
  return isKnown && total !== laborAmount ? total : undefined;
}
