import { FormatUtils, MONTHS, monthName } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { parseDecimal } from '~/core/utils/json';
import { tlAmount } from '~/core/utils/tlAmount';
import { trDate } from '~/core/utils/trDate';
import type { CostEntry, CostSum, CostYear } from '~/domain/entities/CostReport';

const numberOf = (amount: string | undefined) => parseDecimal(amount ?? '') ?? 0;

const open = (word: string, remaining: string | undefined) =>
  numberOf(remaining) > 0 && `${word} ${tlAmount(remaining)}`;

/** "3 iş · ₺4.650 · 1 işte tutar yok" */
export const sumLine = ({ count, amount, withoutAmount }: CostSum): string =>
  joined([
    `${count} iş`,
    tlAmount(amount) ?? 'tutar yok',
    amount !== undefined && withoutAmount > 0 && `${withoutAmount} işte tutar yok`,
  ]);

/** "4 iş · Ödenen ₺3.800,50 · Kalan ₺3.450" */
export function totalLine({ count, paid, remaining, withoutAmount }: CostSum): string {
  const settled = tlAmount(paid);
  return joined([
    `${count} iş`,
    settled && `Ödenen ${settled}`,
    open('Kalan', remaining),
    withoutAmount > 0 && `${withoutAmount} işte tutar yok`,
  ]);
}

export const entryLine = ({ date, statusLabel, items, amount, remaining }: CostEntry): string =>
  joined([trDate(date), statusLabel, items.join(', '), tlAmount(amount) ?? 'tutar yok', open('kalan', remaining)]);

/** How much of the whole a part is, from 0 to 1; none where there is nothing to compare. */
export function shareOf(part: CostSum, whole: CostSum): number | undefined {
  const [own, all] = [numberOf(part.amount), numberOf(whole.amount)];
  return own > 0 && all > 0 ? Math.min(1, own / all) : undefined;
}

interface MonthBar {
  readonly month: number;
  /** Of the dearest month in the report, from 0 to 1. */
  readonly height: number;
}

/** Twelve for each year, all on one scale, so that years can be compared as well. */
export function monthBars(year: CostYear, years: readonly CostYear[]): readonly MonthBar[] {
  const dearest = Math.max(...years.flatMap(({ months }) => months.map(({ sum }) => numberOf(sum.amount))), 0);
  if (dearest === 0 || !year.months.some(({ sum }) => numberOf(sum.amount) > 0)) return [];
  return MONTHS.map((_, i) => {
    const sum = year.months.find(({ month }) => month === i + 1)?.sum;
    return { month: i + 1, height: Math.max(0, numberOf(sum?.amount)) / dearest };
  });
}

/** What a year's months have cost, in words: "Mart ₺3.450, Nisan ₺1.200". */
export const monthsSpoken = ({ months }: CostYear): string =>
  months
    .flatMap(({ month, sum }) => (tlAmount(sum.amount) ? `${monthName(month)} ${tlAmount(sum.amount)}` : []))
    .join(', ');

export const sharePercent = (share: number): string => FormatUtils.percent(share * 100);
