/*
 * Reads a question on a lead, which needs both an id and a text, and tells whether it was
 * answered.
 */
import { filledText, onlyObject, onlyText } from '~/core/utils/json';

/** What another workshop wants to know about a lead. */
export interface JobPoolQuestion {
  readonly id: string;
  readonly questionText: string;
  readonly answerText?: string;
  readonly askerName?: string;
}

export const JobPoolQuestion = {
  tryParse(value: unknown): JobPoolQuestion | undefined {
    const json = onlyObject(value);
    const id = filledText(json?.id);
    const questionText = onlyText(json?.question_text);
    // A missing answer is no reason to refuse: the question is simply still open.
    if (id === undefined || questionText === undefined) return undefined;
    return { id, questionText, answerText: onlyText(json?.answer_text), askerName: onlyText(json?.asker_name) };
  },

  // An empty answer counts as none, just like a missing one.
  isAnswered: ({ answerText }: JobPoolQuestion): boolean => Boolean(answerText),
};
