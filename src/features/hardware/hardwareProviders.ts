/*
 * Declares the three lists of the hardware screen, all read from one repository. Products go
 * through `openData`, while orders and devices go through `workshopData`, which also takes an
 * empty list.
 */
import { hardwareRepositoryProvider } from '~/data/providers/hardwareRepositoryProvider';
import { openData, workshopData } from '~/features/providers/serverData';

export const hardwareProductsProvider = openData('hardwareProducts', hardwareRepositoryProvider, (hardware) =>
  hardware.getProducts(),
);

export const hardwareOrdersProvider = workshopData(
  'hardwareOrders',
  hardwareRepositoryProvider,
  (hardware) => hardware.getOrders(),
  [],
);

export const businessDevicesProvider = workshopData(
  'businessDevices',
  hardwareRepositoryProvider,
  (hardware) => hardware.getDevices(),
  [],
);
