import { family, futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { glanceRepositoryProvider } from '~/data/providers/glanceRepositoryProvider';

export const orderStagesProvider = family((orderId: string) =>
  futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      return ref.watch(glanceRepositoryProvider).orderStages(orderId);
    },
    { name: 'orderStages' },
  ),
);
