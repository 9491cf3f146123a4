import { keyOf } from '~/core/container/keyOf';
import type { FilledChecklist } from '~/domain/repositories/IntakeChecklistRepository';

/** Without the places of the marks, which the server may round. */
const wordsOf = ({ answers, damageMarks, customerSigned }: FilledChecklist) =>
  keyOf({ answers, customerSigned, marks: damageMarks.map(({ x, y, ...mark }) => mark) });

export const isSameChecklist = (one: FilledChecklist, other: FilledChecklist): boolean =>
  wordsOf(one) === wordsOf(other);
