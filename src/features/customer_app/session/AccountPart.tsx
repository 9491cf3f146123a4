import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { useListenReloadError } from '~/ui/useListenReloadError';
import classes from './AccountPart.module.css';

interface AccountPartProps<T> {
  source: FutureProvider<T>;
  /** Says what is missing, before the reason. */
  failure: string;
  placeholder?: ReactNode;
  children: (value: T) => ReactNode;
}

/**
 * A part of a vehicle owner's page that has to be loaded. What failed takes one row, until the next answer, and the
 * other parts go on. Whatever failed is tried again together: it is mostly for one reason.
 */
export function AccountPart<T>({ source, failure, placeholder, children }: AccountPartProps<T>) {
  const { value, hasValue, loading, error } = useWatch(source);
  useListenReloadError(source);
  if (hasValue) return children(value as T);
  if (error === undefined) return placeholder;
  // The page has a card that accepts the new terms, and then it loads.
  if (error instanceof CustomerApiException && error.needsLegal) return undefined;
  return (
    <div className={classes.failure}>
      <ErrorRetry compact title={failure} error={error} retrying={loading} />
    </div>
  );
}
