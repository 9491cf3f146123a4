import { type JsonObject, listOf, onlyText, text } from '~/core/utils/json';

/** A legal text in a version that the member has yet to accept. */
export interface PendingLegalDocument {
  readonly key: string;
  readonly title: string;
  readonly version: string;
  /** What differs from the version before. */
  readonly changes: readonly string[];
}
export const PendingLegalDocument = {
  fromJson: ({ key, title, version, changes }: JsonObject): PendingLegalDocument => ({
    key: text(key),
    title: text(title),
    version: text(version),
    changes: listOf(changes, onlyText).filter((change) => change.trim()),
  }),
};
