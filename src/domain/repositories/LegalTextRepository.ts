import type { LegalDocumentText } from '~/domain/entities/LegalDocumentText';

/** Legal texts are open to everybody, signed in or not. */
export interface LegalTextRepository {
  fetch(key: string): Promise<LegalDocumentText>;
}
