import type { SetupChecklist } from '~/domain/entities/SetupChecklist';
import type { SupportList } from '~/domain/entities/SupportList';

export interface NewSupportRequest {
  /** The key of a `SupportCategory`. */
  readonly category: string;
  readonly subject: string;
  readonly message: string;
  /** May be empty. */
  readonly phone: string;
}

export interface SupportRepository {
  list(): Promise<SupportList>;
  /** Answers with a sentence that confirms it. */
  create(request: NewSupportRequest, idempotencyKey: string): Promise<string>;
  /** None when the server has none for this workshop. */
  setupChecklist(): Promise<SetupChecklist | undefined>;
}
