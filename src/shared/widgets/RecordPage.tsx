import { type ReactNode, useDeferredValue, useMemo } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { Scaffold } from '~/ui/Scaffold';
import { ErrorRetry } from './ErrorRetry';
import { LoadingPage } from './LoadingPage';
import { type Sources, useHaveCome } from './Together';

interface RecordPageProps<T> {
  source: FutureProvider<T | undefined>;
  /** What the record's page shows as well, and what would move its parts if it came later. */
  besides?: Sources;
  /** Of the page while there is no record to show. */
  title: string;
  /** Stands there when the server has no such record. */
  missing: ReactNode;
  /** The record's own page. */
  children: (record: T) => ReactNode;
}

/** A page about one record, which may be gone. */
export function RecordPage<T>({ source, besides = [], title, missing, children }: RecordPageProps<T>) {
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  const isThere = value !== undefined;
  const haveCome = useHaveCome(besides, isThere);
  // In pieces, so that a slow phone can be used meanwhile.
  const isReady = useDeferredValue(haveCome && isThere);
  // Not anew when it has only been asked for again.
  const page = useMemo(() => isReady && isThere && children(value), [isReady, isThere, value, children]);
  if (page) return page;
  if (isThere || (loading && !hasValue)) return <LoadingPage />;
  return <Scaffold title={title}>{error ? <ErrorRetry error={error} /> : missing}</Scaffold>;
}
