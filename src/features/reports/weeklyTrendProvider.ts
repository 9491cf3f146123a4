import { futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { glanceRepositoryProvider } from '~/data/providers/glanceRepositoryProvider';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

export const weeklyTrendProvider = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    ref.watch(currentBusinessProvider);
    return ref.watch(glanceRepositoryProvider).weeklyTrend();
  },
  { name: 'weeklyTrend' },
);
