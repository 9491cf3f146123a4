import { readEnum } from '~/core/utils/enums';
import { decimal, type JsonObject, text } from '~/core/utils/json';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';

/** What the server takes a photo for. */
export interface PhotoTagSuggestion {
  readonly category: PhotoCategory;
  readonly confidence: number;
  readonly reason: string;
  readonly currentCategory?: PhotoCategory;
}

export const PhotoTagSuggestion = {
  fromJson: ({ category, confidence, reason, current_category: current }: JsonObject): PhotoTagSuggestion => ({
    category: readEnum(PhotoCategory, category, 'other'),
    confidence: decimal(confidence),
    reason: text(reason),
    currentCategory: (current ?? undefined) && readEnum(PhotoCategory, current, 'other'),
  }),
};
