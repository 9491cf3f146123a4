/*
 * Provides the parking repository, pairing the domain interface with the API class that fulfils
 * it.
 */
import { provider } from '~/core/container';
import { ApiParkingRepository } from '~/data/api/ApiParkingRepository';
import type { ParkingRepository } from '~/domain/repositories/ParkingRepository';

export const parkingRepositoryProvider = provider((): ParkingRepository => new ApiParkingRepository(), {
  name: 'parkingRepository',
});
