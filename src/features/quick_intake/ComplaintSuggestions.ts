import { newestFirst } from '~/core/utils/newestFirst';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

const LONGEST = 40;
const FROM_VEHICLE = 2;
const MOST = 4;

/** What makes two complaints the same. */
const key = (complaint: string) => complaint.toLowerCase();

/** Short enough to be offered, in one spacing. */
function complaintsOf(orders: readonly ServiceOrder[]): string[] {
  return orders
    .map(({ customerComplaint = '' }) => customerComplaint.trim().replace(/\s{2,}|[^\S ]/g, ' '))
    .filter((complaint) => complaint !== '' && complaint.length <= LONGEST);
}

/** Complaints that came up more than once, the most frequent first. */
function frequent(orders: readonly ServiceOrder[]): string[] {
  const counts = new Map<string, { complaint: string; count: number }>();
  for (const complaint of complaintsOf(orders)) {
    const id = key(complaint);
    const known = counts.get(id);
    if (known) known.count++;
    else counts.set(id, { complaint, count: 1 });
  }
  return [...counts]
    .filter(([, { count }]) => count > 1)
    .sort(([a, { count: countA }], [b, { count: countB }]) => countB - countA || (a < b ? -1 : 1))
    .map(([, { complaint }]) => complaint);
}

/** Each once, as first written. */
function unique(complaints: readonly string[]): string[] {
  const seen = new Set<string>();
  return complaints.filter((complaint) => !seen.has(key(complaint)) && seen.add(key(complaint)));
}

/** Complaints to tap instead of typing them. */
export const ComplaintSuggestions = {
  /** The vehicle's own latest ones, then what the workshop hears most. */
  build(recent: readonly ServiceOrder[], ofVehicle: readonly ServiceOrder[]): string[] {
    const visits = newestFirst(ofVehicle, ({ intakeAt }) => intakeAt);
    const own = unique(complaintsOf(visits)).slice(0, FROM_VEHICLE);
    return unique([...own, ...frequent(recent)]).slice(0, MOST);
  },

  /** The complaint with the suggestion added, unless it says so already. */
  apply(complaint: string, suggestion: string): string {
    const typed = complaint.trim();
    if (!typed) return suggestion;
    return key(typed).includes(key(suggestion)) ? typed : `${typed}, ${suggestion}`;
  },
};
