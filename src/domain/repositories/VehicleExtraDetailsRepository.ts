/*
 * Loads and saves the extra details of one vehicle; a save also takes the versions the caller knew
 * and the motorcycle flag.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import type { VehicleExtraDetails } from '~/domain/entities/VehicleExtraDetails';

export interface VehicleExtraDetailsRepository {
  load(vehicleId: string): Promise<VehicleExtraDetails>;
  /** Returns them as they are stored now. */
  save(
    vehicleId: string,
    details: VehicleExtraDetails,
    motorcycle: boolean,
    known: KnownVersions<VehicleExtraDetails>,
  ): Promise<VehicleExtraDetails>;
}
