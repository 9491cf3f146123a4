import { today } from '../figures.ts';
import type { Row } from '../world.ts';

export type ClosureRow = Row & {
  readonly business_id: number;
  readonly starts_on: string;
  readonly ends_on: string;
  readonly reason: string | null;
};

const inDays = (days: number) => today().add({ days }).toString();

/** When the demo workshop was closed, and when it will be. */
export function closures() {
  return {
    closures: [
      {
        id: 1,
        business_id: 1,
        starts_on: inDays(-48),
        ends_on: inDays(-46),
        public_reason: 'renovation',
        reason: 'Lift montajı',
      },
      { id: 2, business_id: 1, starts_on: inDays(5), ends_on: inDays(8), public_reason: 'holiday', reason: null },
    ] as (ClosureRow & { readonly public_reason: string })[],
    /** Days on which it works, but takes no bookings. */
    bookingClosures: [
      { id: 1, business_id: 1, starts_on: inDays(3), ends_on: inDays(3), reason: 'Stok sayımı' },
    ] as ClosureRow[],
  };
}
