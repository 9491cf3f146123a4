/*
 * Provides the garage repository, made as the API class and typed as the domain interface.
 */
import { provider } from '~/core/container';
import { ApiGarageRepository } from '~/data/api/ApiGarageRepository';
import type { GarageRepository } from '~/domain/repositories/GarageRepository';

export const garageRepositoryProvider = provider((): GarageRepository => new ApiGarageRepository(), {
  name: 'garageRepository',
});
