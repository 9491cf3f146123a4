import { inDays } from '../figures.ts';
import type { Row } from '../world.ts';

/** Workshops that came with the demo workshop's code. */
export function referrals() {
  const brought = (
    id: number,
    referred_business_name: string,
    status: string,
    points_earned: number,
    daysAgo: number,
  ): Row => ({
    id,
    business_id: 1,
    referred_business_name,
    status,
    points_earned,
    created_at: inDays(-daysAgo),
    awaiting_purchase: status === 'signed_up',
    vitrin_state: status === 'rewarded' ? 'verified' : 'pending',
  });
  return {
    referrals: [
      brought(1, 'Yıldız Lastik', 'signed_up', 250, 5),
      brought(2, 'Deniz Oto Elektrik', 'rewarded', 500, 48),
      brought(3, 'Güven Kaporta', 'rewarded', 500, 110),
    ],
    /** The codes of other workshops. */
    referralCodes: new Map([['YILDIZ34', 'Yıldız Lastik']]),
  };
}
