/*
 * Derives one parking place and a short chain of key moves from each order, with the order's id
 * deciding on zone and slot. The rows belong to a stay, not to a vehicle, so a vehicle that came
 * several times has several. Their times are the intake and stages of the order.
 */
import { isClosed } from '../figures.ts';
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type ParkingRow = Row & {
  readonly vehicle_id: number;
  readonly parking_zone_id: number | null;
  released_at: string | null;
};

export type KeyMoveRow = Row & {
  readonly vehicle_id: number;
  readonly to_status: string;
  readonly to_holder: string | null;
  readonly cabinet_location: string | null;
};

/**
 * The position gives the zone its id, and placeOf works out the same ids on its own, so they have
 * to run from 1 without gaps.
 */
const zones: [name: string, capacity: number | null][] = [
  ['Atölye içi', 6],
  ['Ön bahçe', 12],
  ['Yan sokak', null],
];

function placeOf(order: OrderRow): ParkingRow {
  // Ids divisible by five stand outside, with coordinates and no zone: 105 is outside, while 104
  // gets zone 1 + 104 % 3 = 3.
  const isOutside = order.id % 5 === 0;
  return {
    id: order.id,
    business_id: order.business_id,
    vehicle_id: order.vehicle_id,
    parking_zone_id: isOutside ? null : 1 + (order.id % zones.length),
    latitude: isOutside ? 41.0082 : null,
    longitude: isOutside ? 29.1587 : null,
    address_text: isOutside ? 'Sanayi girişi, 2. sıra' : null,
    location_note: order.id % 4 === 0 ? 'Önünde başka araç var.' : null,
    parked_at: order.intake_at,
    released_at: isClosed(order) ? order.stages.at(-1)!.at : null,
  };
}

function keyMovesOf(order: OrderRow): KeyMoveRow[] {
  const slot = `Slot ${1 + (order.id % 20)}`;
  // An order still at received has no second stage, so its key goes into the cabinet at the time
  // of intake.
  const moves: [to: string, at: string, more?: Partial<KeyMoveRow>][] = [
    ['received', order.intake_at],
    ['cabinet', order.stages[1]?.at ?? order.intake_at, { cabinet_location: slot }],
  ];
  if (order.status === 'in_progress') moves.push(['with_staff', order.stages.at(-1)!.at, { to_holder: 'Emre Yıldız' }]);
  if (isClosed(order))
    moves.push(['delivered', order.stages.at(-1)!.at, { to_holder: order.owner_name as string | null }]);
  // Each move starts from the status of the one before, the first from null. The spread of more
  // comes last so that its values replace the nulls.
  return moves.map(([to_status, changed_at, more], i) => ({
    id: order.id * 10 + i,
    business_id: order.business_id,
    vehicle_id: order.vehicle_id,
    from_status: moves[i - 1]?.[0] ?? null,
    to_status,
    to_holder: null,
    cabinet_location: null,
    note: null,
    changed_at,
    ...more,
  }));
}

/** Where the vehicles of the demo workshop stand, and where their keys are. Oldest first. */
export const parking = (orders: readonly OrderRow[]) => ({
  parkingZones: zones.map(([name, capacity], i): Row => ({ id: 1 + i, business_id: 1, name, capacity })),
  parkingPlaces: orders.map(placeOf),
  keyMoves: orders.flatMap(keyMovesOf),
});
