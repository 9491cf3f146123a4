/*
 * Wraps one watched source in a titled page: a skeleton before the first value, a retry offer if
 * loading failed, and otherwise what the children function makes of the value.
 */
import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { SkeletonList } from '~/shared/widgets/SkeletonList';
import { Scaffold } from '~/ui/Scaffold';

interface ReminderPageProps<T> {
  title: string;
  source: FutureProvider<T>;
  children: (value: T) => ReactNode;
}

/** A page about one list, which stays while it reloads. */
export function ReminderPage<T>({ title, source, children }: ReminderPageProps<T>) {
  const { value, loading, error } = useWatch(source);
  useListenReloadError(source);
  // Loading and error count only while there is no value, so a value held during a reload stays
  // visible.
  if (value === undefined) {
    return <Scaffold title={title}>{loading ? <SkeletonList /> : <ErrorRetry error={error} />}</Scaffold>;
  }
  return (
    <Scaffold title={title} contentWidth={640}>
      {children(value)}
    </Scaffold>
  );
}
