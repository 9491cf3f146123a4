import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { ErrorRetry } from './ErrorRetry';

interface RecordPageProps<T> {
  source: FutureProvider<T | undefined>;
  /** Of the page while there is no record to show. */
  title: string;
  /** Stands there when the server has no such record. */
  missing: ReactNode;
  /** The record's own page. */
  children: (record: T) => ReactNode;
}

/** A page about one record, which may be gone. */
export function RecordPage<T>({ source, title, missing, children }: RecordPageProps<T>) {
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  if (value !== undefined) return children(value);
  if (loading && !hasValue) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  return <Scaffold title={title}>{error ? <ErrorRetry error={error} /> : missing}</Scaffold>;
}
