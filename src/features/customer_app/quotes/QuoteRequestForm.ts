import { listOf, onlyObject, onlyText, parseDecimal, text } from '~/core/utils/json';
import { isEmptyValue } from '~/domain/entities/job_forms/isEmptyValue';
import { JobFormFieldDef } from '~/features/job_forms/JobFormFieldDef';
import { type Answers, isVisible } from '~/features/job_forms/visibleFields';

const TYPES = ['text', 'integer', 'number', 'boolean', 'select', 'multi_select'];

/** What a trade wants to know beyond what every request says. All of it may be left out. */
export interface QuoteRequestForm {
  readonly fields: readonly JobFormFieldDef[];
  /** Which photographs help. */
  readonly photoGuide: readonly string[];
}

const isNumeric = ({ type }: JobFormFieldDef) => type === 'integer' || type === 'number';

/** Typed numbers are kept as they were typed; those of a stored draft are numbers. */
const numberOf = (answer: unknown) => (typeof answer === 'number' ? answer : parseDecimal(text(answer)));

function numberProblem({ label, min, max }: JobFormFieldDef, answer: unknown): string | undefined {
  const number = numberOf(answer);
  const isRight = number !== undefined && number >= (min ?? number) && number <= (max ?? number);
  if (isRight) return undefined;
  const hasBounds = min !== undefined && max !== undefined;
  return hasBounds ? `${label} ${min} ile ${max} arasında olmalı.` : `${label} sayı olmalı.`;
}

export const QuoteRequestForm = {
  /** What is asked, as long as the answers stay as they are. */
  visible: ({ fields }: QuoteRequestForm, answers: Answers): JobFormFieldDef[] =>
    fields.filter(({ visibleWhen }) => isVisible(visibleWhen, answers)),

  /** What is sent: no question that is hidden or open, and no box that is not ticked. */
  payload: (form: QuoteRequestForm, answers: Answers): Answers =>
    Object.fromEntries(
      QuoteRequestForm.visible(form, answers)
        .map((field) => ({ field, answer: answers[field.code] }))
        .filter(({ answer }) => answer !== false && !isEmptyValue(answer))
        .map(({ field, answer }) => [field.code, isNumeric(field) ? (numberOf(answer) ?? answer) : answer]),
    ),

  /** The first thing that is wrong with the answers. */
  problem(form: QuoteRequestForm, answers: Answers): string | undefined {
    for (const field of QuoteRequestForm.visible(form, answers).filter(isNumeric)) {
      const answer = answers[field.code];
      const problem = isEmptyValue(answer) ? undefined : numberProblem(field, answer);
      if (problem) return problem;
    }
    return undefined;
  },
};

/** By the trade's key. What can't be read is left out, unless it is the whole file. */
export function parseQuoteRequestForms(file: string): ReadonlyMap<string, QuoteRequestForm> {
  const trades = listOf(onlyObject(JSON.parse(file))?.trades, (trade): [string, QuoteRequestForm] | undefined => {
    const json = onlyObject(trade);
    const [key, form] = [onlyText(json?.key), onlyObject(json?.request_form)];
    if (key === undefined || !form) return undefined;
    const fields = listOf(form.fields, onlyObject).filter(({ type }) => TYPES.includes(text(onlyText(type))));
    return [key, { fields: fields.map(JobFormFieldDef.fromMap), photoGuide: listOf(form.photo_guide, onlyText) }];
  });
  return new Map(trades);
}
