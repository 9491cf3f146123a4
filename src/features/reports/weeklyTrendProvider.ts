import { glanceRepositoryProvider } from '~/data/providers/glanceRepositoryProvider';
import { ownData } from '~/features/providers/serverData';

export const weeklyTrendProvider = ownData('weeklyTrend', glanceRepositoryProvider, (glance) => glance.weeklyTrend());
