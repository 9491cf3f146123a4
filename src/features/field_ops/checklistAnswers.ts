import { family } from '~/core/container';
import { MessageError } from '~/core/utils/errors';
import type { IntakeAnswer } from '~/domain/entities/IntakeAnswer';
import type { IntakeTemplate } from '~/domain/entities/IntakeTemplate';
import { TextController } from '~/ui/form/TextController';

/** What is typed or chosen, by the question's label: questions with the same one share their answer. */
export type ChecklistAnswers = (label: string) => TextController;

export const noAnswers = (): ChecklistAnswers => family((_label: string) => new TextController());

/** What has been answered, in the order of the questions. Fails with a sentence for the user when too little has. */
export function filledAnswers(template: IntakeTemplate | undefined, answers: ChecklistAnswers): IntakeAnswer[] {
  const filled: IntakeAnswer[] = [];
  for (const { label, isRequired } of template?.items ?? []) {
    const value = answers(label).text.trim();
    if (value) filled.push({ label, value });
    else if (isRequired) throw new MessageError(`'${label}' alanı zorunlu.`);
  }
  if (filled.length === 0) throw new MessageError('En az bir kabul cevabı girin.');
  return filled;
}
