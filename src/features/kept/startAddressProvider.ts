import { stateProvider } from '~/core/container';

/** The address that the app was opened with. */
export const startAddressProvider = stateProvider(() => '/', { name: 'startAddress', autoDispose: false });
