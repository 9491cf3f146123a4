/*
 * Provides the cost report repository, binding the domain interface to the class that implements
 * it here.
 */
import { provider } from '~/core/container';
import { ApiCostReportRepository } from '~/data/api/ApiCostReportRepository';
import type { CostReportRepository } from '~/domain/repositories/CostReportRepository';

export const costReportRepositoryProvider = provider((): CostReportRepository => new ApiCostReportRepository(), {
  name: 'costReportRepository',
});
