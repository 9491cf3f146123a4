/*
 * Supplies the parking zones, and for a single vehicle its parking and the state of its key. The
 * zones need no argument, the other two go by vehicle id, and the key state comes from a
 * repository of its own.
 */
import { parkingRepositoryProvider } from '~/data/providers/parkingRepositoryProvider';
import { vehicleKeyRepositoryProvider } from '~/data/providers/vehicleKeyRepositoryProvider';
import { recordData, workshopData } from '~/features/providers/serverData';

export const parkingZonesProvider = workshopData(
  'parkingZones',
  parkingRepositoryProvider,
  (parking) => parking.getZones(),
  [],
);

export const vehicleParkingProvider = recordData('vehicleParking', parkingRepositoryProvider, (parking, vehicleId) =>
  parking.getVehicleParking(vehicleId),
);

export const vehicleKeyStateProvider = recordData('vehicleKeyState', vehicleKeyRepositoryProvider, (keys, vehicleId) =>
  keys.getKeyState(vehicleId),
);
