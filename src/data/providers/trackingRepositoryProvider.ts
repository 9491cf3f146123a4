/*
 * Provides the tracking repository; the API class is constructed here and typed as the domain
 * interface.
 */
import { provider } from '~/core/container';
import { ApiTrackingRepository } from '~/data/api/ApiTrackingRepository';
import type { TrackingRepository } from '~/domain/repositories/TrackingRepository';

export const trackingRepositoryProvider = provider((): TrackingRepository => new ApiTrackingRepository(), {
  name: 'trackingRepository',
});
