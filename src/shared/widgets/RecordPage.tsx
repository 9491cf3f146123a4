import { type ReactNode, useDeferredValue, useEffect, useMemo, useState } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { Scaffold } from '~/ui/Scaffold';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { ErrorRetry } from './ErrorRetry';
import { LoadingPage } from './LoadingPage';
import { type Sources, useHaveCome } from './Together';

interface RecordPageProps<T> {
  source: FutureProvider<T | undefined>;
  /** For a form that takes it for the present one: what another page has read of it may be hours old. */
  asksAnew?: boolean;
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
export function RecordPage<T>({
  source,
  asksAnew = false,
  besides = [],
  title,
  missing,
  children,
}: RecordPageProps<T>) {
  const container = useContainer();
  const [former] = useState(() => (asksAnew ? container.known(source) : undefined));
  const [others] = useState(besides);
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  useEffect(() => {
    if (former === undefined) return;
    for (const each of [source, ...others]) container.invalidate(each);
  }, [former, container, source, others]);
  const isThere = value !== undefined && value !== former;
  const haveCome = useHaveCome(besides, isThere);
  // In pieces, so that a slow phone can be used meanwhile.
  const isReady = useDeferredValue(haveCome && isThere);
  // Not anew when it has only been asked for again.
  const page = useMemo(() => isReady && isThere && children(value), [isReady, isThere, value, children]);
  if (page) return page;
  const isComing = value === undefined ? loading && !hasValue : !error;
  if (isThere || isComing) return <LoadingPage />;
  return <Scaffold title={title}>{error ? <ErrorRetry error={error} /> : missing}</Scaffold>;
}
