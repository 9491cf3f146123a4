/*
 * Turns times, amounts and phone numbers into the text shown to the user. Times first pass through
 * IstanbulTime, so an instant and a calendar day are treated alike and the phone's zone plays no
 * part. Number formatters are built once and shared by the methods. Input that can't be formatted
 * gives a dash or comes back unchanged, depending on the method.
 */
import type { DateRange } from './DateRange';
import { IstanbulTime } from './IstanbulTime';
import { parseInteger } from './json';
import type { Moment } from './moment';
import { typedPhone } from './phoneNumbers';
import { suffix } from './suffix';
import { turkishNumber } from './turkishNumber';

export const MONTHS = [
  'Ocak',
  'Şubat',
  'Mart',
  'Nisan',
  'Mayıs',
  'Haziran',
  'Temmuz',
  'Ağustos',
  'Eylül',
  'Ekim',
  'Kasım',
  'Aralık',
] as const;

/**
 * Monday comes first, so Temporal's dayOfWeek less one is the index.
 */
export const WEEKDAYS = ['Pazartesi', 'Salı', 'Çarşamba', 'Perşembe', 'Cuma', 'Cumartesi', 'Pazar'] as const;

const wholeLira = turkishNumber({ most: 0, unit: '₺' });
const liraAndKurus = turkishNumber({ least: 2, most: 2, unit: '₺' });
const wholeNumber = turkishNumber({ most: 0 });
const upToOneDecimal = turkishNumber({ most: 1 });
const oneDecimal = turkishNumber({ least: 1, most: 1 });

/** With or without the country code and its signs. */
const TURKISH_PHONE = /^(?:(?:00|\+)?90|0)?([2-58]\d{2})(\d{3})(\d{2})(\d{2})$/;

export const twoDigits = (n: number): string => String(n).padStart(2, '0');

/**
 * Takes 1 to 12. Any other number gives an empty string, which monthLabel relies on to spot a key
 * without a valid month.
 */
export const monthName = (month: number): string => MONTHS[month - 1] ?? '';

/** Money, counts, dates, times and phone numbers as Turkish writes them, always in Istanbul time. */
export const FormatUtils = {
  date(t?: Moment): string {
    if (!t) return '-';
    const { day, month, year } = IstanbulTime.day(t);
    return `${twoDigits(day)}.${twoDigits(month)}.${String(year).padStart(4, '0')}`;
  },

  /** "03.02.2025 – 14.02.2025" */
  dateRange: ({ from, to }: DateRange): string => `${FormatUtils.date(from)} – ${FormatUtils.date(to)}`,

  dateTime: (t?: Moment): string => (t ? `${FormatUtils.date(t)} ${FormatUtils.time(t)}` : '-'),

  // A calendar day has no time of its own and shows as "00:00".
  time(t: Moment): string {
    const { hour, minute } = IstanbulTime.wall(t);
    return `${twoDigits(hour)}:${twoDigits(minute)}`;
  },

  /** "5 Ocak 2025" */
  longDate(t: Moment): string {
    const { day, month, year } = IstanbulTime.day(t);
    return `${day} ${monthName(month)} ${year}`;
  },

  /** "5 Ocak" */
  dayMonth(t: Moment): string {
    const { day, month } = IstanbulTime.day(t);
    return `${day} ${monthName(month)}`;
  },

  /** "5 Ocak'tan" */
  dayMonthFrom(t: Moment): string {
    const day = FormatUtils.dayMonth(t);
    // The suffix depends on how the month's name ends, so it is worked out from the finished text.
    return `${day}'${suffix(day, 'DAn')}`;
  },

  /** "2025-02" as "Şubat 2025", or "Şub"; any other text as it stands. */
  monthLabel(key: string, { short = false }: { short?: boolean } = {}): string {
    // The pattern is open at the end, so "2025-02-14" is labelled by its month as well.
    const [, year, digits = ''] = /^(\d{4})-(\d{2})/.exec(key) ?? [];
    // "2025-13" passes the pattern but has no name, so the key is returned; the 0 does the same
    // for text without digits.
    const name = monthName(parseInteger(digits) ?? 0);
    if (!name) return key;
    return short ? name.slice(0, 3) : `${name} ${year}`;
  },

  relativeDays(t: Moment, now: Moment): string {
    // Counts calendar days, not spans of 24 hours: from 23:50 to 00:10 is already "Yarın". Days
    // after `now` are positive.
    const { days } = IstanbulTime.day(now).until(IstanbulTime.day(t), { largestUnit: 'day' });
    if (days === 0) return 'Bugün';
    if (days === 1) return 'Yarın';
    if (days === -1) return 'Dün';
    return days < 0 ? `${-days} gün önce` : `${days} gün sonra`;
  },

  /** "₺1.250", "₺1.250,50"; a dash for an amount that is not known. */
  tl(amount: number | undefined): string {
    if (amount === undefined) return '—';
    // 1250 is written without decimals, 1250.5 with two.
    return (amount === Math.round(amount) ? wholeLira : liraAndKurus)(amount);
  },

  count: wholeNumber,

  /** "%12,5" */
  percent: (x: number): string => `%${upToOneDecimal(x)}`,

  /** "84.200 km", "2,5 km" */
  km: (distance: number): string => `${upToOneDecimal(distance)} km`,

  /** "4,0", "4,7" */
  oneDecimal,

  /** "0532 111 22 33", however it was typed; what is no Turkish number stays as it stands. */
  phone(typed = ''): string {
    // Drops the whole match and keeps the four groups: "+90 (532) 111-22-33" becomes 532, 111, 22
    // and 33. Without a match there are no groups, and the typed text is returned untouched.
    const [, ...groups] = TURKISH_PHONE.exec(typedPhone(typed).replace(/[\s().-]/g, '')) ?? [];
    return groups.length > 0 ? `0${groups.join(' ')}` : typed;
  },
};
