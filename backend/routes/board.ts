/*
 * Answers one address with the workshop's board, in two modes. Both start from the workshop's
 * orders whose status is in `STAGES` and share the name and the closure. The workshop mode sorts
 * full cards into columns, while the lobby mode, read by waiting customers, leaves out hidden
 * orders, masks the plates and cuts the list short. Nothing here changes the world.
 */
import { api, type Call, data, member, own, query, refuse } from '../api.ts';
import { oneOf } from '../fields.ts';
import { isOverdue } from '../figures.ts';
import type { OrderRow } from '../seeds/orders.ts';
import { vehicleName } from '../seeds/vehicles.ts';
import { find } from '../world.ts';
import { showClosure } from './closures.ts';

/**
 * Sets the order of the columns and also which orders appear at all: an order with a status not
 * listed here is on neither board.
 */
const STAGES: [status: string, label: string][] = [
  ['received', 'Araç Alındı'],
  ['inspection', 'Kontrol Ediliyor'],
  ['waiting_customer_approval', 'Müşteri Onayı Bekliyor'],
  ['waiting_parts', 'Parça Bekleniyor'],
  ['in_progress', 'İşlemde'],
  ['ready', 'Teslime Hazır'],
];
const MOST_ROWS = 12;

/** "34 KLM 482" as "34 K** **2" */
const masked = (plate: string) => {
  // Positions count the spaces, which are never masked: "06 A 1234" keeps 0, 6, A and the final 4
  // and becomes "06 A ***4".
  const shown = [0, 1, 3, plate.length - 1];
  return plate.replace(/\S/g, (letter, at: number) => (shown.includes(at) ? letter : '*'));
};

const vehicleOf = (c: Call, { vehicle_id }: OrderRow) => find(c.var.world.vehicles, vehicle_id);
const nameOf = (c: Call, order: OrderRow) => {
  const vehicle = vehicleOf(c, order);
  return vehicle && vehicleName(vehicle);
};

function parkingOf(c: Call, { vehicle_id }: OrderRow) {
  const { parkingPlaces, parkingZones } = c.var.world;
  // A place counts until it is released. The zone's name goes before a written address, and null
  // means that neither is known.
  const place = parkingPlaces.find((row) => row.vehicle_id === vehicle_id && !row.released_at);
  return find(parkingZones, place?.parking_zone_id)?.name ?? place?.address_text ?? null;
}

function card(c: Call, order: OrderRow) {
  const { status, estimated_delivery_at: eta } = order;
  // A pending approval flags the card in whatever stage the order is, even "in_progress". The
  // status that waits for approval sets the same flag, and the single condition below keeps it
  // from appearing twice.
  const isAsked = c.var.world.approvals.some((row) => row.service_order_id === order.id && row.status === 'pending');
  return {
    plate: vehicleOf(c, order)?.plate_display,
    vehicle: nameOf(c, order),
    status_since: order.stages.at(-1)?.at ?? order.intake_at,
    since_is_lower_bound: order.stages.length === 0,
    eta,
    late: status !== 'ready' && isOverdue(eta),
    parking: parkingOf(c, order),
    flags: [
      ...(isAsked || status === 'waiting_customer_approval' ? ['approval_pending'] : []),
      ...(status === 'waiting_parts' ? ['parts_pending'] : []),
    ],
  };
}

function columns(c: Call, orders: OrderRow[]) {
  // Built from the stages rather than from the orders, so a stage without orders still gives an
  // empty column.
  return STAGES.map(([status, label]) => ({
    status,
    label,
    cards: orders.filter((order) => order.status === status).map((order) => card(c, order)),
  }));
}

function rows(c: Call, orders: OrderRow[]) {
  // Follows the order of the list it is given, so what is cut off is whatever comes after the
  // twelfth.
  return orders.slice(0, MOST_ROWS).map((order) => ({
    plate_masked: masked(String(vehicleOf(c, order)?.plate_display ?? '')),
    vehicle: nameOf(c, order),
    status: order.status,
    status_label: STAGES.find(([status]) => status === order.status)?.[1],
    eta: order.estimated_delivery_at,
  }));
}

/** The one that runs, else the next. */
function closure(c: Call) {
  // With past closures gone, the earliest start comes first, and a running closure began before
  // those still to come. With none left, `next` is undefined and the board gets null.
  const [next] = own(c, c.var.world.closures)
    .map(showClosure(c))
    .filter(({ state }) => state !== 'past')
    .sort((a, b) => a.starts_on.localeCompare(b.starts_on));
  return next
    ? { today: next.state === 'current', label: next.label, starts_on: next.starts_on, ends_on: next.ends_on }
    : null;
}

/** The board on the workshop's wall, and the one where customers wait. */
export const board = api().get('/workshop-board', member(), (c) => {
  const { business } = c.var.member;
  // `Object` turns missing capabilities into an empty object, so such a workshop is refused with
  // 403 instead of causing an error.
  if (!Object(business.platform_capabilities).workshop_board) refuse(403, 'Atölye panosu paketinizde yok.');
  const { mode } = query(c, { mode: oneOf(['workshop', 'lobby']) });
  const orders = own(c, c.var.world.serviceOrders).filter(({ status }) => STAGES.some(([stage]) => stage === status));
  const common = { mode, business_name: business.name, closure: closure(c) };
  // Returns before the hidden orders are filtered out, so the staff see those too. All cards are
  // sent, hence no overflow.
  if (mode === 'workshop') return data(c, { ...common, columns: columns(c, orders), overflow: 0 });
  const shown = orders.filter(({ board_hidden }) => board_hidden !== true);
  // The overflow counts the orders beyond the rows: 15 shown orders give 12 rows and 3 over, 9
  // give 0. Hidden ones are already gone and don't count.
  return data(c, { ...common, rows: rows(c, shown), overflow: Math.max(0, shown.length - MOST_ROWS) });
});
