/*
 * Reads a summary, optionally for a date range; the answer can be undefined.
 */
import type { DateRange } from '~/core/utils/DateRange';
import type { MobileSummary } from '~/domain/entities/MobileSummary';

export interface MobileSummaryRepository {
  summary(range?: DateRange): Promise<MobileSummary | undefined>;
}
