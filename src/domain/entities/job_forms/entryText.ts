/*
 * Writes one answer of a job record as a single line of Turkish text. The entry's type picks the
 * formatter, and types without a case are treated as a plain value with its unit.
 */
import { isObject, type JsonObject, onlyObject, text } from '~/core/utils/json';
import { isNothing } from './isEmptyValue';
import { JobFormOption } from './JobFormOption';
import { measured, withUnit } from './unitLabel';

/**
 * Open at the end, so seconds and a zone suffix are dropped without converting the time.
 */
const WALL_TIME = /^(\d{4})-(\d{2})-(\d{2})T(\d{2}):(\d{2})/;

/** "2025-03-07T09:05" as "07.03.2025 09:05", in whatever zone the phone is; any other text as it stands. */
export function formatLocalDateTime(time: string): string {
  const [, year, month, day, hour, minute] = WALL_TIME.exec(time) ?? [];
  return year ? `${day}.${month}.${year} ${hour}:${minute}` : time;
}

const words = (value: unknown): string => (Array.isArray(value) ? value.map(text).join(', ') : text(value));

const countOf = (value: unknown): number => (Array.isArray(value) ? value.length : 0);

function tableText(numbers: JsonObject, rows: readonly JobFormOption[], unit: string): string {
  const labels = new Map(rows.map(({ value, label }) => [value, label]));
  // Lines follow the order of the stored numbers, not that of the rows.
  return Object.entries(numbers)
    .filter(([, number]) => !isNothing(number))
    .map(([row, number]) => `${labels.get(row) ?? row}: ${withUnit(number, unit)}`)
    .join(' · ');
}

/**
 * The unit is added once, after the pair: "Önce 3,1 → Sonra — %".
 */
const pairText = ({ before, after }: JsonObject, unit: string): string =>
  withUnit(`Önce ${measured(before) || '—'} → Sonra ${measured(after) || '—'}`, unit);

/** One answer of a job record in a line. */
export function entryText({ type, value, value_label, rows, ...entry }: Readonly<JsonObject>): string {
  const unit = text(entry.unit);
  // For the select types a null or missing value_label falls back to the raw value, where a list
  // is joined with commas.
  switch (type) {
    case 'boolean':
      // Anything but true itself, a missing answer included, reads as no.
      return value === true ? 'Evet' : 'Hayır';
    case 'select':
    case 'multi_select':
      return words(value_label ?? value);
    case 'catalog':
      return text(isObject(value) ? value.text : value);
    case 'photo':
      return `${countOf(value)} fotoğraf`;
    case 'audio':
      return `${countOf(value)} ses kaydı`;
    case 'datetime':
      return formatLocalDateTime(text(value));
    case 'measure_table':
      return tableText(onlyObject(value) ?? {}, JobFormOption.listFrom(rows), unit);
    case 'before_after':
      return isObject(value) ? pairText(value, unit) : '';
    default:
      return withUnit(value, unit);
  }
}
