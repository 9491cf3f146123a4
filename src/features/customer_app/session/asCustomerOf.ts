import type { Container, Provider } from '~/core/container';
import { withCustomerToken } from './withCustomerToken';

/** For all that a repository is asked in the vehicle owner's name. */
export const asCustomerOf =
  <R>(repository: Provider<R>, options?: Parameters<typeof withCustomerToken>[2]) =>
  <T>(container: Pick<Container, 'read'>, action: (repository: R, token: string) => Promise<T>): Promise<T> =>
    withCustomerToken(container, (token) => action(container.read(repository), token), options);
