import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/cards/scan',
    async () => (await import('./presentation/CardScannerScreen')).CardScannerScreen,
    // The form waits for the card; after a reload, nobody does.
    ({ query: { vehicleId, reissueCardId }, extra }) => ({ vehicleId, reissueCardId, isAwaited: extra === true }),
  ),
  page('/cards/credits', async () => (await import('./presentation/CardCreditsScreen')).CardCreditsScreen),
];
