import { FormatError } from './errors';
import type { Moment } from './moment';
import { parseMoment } from './parseMoment';

/**
 * Readers of outside data. "None" is `undefined`; a missing key and `null` read alike.
 *
 * Three strictnesses, chosen by each record:
 * - `text`, `integer`, `decimal`, ... turn what comes into what is wanted,
 * - `sentText`, `sentFlag`, `sentList`, `sentObject` refuse what can't be meant, and with it the whole record,
 * - `onlyText`, `onlyNumber`, `onlyInteger`, `isTrue` take the one type and treat every other value as absent.
 */
export type JsonObject = Record<string, unknown>;

export function isObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function isNone(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

function textForm(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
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
 * What a reply holds under "data", where it may hold nothing. A page in place of JSON, such as a hotel's sign-in, must
 * not pass for "nothing there".
 */
export function dataOf(body: unknown): unknown {
  if (typeof body === 'string') throw new FormatError('JSON was expected');
  return onlyObject(body)?.data;
}

/** The same for an object; an empty one when nothing of the kind is there. */
export function dataObject(body: unknown): JsonObject {
  return onlyObject(dataOf(body)) ?? {};
}

export function text(value: unknown): string {
  return isNone(value) ? '' : textForm(value);
}

export function optionalText(value: unknown): string | undefined {
  return isNone(value) ? undefined : textForm(value);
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
  if (typeof value === 'number') return Math.trunc(value);
  return isNone(value) ? undefined : parseInteger(textForm(value));
}

/** 0 for whatever is not a number. */
export function decimal(value: unknown): number {
  if (typeof value === 'number') return value;
  return isNone(value) ? 0 : (parseDecimal(textForm(value)) ?? 0);
}

/** A number, or a text that is one; none for everything else. */
export function numberLike(value: unknown): number | undefined {
  return typeof value === 'number' ? value : parseDecimal(text(value));
}

/** The same for a whole number; a number is cut to its whole part. */
export function integerLike(value: unknown): number | undefined {
  return typeof value === 'number' ? Math.trunc(value) : parseInteger(text(value).trim());
}

export function optionalDecimal(value: unknown): number | undefined {
  return isNone(value) ? undefined : decimal(value);
}

/** A server time or a calendar day; none when it cannot be read. */
export function moment(value: unknown): Moment | undefined {
  return isNone(value) ? undefined : parseMoment(textForm(value));
}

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

export function sentDecimal(value: unknown): number | undefined {
  if (isNone(value)) return undefined;
  if (typeof value !== 'number') throw new FormatError('a number was expected');
  return value;
}

/** Without a list there are no elements. */
export function sentList(value: unknown): unknown[] {
  const elements = value ?? [];
  if (!Array.isArray(elements)) throw new FormatError('a list was expected');
  return elements;
}

/** Where nothing was sent, there is nothing in it. */
export function sentObject(value: unknown): JsonObject {
  const object = value ?? {};
  if (!isObject(object)) throw new FormatError('an object was expected');
  return object;
}

/** The objects in such a list; other elements are left out. */
export function sentObjects(value: unknown): JsonObject[] {
  return sentList(value).filter(isObject);
}

export function onlyText(value: unknown): string | undefined {
  return typeof value === 'string' ? value : undefined;
}

/** As it was sent; none for blanks. */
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

export function onlyMoment(value: unknown): Moment | undefined {
  return typeof value === 'string' ? parseMoment(value) : undefined;
}

/** The calendar day with which a text begins. */
export function onlyDay(value: unknown): Temporal.PlainDate | undefined {
  const day = parseMoment(text(onlyText(value)).slice(0, 10));
  return day instanceof Temporal.PlainDate ? day : undefined;
}

export function onlyFile(value: unknown): File | undefined {
  return value instanceof File ? value : undefined;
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

export function trimmedList(value: unknown): string[] {
  return listOf(value, trimmed);
}

/** What `read` makes of the objects in a list; none of them when the value is no list. */
export function records<T>(value: unknown, read: (json: JsonObject) => T): T[] {
  return listOf(value, onlyObject).map(read);
}

/** What a refusal says of each field: the first sentence, be it one text or a list of them. */
export function fieldMessages(errors: unknown): Record<string, string> {
  const messages = Object.entries(onlyObject(errors) ?? {}).map(([field, said]) => [
    field,
    onlyText(Array.isArray(said) ? said[0] : said),
  ]);
  return Object.fromEntries(messages.filter(([, message]) => message !== undefined));
}
