import type { SetupChecklist } from '~/domain/entities/SetupChecklist';

export interface SupportRepository {
  /** None when the server has none for this workshop. */
  setupChecklist(): Promise<SetupChecklist | undefined>;
}
