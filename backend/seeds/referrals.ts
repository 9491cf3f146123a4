/*
 * Seeds the workshops that signed up with the demo workshop's code, and the codes of others that
 * it could enter itself.
 */
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

/** Workshops that came with the demo workshop's code. */
export function referrals() {
  // Takes the age as a positive number of days and negates it. `awaiting_purchase` follows from
  // the status, so it is true for 'signed_up' alone.
  const brought = (
    id: number,
    referred_business_name: string,
    status: string,
    points_earned: number,
    daysAgo: number,
    vitrin_state: string,
  ): Row => ({
    id,
    business_id: 1,
    referred_business_name,
    status,
    points_earned,
    created_at: inDays(-daysAgo),
    awaiting_purchase: status === 'signed_up',
    vitrin_state,
  });
  // The ids fall with the age, so a new entry goes first with the next higher id.
  return {
    /** Newest first. */
    referrals: [
      brought(5, 'Anadolu Egzoz', 'signed_up', 0, 2, 'pending'),
      brought(4, 'Çınar Oto Klima', 'first_payment_completed', 250, 19, 'pending'),
      brought(3, 'Deniz Oto Elektrik', 'rewarded', 500, 48, 'verified'),
      brought(2, 'Kuzey Oto Yıkama', 'canceled', 0, 74, 'canceled'),
      brought(1, 'Güven Kaporta', 'rewarded', 250, 110, 'verified'),
    ],
    /** The codes of other workshops. */
    referralCodes: new Map([['YILDIZ34', 'Yıldız Lastik']]),
  };
}
