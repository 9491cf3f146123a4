import { isObject, isTrue, type JsonObject, onlyObject } from '~/core/utils/json';
import { OnboardingTourRecord } from './OnboardingTourRecord';

/** Which guided tours a member has seen, by tour key. */
export interface OnboardingSnapshot {
  readonly records: ReadonlyMap<string, OnboardingTourRecord>;
  /** Whether the account is older than the tours. */
  readonly legacyUser: boolean;
}

/** The tours travel as an object by tour key, or as a list whose elements name theirs. */
function toursByKey(tours: unknown): [key: unknown, tour: unknown][] {
  if (Array.isArray(tours)) return tours.filter(isObject).map((tour) => [tour.tour_key, tour]);
  return Object.entries(onlyObject(tours) ?? {});
}

export const OnboardingSnapshot = {
  /** Never fails: what can't be read is left out. */
  fromJson(body: unknown): OnboardingSnapshot {
    const json = onlyObject(body) ?? {};
    const inner = onlyObject(json.data);
    const { tours, legacy_user } = inner && 'tours' in inner ? inner : json;
    const records = new Map<string, OnboardingTourRecord>();
    for (const [key, tour] of toursByKey(tours)) {
      if (typeof key === 'string' && key && isObject(tour)) records.set(key, OnboardingTourRecord.fromJson(key, tour));
    }
    return { records, legacyUser: isTrue(legacy_user) };
  },

  toJson: ({ records, legacyUser }: OnboardingSnapshot): JsonObject => ({
    tours: Object.fromEntries([...records].map(([key, record]) => [key, OnboardingTourRecord.toJson(record)])),
    legacy_user: legacyUser,
  }),

  withRecord: (snapshot: OnboardingSnapshot, record: OnboardingTourRecord): OnboardingSnapshot => ({
    ...snapshot,
    records: new Map(snapshot.records).set(record.tourKey, record),
  }),

  cleared: (snapshot: OnboardingSnapshot): OnboardingSnapshot => ({ ...snapshot, records: new Map() }),
};
