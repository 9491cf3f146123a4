import { controllerProvider } from '~/core/container';
import { CustomerSessionController } from './CustomerSessionController';

export const customerSessionProvider = controllerProvider(() => new CustomerSessionController(), {
  name: 'customerSession',
});
