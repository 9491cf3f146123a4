import { type FutureProvider, family, futureProvider, type Provider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { asCustomerOf } from './asCustomerOf';
import { customerDataKeyProvider, customerIdProvider, customerSessionProvider } from './customerSessionProvider';

/**
 * What the server keeps of the vehicle owner who is signed in. Loads anew after every write; the next one never sees
 * any of it.
 */
export function customerData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, token: string) => Promise<T>,
): FutureProvider<T> {
  return futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      ref.watch(customerDataKeyProvider);
      return asCustomerOf(repository)(ref, load);
    },
    { name, of: customerIdProvider },
  );
}

/** What the server tells a vehicle owner of one record, by its id. */
export const customerRecord = <R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, token: string, id: number) => Promise<T>,
): ((id: number) => FutureProvider<T>) =>
  family((id: number) => customerData(name, repository, (source, token) => load(source, token, id)));

/** For what is shown to everybody and says more to who is signed in: `none` and no request for the others. */
export function customerDataOr<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, token: string) => Promise<T>,
  none: NoInfer<T>,
): FutureProvider<T> {
  return futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      ref.watch(customerDataKeyProvider);
      const isStarting = ref.watch(customerSessionProvider, ({ loading }) => loading);
      const isSignedIn = ref.watch(customerSessionProvider, ({ account }) => account !== undefined);
      // Runs anew once that is known.
      if (isStarting) return new Promise(() => {});
      return isSignedIn ? asCustomerOf(repository)(ref, load) : none;
    },
    { name, of: customerIdProvider },
  );
}
