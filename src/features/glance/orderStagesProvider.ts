/*
 * Loads the stages of an order, with one provider for each order id.
 */
import { family, futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/features/providers/dataVersion';
import { glanceRepositoryProvider } from './GlanceRepository';

export const orderStagesProvider = family((orderId: string) =>
  futureProvider(
    (ref) => {
      // Watched for its changes alone: a new version loads the stages again.
      ref.watch(dataVersionProvider);
      return ref.watch(glanceRepositoryProvider).orderStages(orderId);
    },
    { name: 'orderStages' },
  ),
);
