/*
 * Provides the supplier repository under a name, tying the domain interface to the API class.
 */
import { provider } from '~/core/container';
import { ApiSupplierRepository } from '~/data/api/ApiSupplierRepository';
import type { SupplierRepository } from '~/domain/repositories/SupplierRepository';

export const supplierRepositoryProvider = provider((): SupplierRepository => new ApiSupplierRepository(), {
  name: 'supplierRepository',
});
