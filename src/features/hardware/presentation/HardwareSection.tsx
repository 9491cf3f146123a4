import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Card } from '~/ui/Card';
import { ProgressBar } from '~/ui/ProgressBar';

interface HardwareSectionProps<T> {
  source: FutureProvider<T[]>;
  /** What to say when there are none. */
  empty?: string;
  children: (record: T) => ReactNode;
}

/** A list that loads, and may fail, by itself. Its records come without ids that the app keeps, and never change places. */
export function HardwareSection<T>({ source, empty, children }: HardwareSectionProps<T>) {
  const { value: records, loading, error } = useWatch(source);
  if (!records) return loading ? <ProgressBar /> : <ErrorRetry compact error={error} />;
  if (records.length === 0) return empty && <Card padding={16}>{empty}</Card>;
  // biome-ignore lint/suspicious/noArrayIndexKey: see above
  return records.map((record, i) => <Card key={i}>{children(record)}</Card>);
}
