/*
 * Keeps the vehicle register of a business: search, single record, creation, two kinds of update
 * and deletion. A create or update parsed against FIELDS passes through stored, which checks the
 * customer and lets givePlate turn the plate into its two stored forms, before the result is
 * merged into a row of c.var.world. DETAILS has its own route and skips that step, since it holds
 * neither a plate nor a customer. Rows are changed in place, so every check has to come before the
 * merge.
 */
import { searchForm } from '../../src/core/utils/searchForm.ts';
import { api, body, type Call, changes, data, member, once, own, ownRecord, query, refuse, vehicleOf } from '../api.ts';
import { flag, group, id, oneOf, optional, type Sent, text, whole, wholeBetween, words } from '../fields.ts';
import { today } from '../figures.ts';
import { normalizedPlate, type VehicleRow, vehicleName } from '../seeds/vehicles.ts';
import { nextId, remove } from '../world.ts';

/**
 * Worked out once, when the module loads, and then used as the upper limit for the year in FIELDS.
 */
const NEXT_YEAR = today().year + 1;

const FIELDS = {
  plate: text,
  plate_country: optional(text),
  brand: optional(text),
  model: optional(text),
  year: optional(wholeBetween(1900, NEXT_YEAR)),
  fuel_type: optional(text),
  transmission: optional(text),
  chassis_no: optional(text),
  engine_no: optional(text),
  color: optional(text),
  mileage: optional(whole),
  notes: optional(words),
  customer_id: optional(id),
  vehicle_kind: oneOf(['car', 'motorcycle', 'commercial']),
  start_stop: optional(flag),
};

const DETAILS = {
  motorcycle_details: optional(
    group({
      engine_cc: optional(whole),
      key_count: optional(whole),
      helmet_received: optional(flag),
      bag_received: optional(flag),
      accessories_note: optional(text),
    }),
  ),
  tire_details: optional(group({ size: optional(text), dot: optional(text) })),
};

/** A plate in both of its forms. Each vehicle has one of its own; `id` is the one that it is for. */
function givePlate(c: Call, plate: string, id?: number) {
  const plate_normalized = normalizedPlate(plate);
  // The length counts in the normalized form, with 4 and 12 still accepted.
  if (plate_normalized.length < 4 || plate_normalized.length > 12) refuse(422, 'Geçerli bir plaka girin.');
  const namesake = own(c, c.var.world.vehicles).find((row) => row.plate_normalized === plate_normalized);
  // On creation id is undefined, so a namesake is refused whatever its id. On an update the
  // vehicle's own row passes, so sending an unchanged plate back works.
  if (namesake && namesake.id !== id) refuse(422, 'Bu plakayla kayıtlı bir araç var.');
  return { plate_display: plate, plate_normalized };
}

/** What was sent of the vehicle, as it is stored. */
function stored(c: Call, { plate, ...fields }: Partial<Sent<typeof FIELDS>>, id?: number) {
  if (fields.customer_id) ownRecord(c, c.var.world.customers, fields.customer_id, 'Müşteri bulunamadı.');
  // The plate as sent is not stored under its own name. Without one, the spread adds nothing and a
  // partial update leaves both stored forms as they were.
  return { ...fields, ...(plate !== undefined && givePlate(c, plate, id)) };
}

/** By plate, brand or model; everything for an empty text. */
const matches = (vehicle: VehicleRow, text: string): boolean =>
  (normalizedPlate(text) !== '' && vehicle.plate_normalized.includes(normalizedPlate(text))) ||
  searchForm(vehicleName(vehicle)).includes(searchForm(text));

export const vehicles = api()
  .get('/vehicles', member(), (c) => {
    const { plate, per_page } = query(c, { plate: optional(text), per_page: optional(whole) });
    const found = own(c, c.var.world.vehicles).filter((vehicle) => matches(vehicle, plate?.trim() ?? ''));
    // Without per_page the slice has no end and gives the whole list.
    return data(c, found.slice(0, per_page ?? undefined));
  })
  .get('/vehicles/:id', member(), (c) => data(c, vehicleOf(c)))
  .post('/vehicles', member('orders.create'), once, async (c) => {
    // Comes before the id is drawn and the row pushed, so a refused plate or customer leaves no
    // half-made vehicle.
    const sent = stored(c, await body(c, FIELDS));
    const vehicle = { ...sent, id: nextId(), business_id: c.var.member.business.id } as VehicleRow;
    c.var.world.vehicles.push(vehicle);
    return data(c, vehicle, 201);
  })
  .put('/vehicles/:id', member(), async (c) => {
    const vehicle = vehicleOf(c);
    return data(c, Object.assign(vehicle, stored(c, await changes(c, FIELDS), vehicle.id)));
  })
  .put('/vehicles/:id/details', member('vehicles.manage'), async (c) =>
    data(c, Object.assign(vehicleOf(c), await changes(c, DETAILS))),
  )
  .delete('/vehicles/:id', member('records.delete'), (c) => {
    const { id } = vehicleOf(c);
    // The card itself is in somebody's pocket.
    for (const card of own(c, c.var.world.cards)) {
      // The card is unlinked before the vehicle goes, so that it does not keep the id of a row
      // that no longer exists.
      if (card.vehicle_id === id) Object.assign(card, { status: 'revoked', vehicle_id: null });
    }
    remove(c.var.world, 'vehicles', id);
    return data(c, {});
  });
