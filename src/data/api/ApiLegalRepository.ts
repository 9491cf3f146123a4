import { isObject, records } from '~/core/utils/json';
import { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';
import { sets } from './acts';
import { DioClient } from './DioClient';
import type { HttpReply } from './HttpRequest';

/** Both answer with the documents that still wait for the signed-in member. */
export interface LegalRepository {
  fetchPending(): Promise<PendingLegalDocument[]>;
  accept(keys: readonly string[]): Promise<PendingLegalDocument[]>;
}

/** Asks the client itself: `api` is not part of the start. */
export class ApiLegalRepository implements LegalRepository {
  async fetchPending() {
    return parsePending(await DioClient.instance.dio.get('/legal/pending'));
  }

  async accept(keys: readonly string[]) {
    return parsePending(await DioClient.instance.dio.post('/legal/accept', { documents: keys }, sets));
  }
}

function parsePending({ data: body }: HttpReply): PendingLegalDocument[] {
  const pending = isObject(body) && isObject(body.data) ? body.data.pending : undefined;
  return records(pending, PendingLegalDocument.fromJson);
}
