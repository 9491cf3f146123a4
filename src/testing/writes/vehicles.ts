/*
 * Lists writes around vehicles: their customers, photos, reminders, parking, keys and extra
 * details. Nearly all use fixed ids that the seeded world has to know; `leave` alone searches the
 * world. The edits pair a `read` with a `save` that also gets the `known` state, while the creates
 * share one idempotency key.
 */
import { ApiCustomerRepository } from '~/data/api/ApiCustomerRepository';
import { ApiIntelligenceRepository } from '~/data/api/ApiIntelligenceRepository';
import { ApiParkingRepository } from '~/data/api/ApiParkingRepository';
import { ApiPhotoRepository } from '~/data/api/ApiPhotoRepository';
import { ApiReminderRepository } from '~/data/api/ApiReminderRepository';
import { ApiVehicleExtraDetailsRepository } from '~/data/api/ApiVehicleExtraDetailsRepository';
import { ApiVehicleKeyRepository } from '~/data/api/ApiVehicleKeyRepository';
import { ApiVehicleRepository } from '~/data/api/ApiVehicleRepository';
import { Customer } from '~/domain/entities/Customer';
import { Vehicle } from '~/domain/entities/Vehicle';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { World } from '../../../backend/world';
import { edited, type Writes } from './Writes';

/**
 * Both the read and the save of the extra details use this id, so that the edit returns to the
 * vehicle it came from.
 */
const SCOOTER = '29';

const vehicles = new ApiVehicleRepository();
const customers = new ApiCustomerRepository();
const details = new ApiVehicleExtraDetailsRepository();
const photos = new ApiPhotoRepository();
const intelligence = new ApiIntelligenceRepository();
const reminders = new ApiReminderRepository();
const parking = new ApiParkingRepository();
/**
 * The same key goes with each create and each repeat of it; a create that must count as a new one
 * needs another key.
 */
const key = { idempotencyKey: 'k' };
const vehicle = Vehicle.fromJson({ id: 1, plate_display: '34 ABC 123' });
const customer = Customer.fromJson({ id: 1, full_name: 'Ali Er' });
/**
 * Has no `localPath` yet; `addPhoto` supplies it when it runs.
 */
const photo = VehiclePhoto.fromJson({ id: 'new', vehicle_id: 1, taken_at: '2026-10-01T08:00:00Z' });

/**
 * Releases the first vehicle that is still parked. Only a `released_at` of exactly null counts,
 * and with no such row the function throws.
 */
async function leave({ parkingPlaces }: World) {
  const id = `${parkingPlaces.find(({ released_at }) => released_at === null)!.vehicle_id}`;
  // `releaseParking` wants the parking as the repository returns it, not the row of the world, so
  // it is read first.
  const { current } = await parking.getVehicleParking(id);
  return parking.releaseParking(id, current!);
}

export const writes: Writes = {
  asks: {
    'IntelligenceRepository.suggestTag': () => intelligence.suggestTag('1000'),
  },
  sets: {
    'IntelligenceRepository.applyCategory': () => intelligence.applyCategory('1000', 'rear'),
    'PhotoRepository.setPhotoShareable': () => photos.setPhotoShareable('1000', true),
    'ReminderRepository.updateReminder': () => reminders.updateReminder('1', false),
  },
  creates: {
    'CustomerRepository.createCustomer': () => customers.createCustomer(customer, key),
    'PhotoRepository.addPhoto': () => {
      // Made inside the entry, so each run has a blob URL of its own that the page can still read.
      const localPath = URL.createObjectURL(new Blob(['a photo'], { type: 'image/jpeg' }));
      // The spread makes a new object and leaves the shared `photo` without a path.
      return photos.addPhoto({ ...photo, localPath }, key);
    },
    'VehicleRepository.createVehicle': () => vehicles.createVehicle(vehicle, key),
  },
  edits: {
    'CustomerRepository.updateCustomer': edited({
      // The first two entries change the same field and the third a different one. `told` quotes
      // the second, 'Akşam aransın.', so the two must be altered together; the other edits here
      // are built alike.
      read: async () => (await customers.findCustomer('1'))!,
      save: (stored, known) => customers.updateCustomer(stored, false, known),
      entered: [{ note: 'Sabah aransın.' }, { note: 'Akşam aransın.' }, { email: 'ali@example.com' }],
      told: 'Not «Akşam aransın.»',
    }),
    'VehicleExtraDetailsRepository.save': edited({
      read: () => details.load(SCOOTER),
      // The third entry fills `engineCc` and `dot` in one step, so a save may carry more than one
      // changed field.
      save: (stored, known) => details.save(SCOOTER, stored, true, known),
      entered: [{ keyCount: 5 }, { keyCount: 6 }, { engineCc: 150, dot: '0124' }],
      told: 'Teslim alınan anahtar sayısı «6»',
    }),
    'VehicleRepository.updateVehicle': edited({
      // The `!` only satisfies the type: a missing vehicle '1' would come through as undefined.
      read: async () => (await vehicles.findVehicle('1'))!,
      save: (stored, known) => vehicles.updateVehicle(stored, known),
      entered: [{ notes: 'Sol ayna çatlak' }, { notes: 'Sağ ayna çatlak' }, { mileage: 99_000 }],
      told: 'Notlar «Sağ ayna çatlak»',
    }),
  },
  removes: {
    'PhotoRepository.deletePhoto': () => photos.deletePhoto('1000'),
    'PhotoRepository.unpairPhotos': () => photos.unpairPhotos('pair-101'),
    'VehicleRepository.deleteVehicle': () => vehicles.deleteVehicle('1'),
  },
  takes: {
    'ParkingRepository.markParking': () => parking.markParking('1', { addressText: 'Yan sokak' }, { history: [] }),
    'ParkingRepository.releaseParking': leave,
    'PhotoRepository.pairPhotos': () => photos.pairPhotos('100', '1000', '1001'),
    'ReminderRepository.createReminder': () => reminders.createReminder('3', { type: 'oil', dueKm: 150_000 }, []),
    'ReminderRepository.markNotified': () => reminders.markNotified({ id: '3', notifiedCount: 0 }),
    'VehicleKeyRepository.updateKey': () =>
      new ApiVehicleKeyRepository().updateKey('1', { toStatus: 'lost' }, { movements: [] }),
  },
};
