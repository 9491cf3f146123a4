import { api, body, type Call, data, member, own, refuse, vehicleOf } from '../api.ts';
import { between, id, oneOf, optional, text, words } from '../fields.ts';
import { now } from '../figures.ts';
import type { KeyMoveRow, ParkingRow } from '../seeds/parking.ts';
import { find, nextId } from '../world.ts';

const KEY_STATUSES = [
  'received',
  'office',
  'cabinet',
  'with_staff',
  'in_vehicle',
  'with_customer',
  'delivered',
  'lost',
];

const showPlace = (c: Call) => (place: ParkingRow) => ({
  ...place,
  zone: find(c.var.world.parkingZones, place.parking_zone_id) ?? null,
  is_current: place.released_at === null,
});

/** Newest first. */
function ofVehicle<T extends { vehicle_id: number }>(c: Call, rows: readonly T[]): T[] {
  const { id } = vehicleOf(c);
  return rows.filter(({ vehicle_id }) => vehicle_id === id).reverse();
}

const currentPlace = (c: Call) =>
  ofVehicle(c, c.var.world.parkingPlaces).find(({ released_at }) => released_at === null);

function refuseFullZone(c: Call, zoneId: unknown): void {
  const zone = find(own(c, c.var.world.parkingZones), zoneId) ?? refuse(422, 'Park alanı bulunamadı.');
  const parked = c.var.world.parkingPlaces.filter((place) => place.parking_zone_id === zone.id && !place.released_at);
  const others = parked.filter(({ vehicle_id }) => vehicle_id !== vehicleOf(c).id);
  if (zone.capacity !== null && others.length >= Number(zone.capacity)) refuse(422, `${zone.name} dolu.`);
}

const showKey = ({ vehicle_id, to_status, to_holder, cabinet_location }: KeyMoveRow) => ({
  vehicle_id,
  current_status: to_status,
  current_holder_text: to_holder,
  cabinet_location,
});

export const parking = api()
  .get('/parking-zones', member(), (c) => data(c, own(c, c.var.world.parkingZones)))
  .get('/vehicles/:id/parking-locations', member(), (c) => {
    const history = ofVehicle(c, c.var.world.parkingPlaces).map(showPlace(c));
    return data(c, { current: history.find(({ is_current }) => is_current) ?? null, history });
  })
  .post('/vehicles/:id/parking-locations', member(), async (c) => {
    const vehicle = vehicleOf(c);
    const sent = await body(c, {
      parking_zone_id: optional(id),
      latitude: optional(between(-90, 90)),
      longitude: optional(between(-180, 180)),
      address_text: optional(text),
      location_note: optional(words),
    });
    const hasPosition = typeof sent.latitude === 'number' && typeof sent.longitude === 'number';
    if (sent.parking_zone_id) refuseFullZone(c, sent.parking_zone_id);
    else if (!sent.address_text && !hasPosition) refuse(422, 'Park alanı, adres ya da konum girin.');
    const left = currentPlace(c);
    if (left) left.released_at = now();
    const place = {
      ...sent,
      parking_zone_id: sent.parking_zone_id ?? null,
      id: nextId(),
      business_id: vehicle.business_id,
      vehicle_id: vehicle.id,
      parked_at: now(),
      released_at: null,
    };
    c.var.world.parkingPlaces.push(place);
    return data(c, showPlace(c)(place), 201);
  })
  .post('/vehicles/:id/parking-locations/release', member(), (c) => {
    const place = currentPlace(c) ?? refuse(422, 'Aracın aktif park kaydı yok.');
    place.released_at = now();
    return data(c, showPlace(c)(place));
  })

  .get('/vehicles/:id/key', member(), (c) => {
    const movements = ofVehicle(c, c.var.world.keyMoves);
    return data(c, { key: movements[0] ? showKey(movements[0]) : null, movements });
  })
  .put('/vehicles/:id/key', member(), async (c) => {
    const vehicle = vehicleOf(c);
    const { to_status, ...sent } = await body(c, {
      to_status: oneOf(KEY_STATUSES),
      holder_text: optional(text),
      cabinet_location: optional(text),
      note: optional(words),
    });
    const { holder_text = null, cabinet_location = null, note = null } = sent;
    const [last] = ofVehicle(c, c.var.world.keyMoves);
    const move: KeyMoveRow = {
      id: nextId(),
      business_id: vehicle.business_id,
      vehicle_id: vehicle.id,
      from_status: last?.to_status ?? null,
      from_holder: last?.to_holder ?? null,
      to_status,
      to_holder: holder_text,
      cabinet_location,
      note,
      changed_at: now(),
    };
    c.var.world.keyMoves.push(move);
    return data(c, showKey(move));
  });
