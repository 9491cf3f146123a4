import { isRefusal } from '~/core/data/outcome';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import type { GarageRepository } from '~/domain/repositories/GarageRepository';

/** The server takes no reading below the last one, unless it is called a correction. */
export const isLower = (error: unknown) => error instanceof CustomerApiException && error.code === 'odometer_lower';

/**
 * Sends what is read off one vehicle. A reading whose reply was lost may stand by now: what the owner types in its
 * place corrects it, without being asked whether it does.
 */
export function odometerReadings(vehicleId: number, lastKm = 0) {
  const unanswered = new Set<number>();
  return async (garage: GarageRepository, token: string, km: number, isCorrection: boolean): Promise<string> => {
    try {
      return await garage.odometer(token, vehicleId, km, isCorrection);
    } catch (error) {
      if (!isRefusal(error)) unanswered.add(km);
      if (!isLower(error) || unanswered.size === 0 || km < lastKm) throw error;
      const { odometer } = await garage.book(token, vehicleId);
      if (!odometer || !unanswered.has(odometer.km)) throw error;
      return garage.odometer(token, vehicleId, km, true);
    }
  };
}
