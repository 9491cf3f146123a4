/*
 * Turns the server's preview reply into the card that customers see in their lists, plus an
 * optional rotation that `BoostRotation` parses by itself. The card is always present, even when
 * the reply has none, whereas the rotation may be undefined.
 */
import { joined } from '~/core/utils/joined';
import { filledText, integer, type JsonObject, onlyObject, optionalDecimal, text } from '~/core/utils/json';
import { BoostRotation } from './BoostRotation';

/** A workshop in the customers' lists. */
export interface ShowcaseCardData {
  readonly name: string;
  readonly district?: string;
  readonly city?: string;
  readonly coverUrl?: string;
  readonly coverThumb?: string;
  readonly ratingAvg?: number;
  readonly ratingCount: number;
  readonly ratingNote?: string;
}

export const ShowcaseCardData = {
  /** "Kadıköy / İstanbul" */
  locationText: ({ district, city }: Pick<ShowcaseCardData, 'district' | 'city'>): string =>
    joined([district, city].map(filledText), ' / '),
};

/** How customers see the workshop in their lists, and among how many. */
export interface ShowcasePreview {
  readonly card: ShowcaseCardData;
  readonly rotation?: BoostRotation;
}

export const ShowcasePreview = {
  fromJson(json: JsonObject): ShowcasePreview {
    // An empty object stands in for a missing card, so each field falls back by itself: the rating
    // count to 0, the average to undefined. That keeps "no rating sent" apart from a rating of 0.
    const card = onlyObject(json.card) ?? {};
    const cover = onlyObject(card.cover_photo);
    return {
      card: {
        name: text(card.name),
        district: filledText(card.district),
        city: filledText(card.city),
        coverUrl: filledText(cover?.url),
        coverThumb: filledText(cover?.thumb),
        ratingAvg: optionalDecimal(card.rating_avg),
        ratingCount: integer(card.rating_count) ?? 0,
        ratingNote: filledText(card.rating_note),
      },
      rotation: BoostRotation.tryParse(json.rotation),
    };
  },
};
