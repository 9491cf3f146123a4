import { onlyObject } from '~/core/utils/json';
import { QuoteStrikeInfo } from './QuoteStrikeInfo';
import { flag, time } from './readers';

/** What came of the appointment to which an accepted offer led. */
export interface QuoteStrikes {
  readonly canReportNoShow: boolean;
  readonly noShowAvailableAt?: Temporal.Instant;
  /** The workshop's own report that the customer did not come. */
  readonly noShow?: QuoteStrikeInfo;
  /** A record about the workshop itself. */
  readonly againstMe?: QuoteStrikeInfo;
}

export const QuoteStrikes = {
  tryParse(value: unknown): QuoteStrikes | undefined {
    const json = onlyObject(value);
    if (!json) return undefined;
    return {
      canReportNoShow: flag(json.can_report_no_show) ?? false,
      noShowAvailableAt: time(json.no_show_available_at),
      noShow: QuoteStrikeInfo.tryParse(json.no_show),
      againstMe: QuoteStrikeInfo.tryParse(json.against_me),
    };
  },
};
