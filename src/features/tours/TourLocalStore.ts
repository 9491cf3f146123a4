/*
 * Keeps two JSON texts for each member in the phone's preferences: the last snapshot, and the
 * queue of changes still to be sent. Reads and writes alike run through `guarded`, which logs a
 * failure and turns it into undefined, so a failed snapshot read looks the same as nothing stored.
 * A queue is written whole, and cut to its limit only when it is read.
 */
import { errorType } from '~/core/utils/errors';
import { listOf } from '~/core/utils/json';
import { debugLog } from '~/core/utils/log';
import { OnboardingSnapshot } from '~/domain/entities/OnboardingSnapshot';
import { platform } from '~/platform';
import { TourLog } from './TourLog';
import { MOST_PENDING, TourPendingOp } from './TourPendingOp';

const snapshotKey = (member: string) => `onboarding_tours.v1.${member}`;
const queueKey = (member: string) => `onboarding_tours_queue.v1.${member}`;

async function guarded<T>(operation: string, action: () => Promise<T>): Promise<T | undefined> {
  try {
    // The `await` matters: without it a rejected promise would leave the `try` and miss the
    // `catch`.
    return await action();
  } catch (error) {
    debugLog(`[Onboarding] storage ${operation} failed: ${errorType(error)}`);
    TourLog.breadcrumb('onboarding.storage_failed', { operation, error: errorType(error) }, 'warning');
    return undefined;
  }
}

/** What the phone knows of a member's tours: as last heard, and what the server has yet to hear. Never fails. */
export const TourLocalStore = {
  readSnapshot: (member: string): Promise<OnboardingSnapshot | undefined> =>
    guarded('read_snapshot', async () => {
      const stored = await platform.preferences.text(snapshotKey(member));
      return stored === undefined ? undefined : OnboardingSnapshot.fromJson(JSON.parse(stored));
    }),

  writeSnapshot: (member: string, snapshot: OnboardingSnapshot): Promise<void> =>
    guarded('write_snapshot', () =>
      platform.preferences.set(snapshotKey(member), JSON.stringify(OnboardingSnapshot.toJson(snapshot))),
    ),

  async readQueue(member: string): Promise<readonly TourPendingOp[]> {
    const queue = await guarded('read_queue', async () => {
      const stored = await platform.preferences.text(queueKey(member));
      // An entry that `TourPendingOp.fromJson` cannot use is left out, while text that is no JSON
      // throws and ends as an empty queue below.
      return stored === undefined ? [] : listOf(JSON.parse(stored), TourPendingOp.fromJson);
    });
    // The newest are at the end: of 22 stored changes the first two are passed over.
    return queue?.slice(-MOST_PENDING) ?? [];
  },

  // An empty queue removes its entry, which `readQueue` takes for an empty list again.
  writeQueue: (member: string, queue: readonly TourPendingOp[]): Promise<void> =>
    guarded('write_queue', () =>
      queue.length === 0
        ? platform.preferences.remove(queueKey(member))
        : platform.preferences.set(queueKey(member), JSON.stringify(queue.map(TourPendingOp.toJson))),
    ),
};
