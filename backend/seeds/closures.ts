import { dayIn, dayOf, nextAt } from '../figures.ts';
import type { Row } from '../Row.ts';

export type ClosureRow = Row & {
  readonly business_id: number;
  readonly starts_on: string;
  readonly ends_on: string;
  readonly reason: string | null;
};

/** When the demo workshop was closed, and when it will be: one of those who have booked will have to be told. */
export function closures() {
  const stockTaking = dayOf(nextAt(14, 3)).toString();
  const holiday = dayOf(nextAt(14, 4));
  return {
    closures: [
      {
        id: 1,
        business_id: 1,
        starts_on: dayIn(-90),
        ends_on: dayIn(-88),
        public_reason: 'renovation',
        reason: 'Lift montajı',
      },
      {
        id: 2,
        business_id: 1,
        starts_on: holiday.toString(),
        ends_on: holiday.add({ days: 3 }).toString(),
        public_reason: 'holiday',
        reason: null,
      },
    ] as (ClosureRow & { readonly public_reason: string })[],
    /** Days on which it works, but takes no bookings. */
    bookingClosures: [
      { id: 1, business_id: 1, starts_on: stockTaking, ends_on: stockTaking, reason: 'Stok sayımı' },
    ] as ClosureRow[],
  };
}
