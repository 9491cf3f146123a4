import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

const load = async () => (await import('./presentation/BusinessApplicationScreen')).BusinessApplicationScreen;

export const routes: readonly Route[] = [page('/m/isletme-hesabi', load), page('/m/vitrin-olustur', load)];
