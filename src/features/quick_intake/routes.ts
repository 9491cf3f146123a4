import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';

export const routes: readonly Route[] = [
  page(
    '/intake',
    async () => (await import('./presentation/QuickIntakeScreen')).QuickIntakeScreen,
    ({ query, extra }) => ({
      plate: query.plate,
      appointmentRequestId: query.appointmentRequestId,
      appointment: AppointmentRequestItem.is(extra) ? extra : undefined,
      customerId: query.customerId,
      camera: query.kamera === '1',
    }),
  ),
];
