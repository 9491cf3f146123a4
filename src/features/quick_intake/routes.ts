/*
 * Registers the intake page at `/intake` and turns the address into its props. The screen is
 * imported only when the page is needed.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/**
 * `extra` goes on unchecked as `handed`, which the screen tests itself. Only `kamera=1` turns the
 * camera on; `kamera=true` doesn't.
 */
export const routes: readonly Route[] = [
  page(
    '/intake',
    async () => (await import('./presentation/QuickIntakeScreen')).QuickIntakeScreen,
    ({ query, extra }) => ({
      plate: query.plate,
      appointmentRequestId: query.appointmentRequestId,
      handed: extra,
      customerId: query.customerId,
      camera: query.kamera === '1',
    }),
  ),
];
