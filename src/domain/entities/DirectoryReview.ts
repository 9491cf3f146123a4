/*
 * Reads customers' reviews in two shapes: the full review, which a workshop's page and the paged
 * list share, and the short excerpt for a list across workshops. A single review that can't be
 * used gives undefined, while a page of reviews is returned even for an unusable body. Both shapes
 * take their rating through stars and fall back to the same name for an unnamed customer.
 */
import { isObject, isTrue, listOf, moment, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { stars } from './directoryReaders';

/**
 * Shown in place of the customer's name when none came.
 */
const SOMEBODY = 'Müşteri';

/** What a customer says of a workshop. */
export interface DirectoryReview {
  readonly id: number;
  readonly rating: number;
  readonly customerName: string;
  readonly comment?: string;
  readonly replyText?: string;
  readonly publishedAt?: Moment;
  /**
   * The server's own text wins. Without one, a verified review gets 'İşe bağlı', and any other has
   * no badge.
   */
  readonly badge?: string;
}

export const DirectoryReview = {
  fromJson(json: unknown): DirectoryReview | undefined {
    const id = isObject(json) ? onlyInteger(json.id) : undefined;
    // The id is the one field that a review must have, and an id of 0 passes.
    if (!isObject(json) || id === undefined) return undefined;
    return {
      id,
      rating: stars(json.rating),
      customerName: trimmed(json.customer_name) ?? SOMEBODY,
      comment: trimmed(json.comment),
      replyText: trimmed(json.reply_text),
      publishedAt: moment(json.published_at),
      badge: trimmed(json.badge) ?? (isTrue(json.verified) ? 'İşe bağlı' : undefined),
    };
  },
};

export interface DirectoryReviewPage {
  readonly reviews: readonly DirectoryReview[];
  readonly currentPage: number;
  readonly lastPage: number;
  /**
   * When the server gives no total, this is the number of reviews read from this page.
   */
  readonly total: number;
}

/**
 * Keeps page numbers at 1 or above: a missing number or 0 becomes 1, and 3 stays 3.
 */
const pageOf = (value: unknown) => Math.max(1, onlyInteger(value) ?? 1);

export const DirectoryReviewPage = {
  fromJson(json: unknown): DirectoryReviewPage {
    const body = onlyObject(json);
    const meta = onlyObject(body?.meta);
    const reviews = listOf(body?.data, DirectoryReview.fromJson);
    return {
      reviews,
      currentPage: pageOf(meta?.current_page),
      lastPage: pageOf(meta?.last_page),
      total: onlyInteger(meta?.total) ?? reviews.length,
    };
  },
};

/** One of the newest reviews of all workshops. */
export interface DirectoryRecentReview {
  readonly rating: number;
  readonly excerpt: string;
  readonly truncated: boolean;
  readonly customerName: string;
  readonly businessName: string;
  readonly businessSlug: string;
  readonly badge?: string;
}

export const DirectoryRecentReview = {
  fromJson(value: unknown): DirectoryRecentReview | undefined {
    const json = onlyObject(value);
    const business = onlyObject(json?.business);
    const [excerpt, businessName, businessSlug] = [json?.excerpt, business?.name, business?.slug].map(trimmed);
    // The excerpt is required here, unlike the comment of a full review, and so are the business's
    // name and slug.
    if (!json || !excerpt || !businessName || !businessSlug) return undefined;
    return {
      rating: stars(json.rating),
      excerpt,
      truncated: isTrue(json.truncated),
      customerName: trimmed(json.customer_name) ?? SOMEBODY,
      businessName,
      businessSlug,
      badge: trimmed(json.badge),
    };
  },
};
