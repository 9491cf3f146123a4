import { isObject, parseDecimal, text } from '~/core/utils/json';
import { isEmptyValue, isNothing } from '~/domain/entities/job_forms/isEmptyValue';
import { withUnit } from '~/domain/entities/job_forms/unitLabel';
import type { JobFormDef } from './JobFormDef';
import { JobFormFieldDef } from './JobFormFieldDef';
import { type Answers, visibleFields } from './visibleFields';

/** What is wrong with the answers, by the codes of their fields. */
export interface FormCheck {
  /** Keep the form from being saved. */
  readonly errors: Readonly<Record<string, string>>;
  /** Only make people look again. */
  readonly warnings: Readonly<Record<string, string>>;
}

interface Finding {
  readonly error?: string;
  readonly warning?: string;
}

/** "2025-03-07T09:05", as the clock on the wall shows it. */
export const kDateTimePattern = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}$/;

/** None for what no number can be made of. */
function numberOf(answer: unknown): number | undefined {
  const number = typeof answer === 'number' ? answer : parseDecimal(text(answer));
  return Number.isFinite(number) ? number : undefined;
}

function numberError(field: JobFormFieldDef, number: number): string | undefined {
  const { min, max, unit } = field;
  if (JobFormFieldDef.isInteger(field) && !Number.isInteger(number)) return 'Tam sayı girin.';
  if (min !== undefined && number < min) return `En az ${withUnit(min, unit)}`;
  if (max !== undefined && number > max) return `En fazla ${withUnit(max, unit)}`;
  return undefined;
}

function numberWarning({ warnMin, warnMax, unit }: JobFormFieldDef, number: number): string | undefined {
  if (warnMax !== undefined && number > warnMax) return `${withUnit(warnMax, unit)} üstünde — emin misiniz?`;
  if (warnMin !== undefined && number < warnMin) return `${withUnit(warnMin, unit)} altında — emin misiniz?`;
  return undefined;
}

/** The first error ends it. */
function checkNumbers(field: JobFormFieldDef, answers: readonly unknown[]): Finding {
  let warning: string | undefined;
  for (const answer of answers.filter((one) => !isNothing(one))) {
    const number = numberOf(answer);
    if (number === undefined) return { error: 'Sayı girin.', warning };
    const error = numberError(field, number);
    if (error) return { error, warning };
    warning = numberWarning(field, number) ?? warning;
  }
  return { warning };
}

function checkAnswer(field: JobFormFieldDef, answer: unknown): Finding {
  const { type, required, maxPhotos = Number.POSITIVE_INFINITY } = field;
  if (isEmptyValue(answer)) return required ? { error: 'Zorunlu alan.' } : {};
  const count = Array.isArray(answer) ? answer.length : 0;
  switch (type) {
    case 'number':
    case 'integer':
      return checkNumbers(field, [answer]);
    case 'measure_table':
    case 'before_after':
      return checkNumbers(field, isObject(answer) ? Object.values(answer) : []);
    case 'photo':
      return count > maxPhotos ? { error: `En çok ${maxPhotos} fotoğraf.` } : {};
    case 'audio':
      return count > 1 ? { error: 'En çok 1 ses kaydı.' } : {};
    case 'datetime':
      return kDateTimePattern.test(text(answer)) ? {} : { error: 'Tarih ve saat girin.' };
    default:
      return {};
  }
}

/**
 * Looks at what is asked now. What is hidden can't be wrong, nor can amounts be put right by those who don't see them.
 */
export function checkValues(def: JobFormDef, answers: Answers, { seesAmounts = true } = {}): FormCheck {
  const errors: Record<string, string> = {};
  const warnings: Record<string, string> = {};
  for (const field of visibleFields(def, answers)) {
    if (JobFormFieldDef.isAmount(field) && !seesAmounts) continue;
    const { error, warning } = checkAnswer(field, answers[field.code]);
    if (error) errors[field.code] = error;
    if (warning) warnings[field.code] = warning;
  }
  return { errors, warnings };
}
