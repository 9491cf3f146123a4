import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type ProgramRow = Row & {
  readonly business_id: number;
  status: string;
  readonly visit_threshold: number;
  readonly reward_type: string;
  readonly reward_value: number;
  readonly max_discount_try?: number | null;
  readonly min_order_try?: number | null;
  show_on_profile: boolean;
  readonly started_at: string;
  /** Since when it gives no new rights. */
  stopped_at: string | null;
};

/** A reward that somebody has taken off the price of a job. */
export type LoyaltyDiscountRow = Row & {
  readonly business_id: number;
  readonly service_order_id: number;
  readonly vehicle_id: number;
  /** Whose rule it follows. */
  readonly program_id: number;
  readonly discount_try: number;
  readonly created_at: string;
};

/** How often some of the vehicles were here before the oldest job card of the demo. */
const EARLIER_VISITS: readonly (readonly [vehicle: number, visits: number])[] = [
  [3, 1],
  [5, 2],
  [12, 2],
  [15, 2],
  [17, 3],
  [21, 3],
  [24, 2],
  [29, 3],
  [33, 2],
];

/** The demo workshop's programme for those who come back. */
export function loyalty() {
  const program: ProgramRow = {
    id: 1,
    business_id: 1,
    status: 'active',
    visit_threshold: 5,
    reward_type: 'percent',
    reward_value: 10,
    max_discount_try: 500,
    min_order_try: null,
    show_on_profile: true,
    started_at: inDays(-320),
    stopped_at: null,
  };
  return {
    loyaltyPrograms: [program],
    loyaltyDiscounts: [] as LoyaltyDiscountRow[],
    earlierVisits: EARLIER_VISITS.map(([vehicle_id, visits]) => ({ id: vehicle_id, vehicle_id, visits })),
  };
}
