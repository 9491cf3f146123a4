/*
 * Provides the order ops repository by name, with an API class made behind the domain interface.
 */
import { provider } from '~/core/container';
import { ApiOrderOpsRepository } from '~/data/api/ApiOrderOpsRepository';
import type { OrderOpsRepository } from '~/domain/repositories/OrderOpsRepository';

export const orderOpsRepositoryProvider = provider((): OrderOpsRepository => new ApiOrderOpsRepository(), {
  name: 'orderOpsRepository',
});
