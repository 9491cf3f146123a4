import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { Moment } from '~/core/utils/moment';

/** Who wrote a note, and on which day: "Kemal Aydın · 12 Mart". None when neither is known. */
export const noteStampLine = (author?: string, at?: Moment): string | undefined =>
  joined([author?.trim(), at && FormatUtils.dayMonth(at)]) || undefined;
