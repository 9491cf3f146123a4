import { FormatUtils } from '~/core/utils/FormatUtils';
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

  /** What can't be spent yet, and from when on it can. None when there is nothing of the kind. */
  pendingLine({ pending, nextReleaseAt, pendingItemCount }: RewardPointsSummary): string | undefined {
    if (pending < 1) return undefined;
    const part = pendingItemCount >= 2 ? 'ilk kısmı ' : '';
    const release = nextReleaseAt ? ` (${part}${FormatUtils.date(nextReleaseAt)} tarihinde açılır)` : '';
    return `Bekleyen ${pending} puan${release}`;
  },
};
