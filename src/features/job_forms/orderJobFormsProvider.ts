import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import { recordData } from '~/features/providers/serverData';

/** What was filled in for an order, and what still can be. */
export const orderJobFormsProvider = recordData('orderJobForms', jobFormRepositoryProvider, (forms, orderId) =>
  forms.getOrderJobForms(orderId),
);
