import { stateProvider } from '~/core/container';
import type { RouteNode } from '~/core/router/routes';

/**
 * Every page of the app. The start is given them, and doesn't import them itself: they name the files of all features,
 * so that it would be another file in each version.
 */
export const routesProvider = stateProvider<readonly RouteNode[]>(() => [], { name: 'routes', autoDispose: false });
