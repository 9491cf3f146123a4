import { dayIn } from '../figures.ts';
import type { Row } from '../world.ts';

export type ClosureRow = Row & {
  readonly business_id: number;
  readonly starts_on: string;
  readonly ends_on: string;
  readonly reason: string | null;
};

/** When the demo workshop was closed, and when it will be. */
export function closures() {
  return {
    closures: [
      {
        id: 1,
        business_id: 1,
        starts_on: dayIn(-48),
        ends_on: dayIn(-46),
        public_reason: 'renovation',
        reason: 'Lift montajı',
      },
      { id: 2, business_id: 1, starts_on: dayIn(5), ends_on: dayIn(8), public_reason: 'holiday', reason: null },
    ] as (ClosureRow & { readonly public_reason: string })[],
    /** Days on which it works, but takes no bookings. */
    bookingClosures: [
      { id: 1, business_id: 1, starts_on: dayIn(3), ends_on: dayIn(3), reason: 'Stok sayımı' },
    ] as ClosureRow[],
  };
}
