/*
 * Turns the order rows into demo photo rows. `photos` asks `shotsOf` for the motifs that suit an
 * order's id and status, then lays each shot's own fields over defaults taken from the order, so
 * whatever a shot names wins.
 */
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type PhotoRow = Row & {
  readonly business_id: number;
  readonly vehicle_id: number;
  readonly service_order_id: number | null;
  category: string;
  /**
   * The same key on two rows joins a before and an after photo; null for a photo that stands
   * alone.
   */
  pair_key: string | null;
  taken_at: string;
  is_shareable: boolean;
  /** What a demo photo shows, whatever it is filed under. */
  readonly motif?: string;
  /** What was uploaded. */
  readonly file?: File;
};

/**
 * The motif is also the category, unless the second element names another.
 */
type Shot = [motif: string, more?: Partial<PhotoRow>];

/** At the door every vehicle is photographed, its damage with it; some repairs are shown before and after. */
function shotsOf({ id, status, stages }: OrderRow): Shot[] {
  if (status === 'received') return [];
  const shots: Shot[] = [['front'], ['right_side'], ['rear'], ['left_side'], ['mileage']];
  if (id % 3 === 0) shots.push(['damage', { caption: 'Sağ ön kapıda çizik', is_shareable: true }]);
  if (id % 7 === 0) shots.push(['damage', { category: 'other' }]);
  if (id % 4 === 1 && (status === 'ready' || status === 'delivered')) {
    const pair = { pair_key: `pair-${id}`, is_shareable: true };
    // The after photo is dated by the first `ready` stage, while the other shots keep the time of
    // intake.
    const finished = stages.find((stage) => stage.status === 'ready')?.at;
    shots.push(['before_repair', pair], ['after_repair', { ...pair, taken_at: finished }]);
  }
  if (id % 10 === 5) shots.push(['document']);
  return shots;
}

export function photos(orders: readonly OrderRow[]): { photos: PhotoRow[] } {
  // An id leaves one digit for the shot, so an order may have ten at most. Order 105, if finished,
  // meets every condition and gets exactly ten: 1050 to 1059.
  const rows = orders.flatMap((order) =>
    shotsOf(order).map(([motif, more], i) => ({
      id: order.id * 10 + i,
      business_id: order.business_id,
      vehicle_id: order.vehicle_id,
      service_order_id: order.id,
      category: motif,
      pair_key: null,
      caption: null,
      taken_at: order.intake_at,
      uploaded_by_user_id: 2 + (order.id % 2),
      is_shareable: false,
      motif,
      ...more,
    })),
  );
  return { photos: rows };
}
