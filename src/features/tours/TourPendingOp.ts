import { type JsonObject, onlyObject, onlyText } from '~/core/utils/json';
import { OnboardingTourRecord } from '~/domain/entities/OnboardingTourRecord';

/** A change of a member's tours that the server does not have yet: all of them are forgotten, or one was seen. */
export type TourPendingOp = { readonly op: 'reset' } | { readonly op: 'put'; readonly record: OnboardingTourRecord };

export const TourPendingOp = {
  /** None for an entry that says nothing. */
  fromJson(value: unknown): TourPendingOp | undefined {
    const json = onlyObject(value);
    if (json?.op === 'reset') return { op: 'reset' };
    const tourKey = onlyText(json?.tour_key);
    if (json?.op !== 'put' || !tourKey) return undefined;
    return { op: 'put', record: OnboardingTourRecord.fromJson(tourKey, json) };
  },

  toJson: (pending: TourPendingOp): JsonObject =>
    pending.op === 'reset'
      ? { op: 'reset' }
      : { op: 'put', tour_key: pending.record.tourKey, ...OnboardingTourRecord.toJson(pending.record) },
};

export const MOST_PENDING = 20;

/**
 * Puts a change in the place of those that it makes pointless. The one that is being sent (`sending`, the very object)
 * stays: nobody knows yet whether the server has it.
 */
export function enqueueTourOp(
  queue: readonly TourPendingOp[],
  added: TourPendingOp,
  sending?: TourPendingOp,
): { queue: readonly TourPendingOp[]; dropped: number } {
  const isPointless = (op: TourPendingOp) =>
    added.op === 'reset' || (op.op === 'put' && op.record.tourKey === added.record.tourKey);
  const all = [...queue.filter((op) => op === sending || !isPointless(op)), added];
  const dropped = Math.max(0, all.length - MOST_PENDING);
  all.splice(all[0] === sending ? 1 : 0, dropped);
  return { queue: all, dropped };
}
