import { sumOf } from '~/core/utils/sumOf';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { linesBeside } from './linesBeside';

type Items = readonly OrderWorkItem[];

const validOf = (items: Items) => items.filter((item) => !OrderWorkItem.isCancelled(item));

/** What the work on an order comes to, without what was cancelled. */
export const workTotal = (items: Items): number => sumOf(validOf(items).map(({ total = 0 }) => total));

/** Work without a price is not free. */
export const isUnpriced = (items: Items): boolean =>
  workTotal(items) === 0 && validOf(items).some(({ total }) => total === undefined);

/** Whether that is what at most two of the prices come to. */
const isSumOfFew = (prices: readonly number[], wanted: number, most = 2): boolean =>
  wanted === 0 ||
  (most > 0 && prices.some((price, i) => isSumOfFew(prices.slice(i + 1), sumOf([wanted, -price]), most - 1)));

/**
 * Whether a labour amount is what the work comes to, or came to at some time: members without the right to write it
 * add and cancel work as well. Any other one was entered by hand. One that was may be such a sum by chance, so nobody
 * writes over it without a word.
 */
export function followsWork(items: Items, laborAmount: number): boolean {
  if (laborAmount === 0) return true;
  return items.some((_, i) => {
    const former = items.slice(0, i + 1);
    const cancelled = former.filter(OrderWorkItem.isCancelled).map(({ total = 0 }) => total);
    const rest = sumOf([laborAmount, -workTotal(former)]);
    // Few of these were cancelled since, or few before. To try every choice takes minutes, and any amount would do.
    return isSumOfFew(cancelled, rest) || isSumOfFew(cancelled, sumOf([...cancelled, -rest]));
  });
}

/** What the work comes to beside the order's labour amount, as `linesBeside` has it. */
export const workBeside = (items: Items, laborAmount: number | undefined) =>
  linesBeside(
    items.map((item) => ({ price: item.total, isCharged: !OrderWorkItem.isCancelled(item) })),
    laborAmount,
  );
