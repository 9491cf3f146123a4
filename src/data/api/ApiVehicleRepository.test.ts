import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { StateError } from '~/core/utils/errors';
import { Vehicle } from '~/domain/entities/Vehicle';
import { signIn } from '~/testing/session';
import { ApiVehicleExtraDetailsRepository } from './ApiVehicleExtraDetailsRepository';
import { ApiVehicleRepository } from './ApiVehicleRepository';

const vehicles = new ApiVehicleRepository();

const fresh = Vehicle.fromJson({ plate_display: '34 RVL 001', brand: 'Fiat', model: 'Egea', customer_id: 4 });

test('a plate is found by its whole length, whatever longer ones the server lists before it', async () => {
  const { world } = await signIn();
  world.vehicles[0]!.plate_normalized = '34DNK012';
  expect(await vehicles.findByPlate('34DNK01')).toMatchObject({ id: '25', plateDisplay: '34 DNK 01' });
  expect(await vehicles.findByPlate('34DNK0')).toBeUndefined();
});

test('an empty search is sent as such, and only what has a value', async () => {
  const { world } = await signIn();
  const found = [await vehicles.getVehicles(), await vehicles.getVehicles(''), await vehicles.getVehicles('KLM')];
  expect(found.map(({ length }) => length)).toEqual([40, 40, 1]);
  expect(await vehicles.getVehicles('34', { perPage: 3 })).toHaveLength(3);
  expect(world.requests.map(({ path }) => path)).toEqual([
    '/api/vehicles',
    '/api/vehicles?plate=',
    '/api/vehicles?plate=KLM',
    '/api/vehicles?plate=34&per_page=3',
  ]);
});

test('a vehicle that is sent twice is registered once, unless it was changed or deleted meanwhile', async () => {
  const { world } = await signIn();
  const options = { idempotencyKey: 'intake-1-vehicle' };
  const created = await vehicles.createVehicle(fresh, options);
  expect(await vehicles.createVehicle(fresh, options)).toEqual(created);
  expect(world.vehicles).toHaveLength(41);

  const code = (vehicle: Vehicle) => vehicles.createVehicle(vehicle, options).catch(({ body }: HttpError) => body);
  expect(await code({ ...fresh, model: 'Doblo' })).toMatchObject({ code: 'idempotency_payload_mismatch' });
  await vehicles.deleteVehicle(created.id);
  expect(await code(fresh)).toMatchObject({ code: 'idempotent_resource_gone' });
});

test("a refusal to register speaks the server's words; other writes fail as requests", async () => {
  await signIn('accounting');
  const refused = new StateError('Bu işlem için yetkiniz yok.');
  await expect(vehicles.createVehicle(fresh)).rejects.toEqual(refused);
  await expect(vehicles.checkCreating()).rejects.toEqual(refused);
  const known = (await vehicles.findVehicle('7'))!;
  const taken = { ...known, plateDisplay: '34 CYR 215' };
  await expect(vehicles.updateVehicle(taken, [known])).rejects.toBeInstanceOf(HttpError);
  await expect(vehicles.deleteVehicle('7')).rejects.toBeInstanceOf(HttpError);
});

test('what the app cannot read of a vehicle goes back as it came', async () => {
  const { world } = await signIn();
  const scooter = world.vehicles.find(({ vehicle_kind }) => vehicle_kind === 'motorcycle')!;
  const id = `${scooter.id}`;
  const extras = { ...scooter.motorcycle_details!, engine_cc: '125.9', helmet_received: 1, chain: 'Kilitli' };
  Object.assign(scooter, { mileage: '118400.00', motorcycle_details: extras });

  const vehicle = (await vehicles.findVehicle(id))!;
  await vehicles.updateVehicle({ ...vehicle, notes: 'Zinciri gergin' }, [vehicle]).catch(() => {});
  expect(world.requests.at(-1)!.body).toMatchObject({ mileage: '118400.00', notes: 'Zinciri gergin' });

  const details = new ApiVehicleExtraDetailsRepository();
  const seen = await details.load(id);
  await details.save(id, { ...seen, keyCount: 5 }, true, [seen]).catch(() => {});
  expect(world.requests.at(-1)!.body).toMatchObject({ motorcycle_details: { ...extras, key_count: 5 } });
});

test('an id from a link stays an id', async () => {
  const { world } = await signIn();
  expect(await vehicles.getVehicle('7/card')).toBeUndefined();
  expect(await vehicles.getVehicle('../customers/3')).toBeUndefined();
  await expect(vehicles.deleteVehicle('')).rejects.toThrow('Kayıt bulunamadı');
  expect(world.requests.map(({ path }) => path)).toEqual([
    '/api/vehicles/7%2Fcard',
    '/api/vehicles/..%2Fcustomers%2F3',
  ]);
});
