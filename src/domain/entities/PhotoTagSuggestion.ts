import { optionalEnum, readEnum } from '~/core/utils/enums';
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
  fromJson: (json: JsonObject): PhotoTagSuggestion => ({
    category: readEnum(PhotoCategory, json.category, 'other'),
    confidence: decimal(json.confidence) ?? 0,
    reason: text(json.reason),
    currentCategory: optionalEnum(PhotoCategory, json.current_category, 'other'),
  }),
};
