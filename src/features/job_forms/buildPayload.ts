import { isEmptyValue } from '~/domain/entities/job_forms/isEmptyValue';
import type { JobFormPayload } from '~/domain/repositories/JobFormRepository';
import { JobFormDef } from './JobFormDef';
import { type Answers, visibleFields } from './visibleFields';

/**
 * What is sent when a form is saved: the answers to what is asked now. The server keeps nothing else of the record, so
 * that answers to fields of a newer app, which this one does not know, go back as they came.
 */
export function buildPayload(def: JobFormDef, answers: Answers, shared: ReadonlySet<string>): JobFormPayload {
  const known = new Set(JobFormDef.fields(def).map(({ code }) => code));
  const unknown = Object.keys(answers).filter((code) => !known.has(code));
  const answered = visibleFields(def, answers).filter(({ code }) => !isEmptyValue(answers[code]));
  const codes = [...answered.map(({ code }) => code), ...unknown];
  const shareable = new Set([
    ...answered.filter(({ shareableWithCustomer }) => shareableWithCustomer).map(({ code }) => code),
    ...unknown,
  ]);
  return {
    values: Object.fromEntries(codes.map((code) => [code, answers[code]])),
    share: [...shared].filter((code) => shareable.has(code)),
  };
}
