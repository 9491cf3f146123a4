import { filledText, type JsonObject, onlyFlag, text } from '~/core/utils/json';

/** A picture of the workshop's public page. */
export interface ShowcasePhoto {
  /** None for one that the workshop has only linked to: it can be shown, not deleted or made the cover. */
  readonly id?: string;
  readonly url: string;
  readonly thumbUrl?: string;
  readonly own?: boolean;
  readonly isCover?: boolean;
}

export const ShowcasePhoto = {
  fromJson: (json: JsonObject): ShowcasePhoto => ({
    id: json.uploaded === false ? undefined : filledText(json.id),
    url: text(json.url),
    thumbUrl: filledText(json.thumb_url ?? json.medium_url),
    own: onlyFlag(json.own),
    isCover: onlyFlag(json.is_cover),
  }),

  isOwnStorage: ({ own, id }: ShowcasePhoto): boolean => own ?? id !== undefined,
};
