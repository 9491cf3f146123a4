import { AppClock } from '~/core/utils/AppClock';
import { twoDigits } from '~/core/utils/FormatUtils';
import type { DashboardCounts } from '~/domain/entities/MobileSummary';

/** The phone's own clock, which stands beside the tile, not Istanbul's. */
function hm(time: Temporal.Instant): string {
  const { hour, minute } = time.toZonedDateTimeISO(Temporal.Now.timeZoneId());
  return `${twoDigits(hour)}:${twoDigits(minute)}`;
}

/** What the tile reads, by key; without counts nobody is signed in. */
export function homeWidgetPayload(counts?: DashboardCounts, time = AppClock.now()) {
  return {
    rn_signed_in: counts !== undefined,
    rn_in_service: counts && String(counts.open),
    rn_ready: counts && String(counts.ready),
    rn_waiting_approval: counts && String(counts.waitingApproval),
    rn_as_of: counts && hm(time),
  };
}
