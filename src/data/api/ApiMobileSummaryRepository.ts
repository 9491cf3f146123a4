/*
 * Fetches the mobile summary report and parses it; without a range no dates are sent, so the
 * period is left to the server.
 */
import type { DateRange } from '~/core/utils/DateRange';
import { parseMobileSummary } from '~/domain/entities/MobileSummary';
import type { MobileSummaryRepository } from '~/domain/repositories/MobileSummaryRepository';
import { api } from './requests';

export class ApiMobileSummaryRepository implements MobileSummaryRepository {
  async summary(range?: DateRange) {
    const params = range && { from: range.from.toString(), to: range.to.toString() };
    return parseMobileSummary(await api.get('/reports/mobile-summary', params));
  }
}
