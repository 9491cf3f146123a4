/*
 * Provides the activity repository by name; users see the domain interface, not the API class
 * behind it.
 */
import { provider } from '~/core/container';
import { ApiActivityRepository } from '~/data/api/ApiActivityRepository';
import type { ActivityRepository } from '~/domain/repositories/ActivityRepository';

export const activityRepositoryProvider = provider((): ActivityRepository => new ApiActivityRepository(), {
  name: 'activityRepository',
});
