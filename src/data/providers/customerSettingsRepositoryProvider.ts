/*
 * Provides the customer settings repository; its factory returns the API class under the type of
 * the domain interface it implements.
 */
import { provider } from '~/core/container';
import { ApiCustomerSettingsRepository } from '~/data/api/ApiCustomerSettingsRepository';
import type { CustomerSettingsRepository } from '~/domain/repositories/CustomerSettingsRepository';

export const customerSettingsRepositoryProvider = provider(
  (): CustomerSettingsRepository => new ApiCustomerSettingsRepository(),
  { name: 'customerSettingsRepository' },
);
