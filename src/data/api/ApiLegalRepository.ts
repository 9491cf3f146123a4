/*
 * Fetches the legal texts a member still has to accept and sends the acceptance. Both calls answer
 * with the list of what is pending, which goes through the same parser.
 */
import { isObject, records } from '~/core/utils/json';
import { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';
import type { LegalRepository } from '~/domain/repositories/LegalRepository';
import { sets } from './acts';
import { DioClient } from './DioClient';
import type { HttpReply } from './HttpRequest';

/** Asks the client itself: `api` is not part of the start. */
export class ApiLegalRepository implements LegalRepository {
  async fetchPending() {
    return parsePending(await DioClient.instance.dio.get('/legal/pending'));
  }

  async accept(keys: readonly string[]) {
    return parsePending(await DioClient.instance.dio.post('/legal/accept', { documents: keys }, sets));
  }
}

/**
 * A body without a list at data.pending yields no documents instead of an error, so an empty
 * result does not prove that the server had nothing pending.
 */
function parsePending({ data: body }: HttpReply): PendingLegalDocument[] {
  const pending = isObject(body) && isObject(body.data) ? body.data.pending : undefined;
  return records(pending, PendingLegalDocument.fromJson);
}
