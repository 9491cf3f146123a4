import { integer, type JsonObject, list, moment, sentList } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { RewardPointEntry } from './RewardPointEntry';

export interface RewardPointsSummary {
  readonly balance: number;
  readonly ledger: readonly RewardPointEntry[];
  /** Earned, but not to be spent yet. */
  readonly pending: number;
  /** When the first of the pending points can be spent. */
  readonly nextReleaseAt?: Moment;
  readonly pendingItemCount: number;
}

export const RewardPointsSummary = {
  fromJson: (json: JsonObject): RewardPointsSummary => ({
    balance: integer(json.balance) ?? 0,
    ledger: list({ data: json.ledger }).map(RewardPointEntry.fromJson),
    pending: integer(json.pending) ?? 0,
    nextReleaseAt: moment(json.next_release_at),
    pendingItemCount: sentList(json.pending_items).length,
  }),
};
