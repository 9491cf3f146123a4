import { api, body, type Call, data, member, once, own, ownRecord, pick, refuse, vehicleOf } from '../api.ts';
import { normalizedPlate, type VehicleRow } from '../seeds/vehicles.ts';
import { nextId } from '../world.ts';

const FIELDS = [
  'plate_country',
  'brand',
  'model',
  'year',
  'fuel_type',
  'transmission',
  'chassis_no',
  'engine_no',
  'color',
  'mileage',
  'notes',
  'customer_id',
  'vehicle_kind',
  'start_stop',
];

/** The sent vehicle as a record; `id` is the one that it replaces. */
async function sentVehicle(c: Call, id?: number): Promise<Record<string, unknown>> {
  const sent = await body(c, { plate: 'Plaka gerekli.' });
  const plate_normalized = normalizedPlate(sent.plate);
  if (plate_normalized.length < 4 || plate_normalized.length > 12) refuse(422, 'Geçerli bir plaka girin.');
  const namesake = own(c, c.var.world.vehicles).find((row) => row.plate_normalized === plate_normalized);
  if (namesake && namesake.id !== id) refuse(422, 'Bu plakayla kayıtlı bir araç var.');
  if (sent.customer_id) ownRecord(c, c.var.world.customers, sent.customer_id, 'Müşteri bulunamadı.');
  return { ...pick(sent, FIELDS), plate_display: sent.plate, plate_normalized };
}

/** By plate, brand or model; everything for an empty text. */
const matches = (vehicle: VehicleRow, text: string): boolean =>
  (normalizedPlate(text) !== '' && vehicle.plate_normalized.includes(normalizedPlate(text))) ||
  `${vehicle.brand} ${vehicle.model}`.toLocaleLowerCase('tr').includes(text.toLocaleLowerCase('tr'));

export const vehicles = api()
  .get('/vehicles', member(), (c) => {
    const { plate = '', per_page } = c.req.query();
    const found = own(c, c.var.world.vehicles).filter((vehicle) => matches(vehicle, plate.trim()));
    return data(c, per_page ? found.slice(0, Number(per_page)) : found);
  })
  .get('/vehicles/:id', member(), (c) => data(c, vehicleOf(c)))
  .post('/vehicles', member('vehicles.manage'), once, async (c) => {
    const sent = await sentVehicle(c);
    const vehicle = { ...sent, id: nextId(), business_id: c.var.member.business.id } as VehicleRow;
    c.var.world.vehicles.push(vehicle);
    return data(c, vehicle, 201);
  })
  .put('/vehicles/:id', member('vehicles.manage'), async (c) => {
    const vehicle = vehicleOf(c);
    return data(c, Object.assign(vehicle, await sentVehicle(c, vehicle.id)));
  })
  .put('/vehicles/:id/details', member('vehicles.manage'), async (c) => {
    const details = pick(await body(c), ['motorcycle_details', 'tire_details']);
    return data(c, Object.assign(vehicleOf(c), details));
  })
  .delete('/vehicles/:id', member('records.delete'), (c) => {
    const { world } = c.var;
    const vehicle = vehicleOf(c);
    world.vehicles = world.vehicles.filter((row) => row !== vehicle);
    world.serviceOrders = world.serviceOrders.filter((row) => row.vehicle_id !== vehicle.id);
    return data(c, {});
  });
