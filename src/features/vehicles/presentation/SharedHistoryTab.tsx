/*
 * Shows the shared records for the plate of a vehicle, or a locked card to a business that may not
 * read them.
 */
import hub from 'icon:hub';
import { useWatch } from '~/core/container';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { SharedHistoryLockedCard } from '~/features/shared_vehicle_history/presentation/SharedHistoryLockedCard';
import { SharedRecords } from '~/features/shared_vehicle_history/presentation/SharedRecords';

export function SharedHistoryTab({ vehicle }: { vehicle: Vehicle }) {
  const business = useWatch(currentBusinessProvider);
  // A business that is not there counts as one without the right. The records are looked up by
  // normalized plate, not by vehicle id.
  if (!business?.canReadSharedHistory) return <SharedHistoryLockedCard compact business={business} />;
  return <SharedRecords plate={vehicle.plateNormalized} emptyIcon={hub} emptyTitle="Ortak geçmiş kaydı yok" />;
}
