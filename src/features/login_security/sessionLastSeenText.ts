/*
 * Words how long ago a session was last used, from "Şimdi" through minutes and hours to a date.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';

/**
 * Minutes and hours are cut off, not rounded: 119 minutes reads "1 sa önce". "Dün" covers 24 to 47
 * full hours, and a time ahead of `now` gives a negative count and so "Şimdi".
 */
export function sessionLastSeenText(lastUsedAt: Moment | undefined, now: Temporal.Instant): string {
  if (!lastUsedAt) return 'Bilinmiyor';
  const minutes = Math.trunc(IstanbulTime.instant(lastUsedAt).until(now).total('minutes'));
  const hours = Math.trunc(minutes / 60);
  if (minutes < 2) return 'Şimdi';
  if (minutes < 60) return `${minutes} dk önce`;
  if (hours < 24) return `${hours} sa önce`;
  return hours < 48 ? 'Dün' : FormatUtils.date(lastUsedAt);
}
