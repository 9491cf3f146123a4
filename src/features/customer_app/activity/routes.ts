import type { Route } from '~/core/router/routes';
import { parseInteger } from '~/core/utils/json';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/m/isletme/:slug/randevu',
    async () => (await import('./presentation/BookingScreen')).BookingScreen,
    ({ params: { slug }, query: { ertele = '' } }) => ({ slug, rescheduleId: parseInteger(ertele) }),
  ),
  page('/m/randevular', async () => (await import('./presentation/AppointmentsScreen')).AppointmentsScreen),
  page('/m/favoriler', async () => (await import('./presentation/FavoritesScreen')).FavoritesScreen),
  page('/m/yorumlarim', async () => (await import('./presentation/MyReviewsScreen')).MyReviewsScreen),
];
