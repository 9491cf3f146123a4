import hub from 'icon:hub';
import { useContainer, useWatch } from '~/core/container';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { sharedHistoryProvider } from '~/features/providers/sharedHistory';
import { sharedHistorySettingsProvider } from '~/features/providers/sharedHistorySettings';
import { SharedHistoryLockedCard } from '~/features/shared_history/presentation/SharedHistoryLockedCard';
import { SharedRecordCard } from '~/features/shared_history/presentation/SharedRecordCard';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Loaded } from './Loaded';

export function SharedHistoryTab({ vehicle }: { vehicle: Vehicle }) {
  return (
    <Loaded source={sharedHistorySettingsProvider}>
      {({ canRead, message }) =>
        canRead ? (
          <SharedRecords plate={vehicle.plateNormalized} />
        ) : (
          <SharedHistoryLockedCard compact message={message} />
        )
      }
    </Loaded>
  );
}

function SharedRecords({ plate }: { plate: string }) {
  const container = useContainer();
  const source = sharedHistoryProvider(plate);
  const { value: records = [], loading, error } = useWatch(source);

  if (loading) return <CentredProgress />;
  if (error) return <ErrorRetry error={error} onRetry={() => container.invalidate(source)} />;
  if (records.length === 0) {
    return (
      <EmptyState
        icon={hub}
        title="Ortak geçmiş kaydı yok"
        subtitle="Bu plaka için başka servislerden ortak geçmiş kaydı yok."
      />
    );
  }
  return records.map((record, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the records have no ids and come as a whole
    <SharedRecordCard key={i} record={record} />
  ));
}
