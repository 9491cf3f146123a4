/*
 * Loads one legal text by its key and turns the JSON answer into title, version and HTML. The
 * repository comes from the container, and the family gives each key a provider of its own, so
 * that texts load and fail apart from one another.
 */
import { family, futureProvider, provider } from '~/core/container';
import { FormatError } from '~/core/utils/errors';
import { isObject, type JsonObject, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { api } from '~/data/api/requests';

export interface LegalDocumentText {
  readonly title: string;
  readonly version: string;
  readonly html: string;
}
export const LegalDocumentText = {
  fromJson: ({ title, version, html }: JsonObject): LegalDocumentText => ({
    title: text(title),
    version: text(version),
    html: text(html),
  }),
};

/** Legal texts are open to everybody, signed in or not. */
export class LegalTextRepository {
  async fetch(key: string): Promise<LegalDocumentText> {
    const body = await api.get(path`/public/legal/${key}`);
    // `fromJson` destructures `data`, so it must be an object by then. Anything else rejects the
    // promise with a `FormatError`.
    if (!isObject(body) || !isObject(body.data)) throw new FormatError('legal');
    return LegalDocumentText.fromJson(body.data);
  }
}

export const legalTextRepositoryProvider = provider(() => new LegalTextRepository(), { name: 'legalTextRepository' });

export const legalTextProvider = family((key: string) =>
  futureProvider((ref) => ref.watch(legalTextRepositoryProvider).fetch(key), { name: 'legalText' }),
);
