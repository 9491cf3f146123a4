import type { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';

/** Both answer with the documents that still wait for the signed-in member. */
export interface LegalRepository {
  fetchPending(): Promise<PendingLegalDocument[]>;
  accept(keys: readonly string[]): Promise<PendingLegalDocument[]>;
}
