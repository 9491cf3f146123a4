import { MONTHS } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';

/** Who wrote a note, and on which day: "Kemal Aydın · 12 Mart". None when neither is known. */
export function noteStampLine(author?: string, at?: Moment): string | undefined {
  const day = at && IstanbulTime.day(at);
  const parts = [author?.trim(), day && `${day.day} ${MONTHS[day.month - 1]}`];
  return parts.filter(Boolean).join(' · ') || undefined;
}
