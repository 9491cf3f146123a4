import { bitByBit } from '~/core/utils/bitByBit';
import { newestFirst } from '~/core/utils/newestFirst';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

const LONGEST = 40;
const FROM_VEHICLE = 2;
const MOST = 4;

/** What makes two complaints the same. */
const key = (complaint: string) => complaint.toLowerCase();

/** In one spacing; empty when it is too long to be offered. */
function offered({ customerComplaint = '' }: ServiceOrder): string {
  const complaint = customerComplaint.trim().replace(/\s{2,}|[^\S ]/g, ' ');
  return complaint.length <= LONGEST ? complaint : '';
}

/** Each once, as first written; none that is empty. */
function unique(complaints: readonly string[]): string[] {
  const seen = new Set(['']);
  return complaints.filter((complaint) => !seen.has(key(complaint)) && seen.add(key(complaint)));
}

/** Complaints to tap instead of typing them. */
export const ComplaintSuggestions = {
  /** What the workshop hears more than once, the most frequent first. */
  async frequent(orders: readonly ServiceOrder[]): Promise<string[]> {
    const counts = new Map<string, { complaint: string; count: number }>();
    await bitByBit(orders, (order) => {
      const complaint = offered(order);
      const known = counts.get(key(complaint));
      if (known) known.count++;
      else if (complaint) counts.set(key(complaint), { complaint, count: 1 });
    });
    return [...counts]
      .filter(([, { count }]) => count > 1)
      .sort(([a, { count: countA }], [b, { count: countB }]) => countB - countA || (a < b ? -1 : 1))
      .map(([, { complaint }]) => complaint);
  },

  /** The vehicle's own latest ones, then the frequent ones. */
  build(frequent: readonly string[], ofVehicle: readonly ServiceOrder[]): string[] {
    const own = newestFirst(ofVehicle, ({ intakeAt }) => intakeAt).map(offered);
    return unique([...unique(own).slice(0, FROM_VEHICLE), ...frequent]).slice(0, MOST);
  },

  /** The complaint with the suggestion added, unless it says so already. */
  apply(complaint: string, suggestion: string): string {
    const typed = complaint.trim();
    if (!typed) return suggestion;
    return key(typed).includes(key(suggestion)) ? typed : `${typed}, ${suggestion}`;
  },
};
