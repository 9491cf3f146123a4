/*
 * Maps the garage's addresses to screens, each imported only when its page is loaded. Adding and
 * editing a vehicle share one form screen, and the pages with an :id fall back on the garage page.
 */
import type { Route } from '~/core/router/routes';
import { numberedPage } from '~/ui/router/numberedPage';
import { page } from '~/ui/router/page';

const garage = page('/m/garaj', async () => (await import('./presentation/GarageScreen')).GarageScreen);

/** Where the address names no vehicle, the whole garage stands in its place. */
const vehiclePage = (path: string, load: Parameters<typeof numberedPage>[1]) => numberedPage(path, load, garage);

export const routes: readonly Route[] = [
  { ...garage, tab: 'customer' },
  {
    ...page(
      '/m/garaj/yeni',
      async () => (await import('./presentation/GarageVehicleFormScreen')).GarageVehicleFormScreen,
    ),
    beginsRecord: () => true,
  },
  vehiclePage(
    '/m/garaj/:id/duzenle',
    async () => (await import('./presentation/GarageVehicleFormScreen')).GarageVehicleFormScreen,
  ),
  vehiclePage('/m/garaj/:id/masraf', async () => (await import('./presentation/CostReportScreen')).CostReportScreen),
  vehiclePage(
    '/m/garaj/:id',
    async () => (await import('./presentation/GarageVehicleDetailScreen')).GarageVehicleDetailScreen,
  ),
];
