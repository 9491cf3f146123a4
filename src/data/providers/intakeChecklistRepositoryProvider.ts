/*
 * Provides the intake checklist repository, built from the API class without arguments and seen by
 * users as the domain interface.
 */
import { provider } from '~/core/container';
import { ApiIntakeChecklistRepository } from '~/data/api/ApiIntakeChecklistRepository';
import type { IntakeChecklistRepository } from '~/domain/repositories/IntakeChecklistRepository';

export const intakeChecklistRepositoryProvider = provider(
  (): IntakeChecklistRepository => new ApiIntakeChecklistRepository(),
  {
    name: 'intakeChecklistRepository',
  },
);
