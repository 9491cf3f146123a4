import type { DateRange } from '~/core/utils/DateRange';
import { type MobileSummary, parseMobileSummary } from '~/domain/entities/MobileSummary';
import { api } from './requests';

export interface MobileSummaryRepository {
  summary(range?: DateRange): Promise<MobileSummary | undefined>;
}

export class ApiMobileSummaryRepository implements MobileSummaryRepository {
  async summary(range?: DateRange) {
    const params = range && { from: range.from.toString(), to: range.to.toString() };
    return parseMobileSummary(await api.get('/reports/mobile-summary', params));
  }
}
