import { FormatError } from '~/core/utils/errors';
import { isObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { LegalDocumentText } from '~/domain/entities/LegalDocumentText';
import { api } from './requests';

/** Legal texts are open to everybody, signed in or not. */
export class LegalTextRepository {
  async fetch(key: string): Promise<LegalDocumentText> {
    const body = await api.get(path`/public/legal/${key}`);
    if (!isObject(body) || !isObject(body.data)) throw new FormatError('legal');
    return LegalDocumentText.fromJson(body.data);
  }
}
