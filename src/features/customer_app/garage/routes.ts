import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';
import { parseInteger } from '~/core/utils/json';

const garage = page('/m/garaj', async () => (await import('./presentation/GarageScreen')).GarageScreen);

/** The page of one vehicle. Where the address names none, the whole garage stands in its place. */
function vehiclePage(path: string, load: Parameters<typeof page<string, { id: number }>>[1]): Route {
  const vehicle = page(path, load, ({ params }) => ({ id: Number(params.id) }));
  return {
    ...vehicle,
    build: (state) => (parseInteger(state.params.id ?? '') === undefined ? garage : vehicle).build(state),
  };
}

export const routes: readonly Route[] = [
  { ...garage, tab: 'customer' },
  page('/m/garaj/yeni', async () => (await import('./presentation/GarageVehicleFormScreen')).GarageVehicleFormScreen),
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
