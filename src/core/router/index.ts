export { type AppContext, useAppContext, useAppHost, useRouter } from './AppContext';
export { type AppLocation, parseLocation } from './AppLocation';
export { AppRouter } from './AppRouter';
export type { Route, RouteNode, RouteState, Shell } from './routes';
export { useBackGuard } from './useBackGuard';
export { isOnTop, useIsOnTop } from './useIsOnTop';
export { type LayerHandle, useLayer } from './useLayer';
