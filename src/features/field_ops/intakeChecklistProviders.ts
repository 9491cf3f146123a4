/*
 * Supplies the intake templates and the checklist filed for an order, both from one repository.
 * The templates are read without an argument, the checklist by its order's id.
 */
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import { recordData, workshopData } from '~/features/providers/serverData';

export const intakeTemplatesProvider = workshopData(
  'intakeTemplates',
  intakeChecklistRepositoryProvider,
  (checklists) => checklists.getTemplates(),
  [],
);

/** By order; none until it has been filled in. */
export const intakeChecklistProvider = recordData(
  'intakeChecklist',
  intakeChecklistRepositoryProvider,
  (checklists, orderId) => checklists.getChecklist(orderId),
);
