import { type ReactNode, useDeferredValue } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { Parts } from '~/core/widgets/Parts';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import classes from './FromDirectory.module.css';

interface FromDirectoryProps<T> {
  source: FutureProvider<T>;
  /** Says what could not be loaded. */
  failure: string;
  children: (value: T) => ReactNode;
}

/** Something of the public directory, which loads and fails by itself. A long list is drawn in pieces. */
export function FromDirectory<T>({ source, failure, children }: FromDirectoryProps<T>) {
  const { value, hasValue, loading, error } = useDeferredValue(useWatch(source));
  useListenReloadError(source);
  if (hasValue) return <Parts>{children(value as T)}</Parts>;
  if (!loading) return <ErrorRetry error={error} title={failure} />;
  return (
    <div className={classes.progress}>
      <CentredProgress />
    </div>
  );
}
