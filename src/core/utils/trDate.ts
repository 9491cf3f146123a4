/** "2025-03-07" as "07.03.2025"; whatever follows the day is left out. */
export function trDate(day: string | undefined): string | undefined {
  const [, year, month, date] = /^(\d{4})-(\d{2})-(\d{2})/.exec(day ?? '') ?? [];
  return year && `${date}.${month}.${year}`;
}
