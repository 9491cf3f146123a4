import type { ReactNode } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { AccountLoaded } from './AccountLoaded';
import { customerSessionProvider } from './customerSessionProvider';
import { SignInFirst } from './SignInFirst';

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
export function CustomerListPage<T>({ title, heading, ...list }: CustomerListPageProps<T>) {
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  if (!isSignedIn) return <SignInFirst title={title} heading={heading} />;
  return (
    <Scaffold title={title} contentWidth={640}>
      <List {...list} />
    </Scaffold>
  );
}

function List<T>({ source, failure, empty, children }: Omit<CustomerListPageProps<T>, 'title' | 'heading'>) {
  const container = useContainer();
  return (
    <AccountLoaded source={source} failure={failure}>
      {(items) => (
        <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
          {items.length > 0 ? items.map(children) : empty}
        </PlateRefreshIndicator>
      )}
    </AccountLoaded>
  );
}
