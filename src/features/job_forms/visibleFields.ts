import type { JsonObject } from '~/core/utils/json';
import type { JobFormDef } from './JobFormDef';
import type { JobFormFieldDef } from './JobFormFieldDef';
import type { VisibleWhen } from './VisibleWhen';

/** The answers of a form by the codes of its fields; nothing or null where there is none. */
export type Answers = Readonly<JsonObject>;

export function isVisible(condition: VisibleWhen | undefined, answers: Answers): boolean {
  return !condition || (answers[condition.field] ?? undefined) === (condition.equals ?? undefined);
}

/** What is asked, as long as the answers stay as they are. */
export const visibleFields = ({ sections }: JobFormDef, answers: Answers): JobFormFieldDef[] =>
  sections
    .filter(({ visibleWhen }) => isVisible(visibleWhen, answers))
    .flatMap(({ fields }) => fields.filter(({ visibleWhen }) => isVisible(visibleWhen, answers)));
