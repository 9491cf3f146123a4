import type { AppContext } from '~/core/router';
import { customerIdProvider } from './customerSessionProvider';

/**
 * Where a session has ended, the page asks to sign in; below a sheet or a dialog nobody sees it. The sign-in page then
 * lies over it, and after that it is there again with all that `owner` has entered, unless somebody else has signed in.
 */
export async function signInAbove({ container, router }: AppContext, owner: number | undefined): Promise<void> {
  const layer = router.stack.state.at(-1);
  if (layer?.kind !== 'layer') return;
  await router.push('/m/giris');
  const next = container.read(customerIdProvider);
  if (next !== undefined && next !== owner) router.remove(layer.id);
}
