import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Parts } from '~/ui/Parts';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { NewTermsCard } from '../shell/presentation/NewTermsCard';
import { useHasNewTerms } from './useHasNewTerms';

interface AccountLoadedProps<T> {
  source: FutureProvider<T>;
  /** Says what is missing, above the reason. */
  failure: string;
  children: (value: T) => ReactNode;
}

/** What a vehicle owner's page is about, once it has loaded. Whatever stands there stays until the next answer. */
export function AccountLoaded<T>({ source, failure, children }: AccountLoadedProps<T>) {
  const { value, hasValue, loading, error } = useWatch(source);
  const hasNewTerms = useHasNewTerms();
  useListenReloadError(source);
  if (hasValue) {
    return (
      <Parts>
        <NewTermsCard />
        {children(value as T)}
      </Parts>
    );
  }
  if (hasNewTerms) return <NewTermsCard />;
  if (error === undefined) return <CentredProgress />;
  return <ErrorRetry error={error} title={failure} retrying={loading} />;
}
