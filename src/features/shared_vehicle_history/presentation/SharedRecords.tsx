import type { ReactNode } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { ProgressRing } from '~/ui/ProgressRing';
import { sharedHistoryProvider } from '../sharedHistoryProvider';
import { SharedRecordCard } from './SharedRecordCard';
import classes from './SharedRecords.module.css';

interface SharedRecordsProps {
  plate: string;
  /** What to show when there are none. */
  emptyIcon: string;
  emptyTitle: string;
  /** Stands above them. */
  heading?: (count: number) => ReactNode;
  /** For a part of a page. */
  compact?: boolean;
}

/** What other workshops did on the vehicle with this plate. */
export function SharedRecords({ plate, emptyIcon, emptyTitle, heading, compact }: SharedRecordsProps) {
  const container = useContainer();
  const source = sharedHistoryProvider(plate);
  const { value: records = [], loading, error } = useWatch(source);

  if (loading) {
    return (
      <div className={classes.loading}>
        <ProgressRing />
      </div>
    );
  }
  if (error) return <ErrorRetry compact={compact} error={error} onRetry={() => container.invalidate(source)} />;
  if (records.length === 0) {
    return (
      <EmptyState
        icon={emptyIcon}
        title={emptyTitle}
        subtitle="Bu plaka için başka servislerden ortak geçmiş kaydı yok."
      />
    );
  }
  return (
    <>
      {heading?.(records.length)}
      {records.map((record, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the records have no ids and come as a whole
        <SharedRecordCard key={i} record={record} />
      ))}
    </>
  );
}
