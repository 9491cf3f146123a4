import type { AppRouter } from '~/core/router/AppRouter';
import { decideAppRoute } from './decideAppRoute';

/** Opens a location that came from outside the screens, in the way that fits the pages that are open. */
export function openAppRoute(router: AppRouter, target: string): void {
  const { move, location } = decideAppRoute(target, router.current?.location);
  if (move === 'go') router.go(location);
  if (move === 'push') void router.push(location);
}
