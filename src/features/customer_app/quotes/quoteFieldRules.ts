/*
 * Checks the single fields of a quote request and puts phone numbers into one form. The problem
 * functions share a contract: they return a message for the customer, or undefined when the value
 * will do. They depend only on their arguments and fixed limits, so the current year and the least
 * number of photos are passed in.
 */
import { toE164 } from '~/core/utils/toE164';
import { MOST_PHOTOS } from '~/domain/entities/customer_quotes/QuoteReach';

const FIRST_YEAR = 1950;

/** "05321234567", however it was typed; none for what is no mobile number. */
export const normalizeQuotePhone = (typed: string): string | undefined => toE164(typed)?.replace('+90', '0');

/**
 * An empty field and an unusable number get different messages, so the blank check has to come
 * first.
 */
export function quotePhoneProblem(typed: string): string | undefined {
  if (!typed.trim()) return 'Telefon numaranı yaz.';
  return normalizeQuotePhone(typed) ? undefined : 'Cep telefonunu 05XX XXX XX XX biçiminde yaz.';
}

/**
 * Each two-letter string is taken apart into a key and its value: "ÇC" maps Ç to C.
 */
const LATIN = new Map(['ÇC', 'ĞG', 'ÖO', 'ŞS', 'ÜU'].map(([turkish, latin]) => [turkish, latin]));

/**
 * Counts the letters and digits of a plate after bringing them to A-Z and 0-9. The forms of i are
 * replaced first, because İ would survive toUpperCase and then be dropped by the last step. "34
 * abç 123" becomes "34ABC123" and counts 8.
 */
const plateSigns = (plate: string) =>
  plate
    .replace(/[iıİ]/g, 'I')
    .toUpperCase()
    .replace(/[ÇĞÖŞÜ]/g, (letter) => LATIN.get(letter) ?? letter)
    .replace(/[^A-Z0-9]/g, '').length;

export function quotePlateProblem(typed: string): string | undefined {
  const plate = typed.trim();
  if (!plate) return 'Plakayı yaz.';
  const signs = plateSigns(plate);
  // The pattern admits letters and digits of any script, spaces and hyphens, while the count
  // covers only what can be brought to A-Z and 0-9. So "34/ABC/123" fails for its slashes, and a
  // plate in Cyrillic letters can fail for too few signs.
  if (/^[\p{L}\p{N}\s-]+$/u.test(plate) && signs >= 4 && signs <= 12) return undefined;
  return 'Plakayı yaz: 4-12 harf ya da rakam (ör. 34 ABC 123).';
}

/** What is wrong with a typed model year, which may be left empty. */
export function quoteYearProblem(typed: string, thisYear: number): string | undefined {
  const year = typed.trim();
  if (!year) return undefined;
  if (!/^[0-9]{4}$/.test(year)) return 'Model yılını 4 haneyle yaz.';
  // Next year's models are allowed: in 2024 the range runs from 1950 to 2025, both included.
  const isPossible = Number(year) >= FIRST_YEAR && Number(year) <= thisYear + 1;
  return isPossible ? undefined : `Model yılı ${FIRST_YEAR} ile ${thisYear + 1} arasında olmalı.`;
}

export function quoteDescriptionProblem(typed: string): string | undefined {
  // By what the reader sees: an emoji is one.
  const length = [...typed.trim()].length;
  if (length < 20) return 'Derdini en az 20 karakterle anlat.';
  return length > 1000 ? 'Açıklama en çok 1000 karakter olabilir.' : undefined;
}

/**
 * With a least of 0 no photo is needed; exactly MOST_PHOTOS is still accepted.
 */
export function quotePhotoProblem(photos: number, least: number): string | undefined {
  if (photos < least) return `En az ${least} fotoğraf ekle.`;
  return photos > MOST_PHOTOS ? `En çok ${MOST_PHOTOS} fotoğraf ekleyebilirsin.` : undefined;
}

/** "24 saat", "90 dakika" */
export const quoteDurationLabel = (minutes: number): string =>
  minutes % 60 === 0 ? `${minutes / 60} saat` : `${minutes} dakika`;
