import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import classes from './AccountPart.module.css';

interface AccountPartProps<T> {
  source: FutureProvider<T>;
  /** Says what is missing, before the reason. */
  failure: string;
  placeholder?: ReactNode;
  children: (value: T) => ReactNode;
}

/** A part of a vehicle owner's page that has to be loaded. What failed takes one row, and the other parts go on. */
export function AccountPart<T>({ source, failure, placeholder, children }: AccountPartProps<T>) {
  const { container } = useAppContext();
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  if (hasValue) return children(value as T);
  if (loading) return placeholder;
  return (
    <div className={classes.failure}>
      <ErrorRetry compact title={failure} error={error} onRetry={() => container.invalidate(source)} />
    </div>
  );
}
