/*
 * Provides the hardware repository as a domain interface, so that its users do not name the API
 * class.
 */
import { provider } from '~/core/container';
import { ApiHardwareRepository } from '~/data/api/ApiHardwareRepository';
import type { HardwareRepository } from '~/domain/repositories/HardwareRepository';

export const hardwareRepositoryProvider = provider((): HardwareRepository => new ApiHardwareRepository(), {
  name: 'hardwareRepository',
});
