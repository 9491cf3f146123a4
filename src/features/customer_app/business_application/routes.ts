/*
 * Sends two customer addresses to one screen, whose module is imported only when `load` runs.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

const load = async () => (await import('./presentation/BusinessApplicationScreen')).BusinessApplicationScreen;

export const routes: readonly Route[] = [page('/m/isletme-hesabi', load), page('/m/vitrin-olustur', load)];
