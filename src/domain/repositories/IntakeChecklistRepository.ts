import type { DamageMark } from '~/domain/entities/DamageMark';
import type { IntakeAnswer } from '~/domain/entities/IntakeAnswer';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import type { IntakeTemplate } from '~/domain/entities/IntakeTemplate';

export interface FilledChecklist {
  readonly answers: readonly IntakeAnswer[];
  readonly customerSigned: boolean;
  readonly damageMarks: readonly DamageMark[];
  readonly templateId?: string;
}

export interface IntakeChecklistRepository {
  getTemplates(): Promise<IntakeTemplate[]>;
  /** None until the order's checklist has been filled in. */
  getChecklist(orderId: string): Promise<IntakeChecklist | undefined>;
  /** Files another one with the order, whose latest is `known` to the user. */
  submitChecklist(orderId: string, checklist: FilledChecklist, known?: IntakeChecklist): Promise<IntakeChecklist>;
}
