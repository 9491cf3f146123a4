import { enumValues } from '~/core/utils/enums';
import type { Business } from '~/domain/entities/Business';
import { FeatureVisibility } from '~/domain/entities/FeatureVisibility';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';

/** What the workshop's trades photograph, or everything; the chosen one always leads. */
export function offeredCategories(chosen: PhotoCategory, showAll: boolean, business?: Business): PhotoCategory[] {
  const offered = business && !showAll ? FeatureVisibility.photoCategoriesFor(business) : enumValues(PhotoCategory);
  return [chosen, ...offered.filter((category) => category !== chosen)];
}
