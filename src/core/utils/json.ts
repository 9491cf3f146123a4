import { FormatError } from './errors';
import type { Moment } from './moment';
import { parseMoment } from './parseMoment';

/**
 * Readers of outside data: the server's replies, and what this phone has kept. A missing key and `null` read alike.
 *
 * A new field takes one of these. None of them fails, and a number may come as a text, or a text as a number.
 * - `text` for what every record has, such as a name: '' when it is missing.
 * - `filledText` for what a record may lack, such as a note: `undefined` when it is missing or blank.
 * - `integer`, `decimal`, `moment`: `undefined` when there is nothing that can be read.
 * - `isTrue`, or `onlyFlag` where "not said" is something else than "no".
 * - `onlyObject` for an object, `records` for a list of them, `listOf` for any other list; `textsByKey` for an object
 *   of texts, such as hours by day.
 *
 * Some records are stricter, and a new field in them does as its neighbours do:
 * - `sent...` refuse what can't be meant, and with it the whole record. Orders, vehicles and customers are edited and
 *   sent back: what was misread would be written over the truth. Their texts stay as they were typed, '' included.
 * - `only...` and `trimmed` take one type, and every other counts as missing. That is right for what this app has
 *   written itself, and agreed for the replies to vehicle owners. `onlyText` keeps '', which a draft may hold.
 *
 * A reply is opened by `one` or `list`; where it may hold nothing, by `dataOf`, `dataObject` or `envelope`;
 * `replyOf` also gives what stands beside its data.
 */
export type JsonObject = Record<string, unknown>;

export function isObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function isNone(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

export function text(value: unknown): string {
  if (isNone(value)) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** Trimmed; none when nothing is left. */
export function filledText(value: unknown): string | undefined {
  return text(value).trim() || undefined;
}

const WHOLE = /^[+-]?\d+$/;
const REAL = /^[+-]?(\d+(\.\d*)?|\.\d+)([eE][+-]?\d+)?$/;

export function parseInteger(value: string): number | undefined {
  return WHOLE.test(value) ? Number(value) : undefined;
}

export function parseDecimal(value: string): number | undefined {
  const trimmed = value.trim();
  return REAL.test(trimmed) ? Number(trimmed) : undefined;
}

/** A number is cut to its whole part, a text must be a whole number. */
export function integer(value: unknown): number | undefined {
  return typeof value === 'number' ? Math.trunc(value) : parseInteger(text(value).trim());
}

export function decimal(value: unknown): number | undefined {
  return typeof value === 'number' ? value : parseDecimal(text(value));
}

/** None only where nothing was sent: an amount that can't be read is 0. */
export function optionalDecimal(value: unknown): number | undefined {
  return isNone(value) ? undefined : (decimal(value) ?? 0);
}

/** A server time or a calendar day. */
export function moment(value: unknown): Moment | undefined {
  return typeof value === 'string' ? parseMoment(value) : undefined;
}

export function isTrue(value: unknown): boolean {
  return value === true;
}

export function onlyObject(value: unknown): JsonObject | undefined {
  return isObject(value) ? value : undefined;
}

/** The elements that `read` makes something of; none of them when the value is no list. */
export function listOf<T>(value: unknown, read: (element: unknown) => T | undefined): T[] {
  if (!Array.isArray(value)) return [];
  return value.map(read).filter((element) => element !== undefined) as T[];
}

/** What `read` makes of the objects in a list; none of them when the value is no list. */
export function records<T>(value: unknown, read: (json: JsonObject) => T): T[] {
  return listOf(value, onlyObject).map(read);
}

/** The texts of an object, by their keys. */
export const textsByKey = (value: unknown): Record<string, string> =>
  Object.fromEntries(Object.entries(onlyObject(value) ?? {}).map(([key, held]) => [key, text(held)]));

/** Also a number: there is a car whose model is "206". */
export function sentText(value: unknown): string | undefined {
  if (isNone(value)) return undefined;
  if (typeof value === 'number') return String(value);
  if (typeof value !== 'string') throw new FormatError('a text was expected');
  return value;
}

/** Some replies send it as 0 or 1. */
export function sentFlag(value: unknown): boolean | undefined {
  if (isNone(value)) return undefined;
  if (value === 0 || value === 1) return value === 1;
  if (typeof value !== 'boolean') throw new FormatError('a truth value was expected');
  return value;
}

/** Without a list there are no elements. */
export function sentList(value: unknown): unknown[] {
  const elements = value ?? [];
  if (!Array.isArray(elements)) throw new FormatError('a list was expected');
  return elements;
}

/** The objects in such a list; other elements are left out. */
export function sentObjects(value: unknown): JsonObject[] {
  return sentList(value).filter(isObject);
}

export function onlyText(value: unknown): string | undefined {
  return typeof value === 'string' ? value : undefined;
}

/** As it was sent, for what is compared or goes back; none for blanks. */
export function onlyFilledText(value: unknown): string | undefined {
  const sent = onlyText(value);
  return sent?.trim() ? sent : undefined;
}

/** Trimmed; none for blanks. */
export function trimmed(value: unknown): string | undefined {
  return onlyText(value)?.trim() || undefined;
}

export function onlyNumber(value: unknown): number | undefined {
  return typeof value === 'number' ? value : undefined;
}

export function onlyInteger(value: unknown): number | undefined {
  return typeof value === 'number' ? Math.trunc(value) : undefined;
}

/** For what is counted in whole numbers, such as versions: a fraction is no value. */
export function onlyWholeNumber(value: unknown): number | undefined {
  return typeof value === 'number' && Number.isInteger(value) ? value : undefined;
}

export function onlyFlag(value: unknown): boolean | undefined {
  return typeof value === 'boolean' ? value : undefined;
}

/** A truth value that some replies send as 0 or 1. */
export function numericFlag(value: unknown): boolean | undefined {
  return typeof value === 'number' ? value !== 0 : onlyFlag(value);
}

/** The calendar day with which a text begins. */
export function onlyDay(value: unknown): Temporal.PlainDate | undefined {
  const day = parseMoment(text(onlyText(value)).slice(0, 10));
  return day instanceof Temporal.PlainDate ? day : undefined;
}

export function onlyFile(value: unknown): File | undefined {
  return value instanceof File ? value : undefined;
}

/** The object of a reply, with or without its `data` envelope. */
export function one(body: unknown): JsonObject {
  const inner = isObject(body) && isObject(body.data) ? body.data : body;
  if (!isObject(inner)) throw new FormatError('an object was expected');
  return inner;
}

/** The object of a reply, with or without its `data` envelope; an empty one when it is no object. */
export function envelope(body: unknown): JsonObject {
  if (!isObject(body)) return {};
  return onlyObject(body.data) ?? body;
}

/** The objects of a list reply, with or without the `data` envelope. */
export function list(body: unknown): JsonObject[] {
  const items = isObject(body) ? (body.data ?? []) : body;
  if (!Array.isArray(items) || !items.every(isObject)) throw new FormatError('a list of objects was expected');
  return items;
}

/**
 * All that a reply says, where it may say nothing. A page in place of JSON, such as a hotel's sign-in, must not pass
 * for "nothing there", nor for something that was done.
 */
export function replyOf(body: unknown): JsonObject {
  if (typeof body === 'string') throw new FormatError('JSON was expected');
  return onlyObject(body) ?? {};
}

/** What such a reply holds under "data". */
export const dataOf = (body: unknown): unknown => replyOf(body).data;

/** What a reply holds under "data", as an object: an empty one when nothing of the kind is there. */
export function dataObject(body: unknown): JsonObject {
  return onlyObject(dataOf(body)) ?? {};
}
