import { glanceRepositoryProvider } from '~/data/providers/glanceRepositoryProvider';
import { recordData } from '~/features/providers/serverData';

export const orderStagesProvider = recordData('orderStages', glanceRepositoryProvider, (glance, orderId) =>
  glance.orderStages(orderId),
);
