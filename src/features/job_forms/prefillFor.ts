import { type JsonObject, listOf, onlyFilledText, onlyText } from '~/core/utils/json';
import { JobFormDef } from './JobFormDef';
import type { JobFormFieldDef } from './JobFormFieldDef';

/** What can be made of a proposal: words and choices, but no measurements, which somebody has to take. */
function proposed({ type, options, maxLength }: JobFormFieldDef, value: unknown): unknown {
  const isOption = (choice: unknown) => options.some((option) => option.value === choice);
  if (type === 'text') return onlyFilledText(value)?.slice(0, maxLength);
  if (type === 'select') return isOption(value) ? value : undefined;
  if (type !== 'multi_select') return undefined;
  const chosen = listOf(value, onlyText).filter(isOption);
  return chosen.length > 0 ? chosen : undefined;
}

/** The answers with which a new form begins, from what the server proposes. */
export function prefillFor(def: JobFormDef, prefill: Readonly<JsonObject>): JsonObject {
  const answers = JobFormDef.fields(def).map((field) => [field.code, proposed(field, prefill[field.code])] as const);
  return Object.fromEntries(answers.filter(([, answer]) => answer !== undefined));
}
