import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { Parts } from '~/core/widgets/Parts';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { CentredProgress } from '~/ui/CentredProgress';
import { ErrorRetry } from './ErrorRetry';

interface LoadedProps<T> {
  source: FutureProvider<T>;
  /** Stands there on the first load. */
  placeholder?: ReactNode;
  /** Says what could not be loaded. */
  failedTitle?: string;
  /** When absent, everything that shows server data loads anew. */
  onRetry?: () => void;
  children: (value: T) => ReactNode;
}

/** Draws what has to be loaded first, or what stands in its place until then. It stays while it loads anew. */
export function Loaded<T>({
  source,
  placeholder = <CentredProgress />,
  failedTitle,
  onRetry,
  children,
}: LoadedProps<T>) {
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  if (hasValue) return <Parts>{children(value as T)}</Parts>;
  return loading ? placeholder : <ErrorRetry error={error} title={failedTitle} onRetry={onRetry} />;
}
