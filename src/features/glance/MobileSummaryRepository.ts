/*
 * Fetches the workshop's summary, for a range of days if one is given, and parses the reply;
 * callers get it through a provider typed as the interface.
 */
import { provider } from '~/core/container';
import { api } from '~/data/api/requests';
import { type MobileSummary, parseMobileSummary } from './MobileSummary';

/** Both days are part of it. */
export interface DateRange {
  readonly from: Temporal.PlainDate;
  readonly to: Temporal.PlainDate;
}

export interface MobileSummaryRepository {
  summary(range?: DateRange): Promise<MobileSummary | undefined>;
}

export class ApiMobileSummaryRepository implements MobileSummaryRepository {
  async summary(range?: DateRange) {
    // Plain dates print as "2026-03-05", without hour or zone, so no conversion can shift a day.
    // Without a range no parameters are sent.
    const params = range && { from: range.from.toString(), to: range.to.toString() };
    return parseMobileSummary(await api.get('/reports/mobile-summary', params));
  }
}

export const mobileSummaryRepositoryProvider = provider<MobileSummaryRepository>(
  () => new ApiMobileSummaryRepository(),
  { name: 'mobileSummaryRepository' },
);
