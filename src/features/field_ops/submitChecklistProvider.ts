import { seekAmong } from '~/core/data/lookFirst';
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import type { FilledChecklist } from '~/domain/repositories/IntakeChecklistRepository';
import { isSameChecklist } from '~/features/intake_mode/isSameChecklist';
import { memberWish } from '~/features/providers/memberWish';
import { intakeChecklistProvider } from './intakeChecklistProviders';

interface OrderChecklist extends FilledChecklist {
  readonly orderId: string;
}

/** An order shows its latest one only, which is known by its time on the server. */
const latest = (checklist: IntakeChecklist | undefined) =>
  checklist ? [{ ...checklist, id: `${checklist.completedAt}` }] : [];

/** Those of an order are never changed: who corrects one fills in another. */
export const submitChecklistProvider = memberWish(
  'submitChecklist',
  intakeChecklistRepositoryProvider,
  (checklists, { orderId, ...filled }: OrderChecklist): Promise<IntakeChecklist> =>
    checklists.submitChecklist(orderId, filled),
  (checklists, container) =>
    seekAmong<OrderChecklist, IntakeChecklist & { id: string }>({
      known: ({ orderId }) => latest(container.read(intakeChecklistProvider(orderId)).value),
      load: async ({ orderId }) => latest(await checklists.getChecklist(orderId)),
      isOf: isSameChecklist,
    }),
);
