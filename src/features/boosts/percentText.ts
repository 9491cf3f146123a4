/** "%12,5": two decimals at most. */
export const percentText = (percent: number): string =>
  `%${percent.toLocaleString('tr-TR', { maximumFractionDigits: 2, useGrouping: false })}`;
