import type { DamageMark } from '~/domain/entities/DamageMark';
import { type ChecklistAnswers, noAnswers } from './checklistAnswers';

/** A checklist that is being filled in. */
export interface ChecklistDraft {
  readonly templateId?: string;
  readonly answers: ChecklistAnswers;
  readonly damageMarks: readonly DamageMark[];
  /** Of the next mark. */
  readonly damageType: string;
  readonly customerSigned: boolean;
}

export const ChecklistDraft = {
  empty: (): ChecklistDraft => ({
    answers: noAnswers(),
    damageMarks: [],
    damageType: 'scratch',
    customerSigned: false,
  }),

  /** For the next one, which is likely to be of the same kind. */
  emptied: ({ templateId, damageType }: ChecklistDraft): ChecklistDraft => ({
    ...ChecklistDraft.empty(),
    templateId,
    damageType,
  }),
};
