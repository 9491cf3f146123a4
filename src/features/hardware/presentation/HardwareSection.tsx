import type { ReactNode } from 'react';
import type { FutureProvider } from '~/core/container';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { ProgressBar } from '~/ui/ProgressBar';

interface HardwareSectionProps<T> {
  source: FutureProvider<T[]>;
  /** What to say when there are none. */
  empty?: string;
  children: (record: T) => ReactNode;
}

/**
 * A list that loads, and may fail, by itself. Its records come without ids that the app keeps, and never change places.
 */
export const HardwareSection = <T,>({ source, empty, children }: HardwareSectionProps<T>) => (
  <Loaded compact source={source} placeholder={<ProgressBar />}>
    {(records) =>
      records.length === 0
        ? empty && <Card padding={16}>{empty}</Card>
        : // biome-ignore lint/suspicious/noArrayIndexKey: see above
          records.map((record, i) => <Card key={i}>{children(record)}</Card>)
    }
  </Loaded>
);
