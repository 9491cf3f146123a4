import type { ReactNode } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { useFresh } from '~/core/data/useFresh';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { AccountLoaded } from './AccountLoaded';
import { customerSessionProvider } from './customerSessionProvider';
import { SignInFirst } from './SignInFirst';
import { useHasNewTerms } from './useHasNewTerms';

interface CustomerListPageProps<T> {
  title: string;
  /** For who is not signed in: what stands here. */
  heading: string;
  source: FutureProvider<readonly T[]>;
  failure: string;
  /** Stands there when there is nothing yet. */
  empty: ReactNode;
  children: (item: T) => ReactNode;
}

/** A list of what belongs to the vehicle owner. Pulled down, it loads anew, even while it is empty. */
export function CustomerListPage<T>({ heading, ...page }: CustomerListPageProps<T>) {
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  return isSignedIn ? <ListPage {...page} /> : <SignInFirst title={page.title} heading={heading} />;
}

function ListPage<T>({ title, source, failure, empty, children }: Omit<CustomerListPageProps<T>, 'heading'>) {
  const container = useContainer();
  useFresh(source);
  const hasItems = useWatch(source, ({ value }) => value !== undefined && value.length > 0);
  const hasNewTerms = useHasNewTerms();
  return (
    // What stands there alone stands in the middle of the page.
    <Scaffold title={title} contentWidth={hasItems || hasNewTerms ? 640 : undefined}>
      <AccountLoaded source={source} failure={failure}>
        {(items) => (
          <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
            {items.length > 0 ? items.map(children) : empty}
          </PlateRefreshIndicator>
        )}
      </AccountLoaded>
    </Scaffold>
  );
}
