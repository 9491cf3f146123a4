import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type TradeChangeRow = Row & {
  readonly requested_primary_trade: string;
  readonly requested_secondary_trades: string[];
  status: string;
};

/** What the demo workshop has asked the platform for. */
export function workshop() {
  return {
    tradeChanges: [
      {
        id: 1,
        business_id: 1,
        requested_primary_trade: 'mekanik',
        requested_secondary_trades: ['oto_elektrik'],
        reason: 'Elektrik ustası işe başladı.',
        status: 'approved',
        created_at: inDays(-300),
      },
    ] as TradeChangeRow[],
    /** Requests to be verified as "Genel Servis". */
    verifications: [] as (Row & { status: string })[],
  };
}
