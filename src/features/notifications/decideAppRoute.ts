import { isSafePushRoute } from '~/core/push/isSafePushRoute';
import { parseLocation } from '~/core/router/AppLocation';

/** `go` replaces the stack of pages, `push` lays the page on top, `stay` does nothing. */
export type AppRouteMove = 'go' | 'push' | 'stay';

export interface AppRouteDecision {
  readonly move: AppRouteMove;
  readonly location: string;
}
export const AppRouteDecision = {
  toText: ({ move, location }: AppRouteDecision): string => `AppRouteDecision(${move}, ${location})`,
};

const TABS = ['/dashboard', '/vehicles', '/orders', '/reports', '/settings', '/m', '/m/garaj', '/m/hesap'];
const INBOXES = ['/notifications', '/m/bildirimler'];

const pathOf = (location: string): string => parseLocation(location).path;

export function isShellRoute(location: string): boolean {
  return TABS.includes(pathOf(location));
}

/** How to open a location that came from outside the screens. One that may not be opened leads to the inbox. */
export function decideAppRoute(target: string, current?: string): AppRouteDecision {
  const allowed = isSafePushRoute(target) && !pathOf(target).startsWith('/boosts');
  const location = allowed ? target : '/notifications';
  const path = pathOf(location);
  const isOpen = current === location || (INBOXES.includes(path) && current !== undefined && pathOf(current) === path);
  if (isOpen) return { move: 'stay', location };
  return { move: isShellRoute(location) ? 'go' : 'push', location };
}
