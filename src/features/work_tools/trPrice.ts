export { parseAmount as parseTrPrice } from '~/core/utils/typedNumbers';

/** "1.250,5", without a currency. */
export function formatTrPrice(price: number): string {
  const [whole, hundredths] = price.toFixed(2).split('.') as [string, string];
  const decimals = hundredths.replace(/0+$/, '');
  return whole.replace(/\B(?=(\d{3})+$)/g, '.') + (decimals && `,${decimals}`);
}
