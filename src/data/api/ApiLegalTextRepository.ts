/*
 * Fetches one legal text by its key. The path tag encodes the key, so one that holds slashes
 * cannot change the address.
 */
import { FormatError } from '~/core/utils/errors';
import { isObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { LegalDocumentText } from '~/domain/entities/LegalDocumentText';
import type { LegalTextRepository } from '~/domain/repositories/LegalTextRepository';
import { api } from './requests';

export class ApiLegalTextRepository implements LegalTextRepository {
  async fetch(key: string) {
    const body = await api.get(path`/public/legal/${key}`);
    // Missing fields are tolerated later, a missing document is not.
    if (!isObject(body) || !isObject(body.data)) throw new FormatError('legal');
    return LegalDocumentText.fromJson(body.data);
  }
}
