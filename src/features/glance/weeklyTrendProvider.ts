/*
 * Loads the weekly trend for the whole app.
 */
import { futureProvider } from '~/core/container';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { dataVersionProvider } from '~/features/providers/dataVersion';
import { glanceRepositoryProvider } from './GlanceRepository';

export const weeklyTrendProvider = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    // The request does not name the business, so this watch is what loads the trend again when the
    // business changes.
    ref.watch(currentBusinessProvider);
    return ref.watch(glanceRepositoryProvider).weeklyTrend();
  },
  { name: 'weeklyTrend' },
);
