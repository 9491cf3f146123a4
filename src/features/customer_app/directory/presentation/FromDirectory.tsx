import type { ReactNode } from 'react';
import type { FutureProvider } from '~/core/container';
import { useLongList } from '~/core/data/useLongList';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Parts } from '~/ui/Parts';
import { useListenReloadError } from '~/ui/useListenReloadError';
import classes from './FromDirectory.module.css';

interface FromDirectoryProps<T> {
  source: FutureProvider<T>;
  /** Says what could not be loaded. */
  failure: string;
  /** What has come of it, and whether that is all. */
  children: (value: T, isWhole: boolean) => ReactNode;
}

/** Something of the public directory, which loads and fails by itself. A long list is drawn in pieces. */
export function FromDirectory<T>({ source, failure, children }: FromDirectoryProps<T>) {
  const { value, isWhole, loading, error } = useLongList(source);
  useListenReloadError(source);
  if (isWhole || value !== undefined) return <Parts>{children(value as T, isWhole)}</Parts>;
  return loading ? <DirectoryProgress /> : <ErrorRetry error={error} title={failure} />;
}

export const DirectoryProgress = () => (
  <div className={classes.progress}>
    <CentredProgress />
  </div>
);
