/*
 * Reads a legal document's title, version and HTML from JSON, turning each of the three into a
 * string.
 */
import { type JsonObject, text } from '~/core/utils/json';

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
