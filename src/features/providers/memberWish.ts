import { type Provider, provider } from '~/core/container';
import { newEachWish } from '~/core/data/newEachWish';
import { memberProvider } from '~/features/auth/authControllerProvider';

/**
 * `newEachWish` for the whole app: who leaves the page while a request is on its way, comes back and asks for the same
 * again, still gets one.
 */
export const memberWish = <R, Data, Made>(
  name: string,
  repository: Provider<R>,
  create: (repository: R, data: Data, idempotencyKey: string) => Promise<Made>,
): Provider<(data: Data) => Promise<Made>> =>
  provider(
    (ref) => {
      ref.watch(memberProvider);
      const source = ref.watch(repository);
      return newEachWish((data: Data, idempotencyKey) => create(source, data, idempotencyKey));
    },
    { name },
  );
