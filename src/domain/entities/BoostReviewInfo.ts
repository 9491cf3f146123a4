/*
 * Reads the review state of an ad and answers questions about its status.
 */
import { filledText, onlyObject } from '~/core/utils/json';

/** The platform's review of what an ad says. */
export interface BoostReviewInfo {
  readonly status: string;
  readonly label: string;
  readonly reason?: string;
}

export const BoostReviewInfo = {
  fromJson(value: unknown): BoostReviewInfo | undefined {
    const json = onlyObject(value);
    const status = filledText(json?.status);
    // Without a status there is no review, even if a label or reason was sent; a missing label is
    // replaced by the raw status.
    if (!status) return undefined;
    return { status, label: filledText(json?.label) ?? status, reason: filledText(json?.reason) };
  },

  inReview: ({ status }: BoostReviewInfo): boolean => status === 'in_review',
  changesRequested: ({ status }: BoostReviewInfo): boolean => status === 'changes_requested',
};
