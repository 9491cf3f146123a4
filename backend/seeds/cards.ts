/*
 * Builds the demo workshop's stock of cards, the shipments they came in, and the entries that add
 * to or take from its card allowance. The figures hang together: the delivered batch, its negative
 * entry and the number of cards all use PRINTED. A card starts as blankCard makes it, and the
 * first GIVEN ones are then filled in as active.
 */
import { ago, inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type CardRow = Row & {
  readonly business_id: number;
  readonly serial: string;
  status: string;
  /**
   * Null while the card belongs to no vehicle: before it is given out, and again once its vehicle
   * is deleted.
   */
  vehicle_id: number | null;
  activated_at: string | null;
};

type CardEntryRow = Row & { readonly delta: number; readonly expires_at: string | null };

const PRINTED = 50;
const GIVEN = 12;

/**
 * For business 1 and number 7 the serial is RN-0001-0007. Padding only lengthens, so a number
 * above 9999 is kept whole.
 */
export const blankCard = (id: number, business_id: number, number: number): CardRow => ({
  id,
  business_id,
  serial: `RN-${String(business_id).padStart(4, '0')}-${String(number).padStart(4, '0')}`,
  status: 'unassigned',
  vehicle_id: null,
  scan_count: 0,
  last_scanned_at: null,
  activated_at: null,
  verify_blocked: false,
});

/** The demo workshop's first fifty cards, a dozen of them given out, and another shipment on its way. */
export function cards() {
  const batch = { business_id: 1, source_label: 'Sevkiyat talebi', carrier: 'Yurtiçi Kargo' };
  // Only additions expire, 182 days after they were made: the one from 10 days ago has 172 left,
  // the oldest, from 162 days ago, just 20.
  const entry = (id: number, delta: number, reason_label: string, days: number): CardEntryRow => ({
    id,
    business_id: 1,
    delta,
    reason_label,
    created_at: inDays(days),
    expires_at: delta > 0 ? inDays(days + 182) : null,
  });
  return {
    cards: Array.from({ length: PRINTED }, (_, i): CardRow => {
      const card = blankCard(1 + i, 1, 1 + i);
      if (i >= GIVEN) return card;
      // Spreads the counts over 0 to 6. The first and the eighth card come out at 0 and so have no
      // last scan.
      const scans = (i * 5) % 7;
      // Cards 1 to 12 go to the vehicles with the same ids, activated four days apart: the first
      // 48 days ago, the twelfth 4 days ago.
      return {
        ...card,
        status: 'active',
        vehicle_id: 1 + i,
        activated_at: inDays(-4 * (GIVEN - i)),
        scan_count: scans,
        last_scanned_at: scans > 0 ? ago(i / 4) : null,
        verify_blocked: i === 6,
      };
    }),
    /** Newest first, like the entries. */
    cardBatches: [
      { ...batch, id: 2, quantity: 25, status: 'shipped', tracking_no: '4820117356', created_at: inDays(-6) },
      { ...batch, id: 1, quantity: PRINTED, status: 'delivered', tracking_no: '4819902214', created_at: inDays(-70) },
    ] as (Row & { quantity: number; status: string })[],
    cardEntries: [
      entry(4, -25, 'Sevkiyat', -6),
      entry(3, 60, 'Dönem hakkı', -10),
      entry(5, 40, 'Referans hediyesi', -31),
      entry(2, -PRINTED, 'Sevkiyat', -70),
      entry(1, 60, 'Dönem hakkı', -192 + 30),
    ],
  };
}
