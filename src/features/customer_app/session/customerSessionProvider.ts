import { controllerProvider, provider } from '~/core/container';
import { customerSessionRepositoryProvider } from '~/data/providers/customerSessionRepositoryProvider';
import { customerTokenStoreProvider } from '~/data/providers/customerTokenStoreProvider';
import { CustomerSessionController } from './CustomerSessionController';

export const customerSessionProvider = controllerProvider(
  (ref) =>
    new CustomerSessionController(ref.read(customerSessionRepositoryProvider), ref.read(customerTokenStoreProvider)),
  { name: 'customerSession' },
);

/**
 * Changes with the vehicle owner, and when new legal texts come or are accepted: whatever is theirs then loads anew.
 */
export const customerDataKeyProvider = provider(
  (ref) => ref.watch(customerSessionProvider, ({ account, legalPending }) => `${account?.id ?? ''}:${legalPending}`),
  { name: 'customerDataKey' },
);

/** Who is signed in on the vehicle owners' side. */
export const customerIdProvider = provider((ref) => ref.watch(customerSessionProvider, ({ account }) => account?.id), {
  name: 'customerId',
});
