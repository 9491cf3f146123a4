import { provider } from '~/core/container';

/** Whether vehicle owners may use the app as well. */
export const customerModeEnabledProvider = provider(() => true, { name: 'customerModeEnabled' });
