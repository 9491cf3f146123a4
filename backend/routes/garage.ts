import { api, body, type Call, data, refuse } from '../api.ts';
import { day, flag, oneOf, optional, text, wholeBetween } from '../fields.ts';
import { now, today } from '../figures.ts';
import type { Row } from '../Row.ts';
import type { GarageRow } from '../seeds/garage.ts';
import { normalizedPlate } from '../seeds/vehicles.ts';
import { nextId, remove } from '../world.ts';
import { settledCustomer } from './customerAccount.ts';

/** The vehicles of whoever asks. */
export const ownVehicles = (c: Call): GarageRow[] => {
  const account = settledCustomer(c);
  return c.var.world.garage.filter(({ account_id }) => account_id === account.id);
};

/** What hangs on one of them, by its id. */
export const ofOwnVehicle = <T extends Row & { garage_id: number | null }>(
  c: Call,
  rows: readonly T[],
  rowId: unknown,
): T => {
  const ids = new Set(ownVehicles(c).map((vehicle) => vehicle.id));
  return (
    rows.find((row) => String(row.id) === String(rowId) && ids.has(row.garage_id ?? 0)) ??
    refuse(404, 'Kayıt bulunamadı.')
  );
};

/** The one that the address names. */
export const ownVehicle = (c: Call): GarageRow =>
  ownVehicles(c).find(({ id }) => String(id) === c.req.param('id')) ?? refuse(404, 'Bu araç garajında yok.');

/** The one on which a record hangs. */
export const vehicleOf = (c: Call, { garage_id }: { garage_id: number }) =>
  ownVehicles(c).find((vehicle) => vehicle.id === garage_id)!;

const DATES = ['inspection', 'traffic_insurance', 'casco', 'registration'];

const dateKind = (c: Call): string => {
  const kind = c.req.param('kind') ?? '';
  return DATES.includes(kind) ? kind : refuse(422, 'Böyle bir tarih türü yok.');
};

export const daysTo = (date: string) => today().until(Temporal.PlainDate.from(date), { largestUnit: 'day' }).days;

export function dueState(days: number): string {
  if (days < 0) return 'past';
  if (days === 0) return 'today';
  return days <= 30 ? 'soon' : 'ok';
}

const show = ({ account_id, plate_normalized, dates, ...vehicle }: GarageRow) => ({
  ...vehicle,
  dates: Object.entries(dates).map(([kind, due_on]) => {
    const days_left = daysTo(due_on);
    const remind = kind !== 'registration';
    return { kind, due_on, days_left, state: remind ? dueState(days_left) : 'ok', remind };
  }),
});

const VEHICLE = {
  plate: text,
  nickname: optional(text),
  brand: optional(text),
  model: optional(text),
  year: optional(wholeBetween(1950, 2100)),
  vehicle_kind: oneOf(['car', 'motorcycle']),
};

const plateTaken = (c: Call, plate: string, except?: GarageRow) =>
  ownVehicles(c).find((vehicle) => vehicle !== except && vehicle.plate_normalized === normalizedPlate(plate));

const withPlate = ({ plate, ...rest }: { plate: string }) => ({
  ...rest,
  plate_display: plate.trim().toLocaleUpperCase('tr'),
  plate_normalized: normalizedPlate(plate),
});

/** A vehicle owner's vehicles, their dates and how far they have gone. */
export const garage = api()
  .get('/customer-account/garage', (c) => data(c, ownVehicles(c).map(show)))
  .post('/customer-account/garage', async (c) => {
    const sent = await body(c, VEHICLE);
    const known = plateTaken(c, sent.plate);
    if (known) return c.json({ data: show(known), already: true, message: 'Bu plaka zaten araçlarında var.' });
    const vehicle = {
      ...withPlate(sent),
      id: nextId(),
      account_id: settledCustomer(c).id,
      dates: {},
      odometer: null,
    } as GarageRow;
    c.var.world.garage.push(vehicle);
    return c.json({ data: show(vehicle), message: 'Araç eklendi.' }, 201);
  })
  .patch('/customer-account/garage/:id', async (c) => {
    const vehicle = ownVehicle(c);
    const sent = await body(c, VEHICLE);
    if (plateTaken(c, sent.plate, vehicle)) {
      refuse(422, 'x', { errors: { plate: ['Bu plaka zaten araçlarında var.'] } });
    }
    Object.assign(vehicle, withPlate(sent));
    return data(c, show(vehicle));
  })
  .delete('/customer-account/garage/:id', (c) => {
    const vehicle = ownVehicle(c);
    for (const job of c.var.world.bookJobs) if (job.garage_id === vehicle.id) job.garage_id = null;
    remove(c.var.world, 'garage', vehicle.id);
    return c.json({ message: 'Araç silindi.' });
  })
  .put('/customer-account/garage/:id/dates/:kind', async (c) => {
    const vehicle = ownVehicle(c);
    vehicle.dates = { ...vehicle.dates, [dateKind(c)]: (await body(c, { due_on: day })).due_on };
    return data(c, show(vehicle));
  })
  .delete('/customer-account/garage/:id/dates/:kind', (c) => {
    const vehicle = ownVehicle(c);
    const { [dateKind(c)]: cleared, ...dates } = vehicle.dates;
    if (!cleared) refuse(404, 'Bu tarih girilmemiş.');
    vehicle.dates = dates;
    return data(c, show(vehicle));
  })
  .post('/customer-account/garage/:id/odometer', async (c) => {
    const vehicle = ownVehicle(c);
    const { km, correct } = await body(c, { km: wholeBetween(0, 2_000_000), correct: optional(flag) });
    if (!correct && km < (vehicle.odometer?.km ?? 0)) {
      refuse(422, 'Bu, son kayıttan düşük.', { code: 'odometer_lower' });
    }
    vehicle.odometer = { km, at: now() };
    return c.json({ message: 'Km kaydedildi.' });
  });
