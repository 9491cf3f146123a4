import { sumOf } from '~/core/utils/sumOf';

/** Work or a part, as it is entered on an order. */
interface Line {
  /** Of all pieces of it. */
  readonly price?: number;
  /** Whether the customer pays for it. */
  readonly isCharged: boolean;
}

/**
 * What such lines come to, and how many have no price, where the order's amount for them may lack some. None while no
 * line has a price: then the amount was agreed on for all of them.
 */
export function linesBeside(lines: readonly Line[], amount: number | undefined) {
  if (amount === undefined) return undefined;
  const charged = lines.filter(({ isCharged }) => isCharged);
  const total = sumOf(charged.map(({ price = 0 }) => price));
  const unpriced = charged.filter(({ price }) => price === undefined).length;
  const isAgreed = amount > 0 && lines.every(({ price }) => price === undefined);
  return isAgreed || (total === amount && unpriced === 0) ? undefined : { total, unpriced };
}
