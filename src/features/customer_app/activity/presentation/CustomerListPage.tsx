import type { ReactNode } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { useFresh } from '~/core/data/useFresh';
import { AccountLoaded } from '~/features/customer_app/session/AccountLoaded';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { SignInFirst } from '~/features/customer_app/session/SignInFirst';
import { useHasNewTerms } from '~/features/customer_app/session/useHasNewTerms';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';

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
