/*
 * Provides the service order repository by name, made from the API class and typed as the domain
 * interface.
 */
import { provider } from '~/core/container';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import type { ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';

export const serviceOrderRepositoryProvider = provider((): ServiceOrderRepository => new ApiServiceOrderRepository(), {
  name: 'serviceOrderRepository',
});
