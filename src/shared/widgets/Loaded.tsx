import { type ReactNode, useDeferredValue, useMemo } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { CentredProgress } from '~/ui/CentredProgress';
import { OneByOne } from '~/ui/OneByOne';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { ErrorRetry } from './ErrorRetry';
import { type Sources, useHaveCome } from './Together';

interface LoadedProps<T> {
  source: FutureProvider<T>;
  /** What the children show as well, and what would move them if it came later. */
  besides?: Sources;
  /** Stands there on the first load. */
  placeholder?: ReactNode;
  /** For a part of a page: a failure takes one row. */
  compact?: boolean;
  /** Says what could not be loaded. */
  failedTitle?: string;
  /** When absent, everything that shows server data loads anew. */
  onRetry?: () => void;
  children: (value: T) => ReactNode;
}

/** Draws what has to be loaded first, or what stands in its place until then. It stays while it loads anew. */
export function Loaded<T>({
  source,
  besides = [],
  placeholder = <CentredProgress />,
  compact,
  failedTitle,
  onRetry,
  children,
}: LoadedProps<T>) {
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  // In pieces, so that a slow phone can be used meanwhile.
  const isReady = useDeferredValue(useHaveCome(besides, hasValue) && hasValue);
  // Not anew when it has only been asked for again.
  const loaded = useMemo(
    () => hasValue && isReady && <OneByOne>{children(value as T)}</OneByOne>,
    [hasValue, isReady, value, children],
  );
  if (loaded) return loaded;
  if (loading || hasValue) return placeholder;
  return <ErrorRetry compact={compact} error={error} title={failedTitle} onRetry={onRetry} />;
}
