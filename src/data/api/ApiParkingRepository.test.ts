/*
 * Tests how a parking place is sent, replaced and released, and how stored places are read. The
 * first test catches the request body, the second follows one vehicle through a simulated
 * workshop, and the third calls the entity's fromJson directly. In the second the order matters,
 * as each step relies on where the last one left the vehicle.
 */
import { expect, test } from 'vitest';
import { FormatError, StateError } from '~/core/utils/errors';
import { VehicleParkingInfo } from '~/domain/entities/VehicleParkingInfo';
import type { NewParkingPlace } from '~/domain/repositories/ParkingRepository';
import { signIn, startSession } from '~/testing/session';
import { ApiParkingRepository } from './ApiParkingRepository';

const parking = new ApiParkingRepository();

// A latitude of 0 has to survive, while blank text is left out. A zone id that is no number is
// sent as null, which differs from naming no zone at all.
test.each<[NewParkingPlace, object]>([
  [
    { zoneId: '3', addressText: '', locationNote: 'Arka sıra' },
    { parking_zone_id: 3, location_note: 'Arka sıra' },
  ],
  [
    { latitude: 0, longitude: 29.15 },
    { latitude: 0, longitude: 29.15 },
  ],
  [{ zoneId: 'bahçe' }, { parking_zone_id: null }],
  [{}, {}],
])('the place %j is sent as %j', async (place, body) => {
  const { network } = startSession();
  let sent: unknown;
  network.intercept = async (request) => {
    sent = await request.json();
    return Response.json({ data: {} });
  };
  await parking.markParking('7', place);
  expect(sent).toStrictEqual(body);
});

test('a vehicle stands in one place at a time, until it leaves that', async () => {
  const { world } = await signIn('employee');
  const vehicleId = String(world.serviceOrders.at(-1)!.vehicle_id);
  const zone = (await parking.getZones()).find(({ capacity }) => capacity === undefined)!;
  const place = await parking.markParking(vehicleId, { zoneId: zone.id });
  const { current, history } = await parking.getVehicleParking(vehicleId);
  // The history contains the current place as well, and it is the only entry marked as current.
  expect([current, history.filter(({ isCurrent }) => isCurrent)]).toEqual([place, [place]]);
  expect([place.zoneName, history[1]!.releasedAt !== undefined]).toEqual(['Yan sokak', true]);

  const elsewhere = await parking.markParking(vehicleId, { addressText: 'Arka bahçe' });
  // The vehicle has moved since this place was read, so releasing it is refused and the message
  // names the new address.
  await expect(parking.releaseParking(vehicleId, place)).rejects.toThrow('Araç bu arada taşındı: Arka bahçe');
  await parking.releaseParking(vehicleId, elsewhere);
  expect((await parking.getVehicleParking(vehicleId)).current).toBeUndefined();
  // With no current place left there is nothing to compare, so the request goes out and the
  // refusal is the server's.
  await expect(parking.releaseParking(vehicleId, elsewhere)).rejects.toEqual(
    new StateError('Aracın aktif park kaydı yok.'),
  );
});

test('a place without a zone of its own is still a place; a history that is no list is an error', () => {
  // A zone that is no object gives no name, a latitude sent as text is still read, and the entry
  // 'x' is dropped.
  const read = VehicleParkingInfo.fromJson({ current: null, history: [{ zone: 3, latitude: '41.5' }, 'x'] });
  expect(read).toMatchObject({
    current: undefined,
    history: [{ zoneName: undefined, latitude: 41.5, isCurrent: false }],
  });
  expect(() => VehicleParkingInfo.fromJson({ history: {} })).toThrow(FormatError);
});
