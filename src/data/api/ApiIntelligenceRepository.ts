/*
 * Asks for the suggested tag of a photo, files the photo under a category, and reads the monthly
 * and the operations report. Replies are unwrapped by `one` before an entity parses them. Applying
 * a category returns nothing, so the new one shows only when it is read again.
 */
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { OperationsReport } from '~/domain/entities/OperationsReport';
import { PhotoTagSuggestion } from '~/domain/entities/PhotoTagSuggestion';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { IntelligenceRepository } from '~/domain/repositories/IntelligenceRepository';
import { asks, sets } from './acts';
import { ops } from './requests';

export class ApiIntelligenceRepository implements IntelligenceRepository {
  async suggestTag(photoId: string) {
    return PhotoTagSuggestion.fromJson(one(await ops.post(path`/photos/${photoId}/suggest-tag`, undefined, asks)));
  }

  async applyCategory(photoId: string, category: PhotoCategory) {
    // The server has its own names for categories: 'rightSide' goes out as 'right_side'.
    await ops.put(path`/photos/${photoId}/category`, { category: PhotoCategory[category].wire }, sets);
  }

  async getMonthlyCard() {
    return MonthlyCard.fromJson(one(await ops.get('/reports/monthly-card')));
  }

  async getOperationsReport() {
    return OperationsReport.fromJson(one(await ops.get('/reports/operations')));
  }
}
