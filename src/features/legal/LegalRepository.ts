/*
 * Asks the server which legal documents the signed-in member still has to accept, and reports the
 * ones just accepted. Both requests go through the shared client and end in the same parser, so a
 * caller can replace its list with either answer.
 */
import { provider } from '~/core/container';
import { isObject, listOf, onlyObject } from '~/core/utils/json';
import { DioClient } from '~/data/api/DioClient';
import { PendingLegalDocument } from './PendingLegalDocument';

/** Both answer with the documents that still wait for the signed-in member. */
export interface LegalRepository {
  fetchPending(): Promise<PendingLegalDocument[]>;
  accept(keys: readonly string[]): Promise<PendingLegalDocument[]>;
}

export class ApiLegalRepository implements LegalRepository {
  async fetchPending() {
    const { data } = await DioClient.instance.dio.get('/legal/pending');
    return parsePending(data);
  }

  async accept(keys: readonly string[]) {
    // The answer is the list that remains, so no second request is needed to learn whether
    // anything still waits.
    const { data } = await DioClient.instance.dio.post('/legal/accept', { documents: keys });
    return parsePending(data);
  }
}

/**
 * The list is looked for at `data.pending`. If the body or its `data` is no object, `listOf` is
 * handed undefined instead of a property access throwing here.
 */
function parsePending(body: unknown): PendingLegalDocument[] {
  const pending = isObject(body) && isObject(body.data) ? body.data.pending : undefined;
  return listOf(pending, onlyObject).map(PendingLegalDocument.fromJson);
}

export const legalRepositoryProvider = provider<LegalRepository>(() => new ApiLegalRepository(), {
  name: 'legalRepository',
});
