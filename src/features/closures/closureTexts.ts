import { FormatUtils } from '~/core/utils/FormatUtils';

const { dayMonth, longDate } = FormatUtils;

/** "5 Mart", "5-7 Mart", "30 Nisan-2 Mayıs", "31 Aralık 2025-2 Ocak 2026" */
export function closureRangeLabel(start: Temporal.PlainDate, end: Temporal.PlainDate): string {
  if (start.equals(end)) return dayMonth(start);
  if (start.year !== end.year) return `${longDate(start)}-${longDate(end)}`;
  return `${start.month === end.month ? start.day : dayMonth(start)}-${dayMonth(end)}`;
}

export function closureRequestsWarning(count = 0): string | undefined {
  if (count < 1) return undefined;
  return `Bu tarihlerde ${count} randevu talebi var. Müşterilerinize haber vermeyi unutmayın.`;
}

export function closuresIntroText(hasCardProgram: boolean): string {
  const places = hasCardProgram ? 'vitrininizde ve bakım kartında' : 'vitrininizde';
  return `Kapalı olduğunuz günleri girin: ${places} 'Bugün kapalı' yazar, bu günlere randevu talebi alınmaz.`;
}
