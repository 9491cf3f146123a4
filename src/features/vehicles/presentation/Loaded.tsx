import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';

interface LoadedProps<T> {
  source: FutureProvider<T>;
  children: (value: T) => ReactNode;
}

/** Draws what a tab is about, or what stands in its place until it is there. */
export function Loaded<T>({ source, children }: LoadedProps<T>) {
  const { value, loading, error } = useWatch(source);
  useListenReloadError(source);
  if (value !== undefined) return children(value);
  return loading ? <CentredProgress /> : <ErrorRetry error={error} />;
}
