import { type Container, type Provider, provider } from '~/core/container';
import { lookFirst, type Seek } from '~/core/data/lookFirst';
import { newEachWish } from '~/core/data/newEachWish';
import { memberProvider } from '~/features/auth/authControllerProvider';

/**
 * `newEachWish` for the whole app: who leaves the page while a request is on its way, comes back and asks for the same
 * again, still gets one. With `seek`, also from a server that knows no keys.
 */
export function memberWish<R, Data, Made>(
  name: string,
  repository: Provider<R>,
  create: (repository: R, data: Data, idempotencyKey: string) => Promise<Made>,
  seek?: (repository: R, container: Container) => Seek<Data, Made>,
): Provider<(data: Data) => Promise<Made>> {
  return provider(
    (ref) => {
      ref.watch(memberProvider);
      const source = ref.watch(repository);
      const send = (data: Data, idempotencyKey: string) => create(source, data, idempotencyKey);
      return newEachWish(seek ? lookFirst(send, seek(source, ref.container)) : send);
    },
    { name },
  );
}
