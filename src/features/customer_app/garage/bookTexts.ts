import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { parseMoment } from '~/core/utils/parseMoment';
import { tlAmount } from '~/core/utils/tlAmount';
import { BookEntry, type BookOdometer } from '~/domain/entities/ServiceBook';

const momentOf = (text: string | undefined) => parseMoment(text ?? '');

/** What is no number stays as the server wrote it. */
export const bookAmount = (amount: string): string => tlAmount(amount) ?? amount;

/** "07.03.2025 tarihinde · günde ortalama 45 km" */
export function odometerLine({ at, dailyAverageKm }: BookOdometer): string {
  const read = momentOf(at);
  return joined([
    read && `${FormatUtils.date(read)} tarihinde`,
    dailyAverageKm !== undefined && `günde ortalama ${dailyAverageKm} km`,
  ]);
}

/** "07.03.2025 10:00 · Aydın Oto Servis"; a time that can't be read is a "-". */
export const timeAnd = (at: string, what: string | undefined): string =>
  joined([FormatUtils.dateTime(momentOf(at)), what]);

export const bookDayLine = (entry: BookEntry): string => joined([BookEntry.dateLabel(entry), entry.statusLabel]);

/** The day and the state of an entry, with the first of what was done. */
export const bookEntryLine = (entry: BookEntry): string =>
  joined([bookDayLine(entry), entry.items.slice(0, 2).join(', ')]);
