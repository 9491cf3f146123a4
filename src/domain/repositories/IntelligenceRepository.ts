/*
 * Suggests a tag for a photo, sets a photo's category, and reads two reports. The suggestion is
 * only an answer: the caller passes the category it wants to `applyCategory` itself.
 */
import type { MonthlyCard } from '~/domain/entities/MonthlyCard';
import type { OperationsReport } from '~/domain/entities/OperationsReport';
import type { PhotoTagSuggestion } from '~/domain/entities/PhotoTagSuggestion';
import type { PhotoCategory } from '~/domain/enums/PhotoCategory';

/** What the server makes of the workshop's photos and figures. */
export interface IntelligenceRepository {
  suggestTag(photoId: string): Promise<PhotoTagSuggestion>;
  applyCategory(photoId: string, category: PhotoCategory): Promise<void>;
  getMonthlyCard(): Promise<MonthlyCard>;
  getOperationsReport(): Promise<OperationsReport>;
}
