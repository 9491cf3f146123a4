/*
 * Answers one search: the shared history of a vehicle by its plate, for a business that may read
 * it and has that vehicle on record. Both refusals come back as ordinary data with locked set, not
 * as errors.
 */
import { api, data, member, own } from '../api.ts';
import { normalizedPlate } from '../seeds/vehicles.ts';

export const sharedHistory = api().get('/shared-history/search', member(), (c) => {
  const { world, member } = c.var;
  const { can_read, message } = member.business.shared_history as Record<string, unknown>;
  if (!can_read) return data(c, { locked: true, message });
  const plate = normalizedPlate(c.req.query('plate'));
  if (!own(c, world.vehicles).some((vehicle) => vehicle.plate_normalized === plate)) {
    return data(c, { locked: true, message: 'Yalnız işletmenizde kayıtlı araçların geçmişine bakabilirsiniz.' });
  }
  return data(c, { records: world.sharedHistory.filter((record) => record.plate_normalized === plate) });
});
