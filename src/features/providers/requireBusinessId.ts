import type { Ref } from '~/core/container';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

/** The id of the signed-in workshop, or "". Whoever calls it loads anew each time the workshop's record is replaced. */
export function requireBusinessId(ref: Ref): string {
  return ref.watch(currentBusinessProvider)?.id ?? '';
}
