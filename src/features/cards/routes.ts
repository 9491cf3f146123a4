import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/cards/scan', async () => (await import('./presentation/CardScannerScreen')).CardScannerScreen),
  page('/cards/credits', async () => (await import('./presentation/CardCreditsScreen')).CardCreditsScreen),
];
