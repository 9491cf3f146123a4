import { fieldNames } from './fieldNames.ts';

/**
 * What a route takes under one name:
 * `body(c, { type: oneOf(TYPES), due_date: optional(day), due_km: optional(whole) })`.
 */
export interface Field<T> {
  /** The value as it is kept; none when the field cannot hold what was sent. */
  readonly read: (sent: unknown) => T | undefined;
  /** What there should be instead, as in "Yıl alanı … olmalıdır." */
  readonly wanted: string;
  readonly isOptional?: boolean;
}

export type Fields = Readonly<Record<string, Field<unknown>>>;

type Value<F> = F extends Field<infer T> ? T : never;
type OptionalName<F> = { [Name in keyof F]: undefined extends Value<F[Name]> ? Name : never }[keyof F];

/** The values of such fields. */
export type Sent<F> = { [Name in Exclude<keyof F, OptionalName<F>>]: Value<F[Name]> } & {
  [Name in OptionalName<F>]?: Value<F[Name]>;
};

const isBlank = (sent: unknown) => sent === undefined || sent === null || (typeof sent === 'string' && !sent.trim());

/**
 * What was sent under the names of the fields, and what is wrong with it. An optional field that is blank holds null.
 */
export function readFields<F extends Fields>(sent: Readonly<Record<string, unknown>>, fields: F) {
  const values: Record<string, unknown> = {};
  const errors: Record<string, string[]> = {};
  for (const [name, { read, wanted, isOptional }] of Object.entries(fields)) {
    const isMissing = isBlank(sent[name]);
    const value = isMissing ? null : read(sent[name]);
    const called = fieldNames[name] ?? name.replaceAll('_', ' ');
    if (isMissing && !isOptional) errors[name] = [`${called} alanı zorunludur.`];
    else if (value === undefined) errors[name] = [`${called} alanı ${wanted} olmalıdır.`];
    else if (sent[name] !== undefined) values[name] = value;
  }
  return { values: values as Sent<F>, errors };
}

/** May be left out, and cleared by sending it blank. */
export const optional = <T>(field: Field<T>): Field<T | null | undefined> => ({ ...field, isOptional: true });

const textLike = (wanted: string, isOne: (text: string) => boolean): Field<string> => ({
  wanted,
  read: (sent) => (typeof sent === 'string' && isOne(sent) ? sent : undefined),
});

export const textUpTo = (most: number) =>
  textLike(`en fazla ${most} karakterlik bir metin`, ({ length }) => length <= most);

export const text = textUpTo(255);
/** What somebody tells in their own words. */
export const words = textUpTo(5_000);
export const email = textLike('geçerli bir e-posta adresi', (sent) => /^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(sent.trim()));
export const phone = textLike('geçerli bir telefon numarası', (sent) => /^(\D*\d){10,15}\D*$/.test(sent));

function isTold(read: (text: string) => unknown, text: string): boolean {
  try {
    return Boolean(read(text));
  } catch {
    return false;
  }
}

/** "2025-03-14" */
export const day = textLike('geçerli bir tarih', (sent) => sent.length === 10 && isTold(Temporal.PlainDate.from, sent));
/** "2025-03-13T21:00:00.000Z" */
export const time = textLike('geçerli bir zaman', (sent) => isTold(Temporal.Instant.from, sent));

/** "22:00" */
export const time24 = textLike('geçerli bir saat', (sent) => /^([01]\d|2[0-3]):[0-5]\d$/.test(sent));

export const oneOf = <T extends string | number>(values: readonly T[]): Field<T> => ({
  wanted: 'seçeneklerden biri',
  read: (sent) => values.find((value) => value === sent),
});

const numberLike = (wanted: string, isOne: (value: number) => boolean): Field<number> => ({
  wanted,
  read(sent) {
    // Forms and addresses hold texts only.
    const value = typeof sent === 'string' ? Number(sent) : sent;
    return typeof value === 'number' && isOne(value) ? value : undefined;
  },
});

const MOST = 99_999_999;

export const between = (least: number, most: number) =>
  numberLike(`${least} ile ${most} arasında bir sayı`, (value) => value >= least && value <= most);

export const wholeBetween = (least: number, most: number) =>
  numberLike(
    `${least} ile ${most} arasında bir tam sayı`,
    (value) => Number.isInteger(value) && value >= least && value <= most,
  );

/** Kilometres, pieces, days. */
export const whole = { ...wholeBetween(0, MOST), wanted: 'sıfır ya da daha büyük bir tam sayı' };
/** In lira. */
export const amount = { ...between(0, MOST), wanted: 'sıfır ya da daha büyük bir tutar' };
/** In lira, and not for nothing. */
export const price = { ...between(0.01, MOST), wanted: 'sıfırdan büyük bir tutar' };
/** Of another record. */
export const id = { ...wholeBetween(1, Number.MAX_SAFE_INTEGER), wanted: 'bir kaydın numarası' };

/** For what the server only keeps. */
export const anything: Field<unknown> = { wanted: 'dolu', read: (sent) => sent };

const FLAGS = new Map(Object.entries({ true: true, 1: true, false: false, 0: false }));

export const flag: Field<boolean> = { wanted: 'evet ya da hayır', read: (sent) => FLAGS.get(String(sent)) };

export const upload: Field<File> = {
  wanted: 'bir dosya',
  read: (sent) => (sent instanceof File ? sent : undefined),
};

/** Drawings are none: as a page, they could run scripts. */
export const picture: Field<File> = {
  wanted: 'bir fotoğraf',
  read: (sent) => (sent instanceof File && /^image\/(?!svg)/.test(sent.type) ? sent : undefined),
};

/** Fields under one name. */
export const group = <F extends Fields>(fields: F): Field<Sent<F>> => ({
  wanted: 'eksiksiz',
  read(sent) {
    const { values, errors } = readFields(Object(sent), fields);
    return Object.keys(errors).length === 0 ? values : undefined;
  },
});

const listLike = <T>(wanted: string, read: Field<T>['read']): Field<T[]> => ({
  wanted,
  read(sent) {
    const elements = Array.isArray(sent) ? sent.map(read) : [undefined];
    return elements.includes(undefined) ? undefined : (elements as T[]);
  },
});

/** Rows of the same fields. */
export const listOf = <F extends Fields>(fields: F) =>
  listLike('eksiksiz satırlardan oluşan bir liste', group(fields).read);
/** Such as the trades of a workshop. */
export const texts = listLike('bir liste', text.read);
