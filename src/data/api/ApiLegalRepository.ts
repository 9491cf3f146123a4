import { isObject, records } from '~/core/utils/json';
import { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';
import { sets } from './acts';
import { api } from './requests';

/** Both answer with the documents that still wait for the signed-in member. */
export interface LegalRepository {
  fetchPending(): Promise<PendingLegalDocument[]>;
  accept(keys: readonly string[]): Promise<PendingLegalDocument[]>;
}

export class ApiLegalRepository implements LegalRepository {
  async fetchPending() {
    return parsePending(await api.get('/legal/pending'));
  }

  async accept(keys: readonly string[]) {
    return parsePending(await api.post('/legal/accept', { documents: keys }, sets));
  }
}

function parsePending(body: unknown): PendingLegalDocument[] {
  const pending = isObject(body) && isObject(body.data) ? body.data.pending : undefined;
  return records(pending, PendingLegalDocument.fromJson);
}
