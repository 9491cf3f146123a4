/*
 * Provides the shift repository, made as the API class and offered as the domain interface.
 */
import { provider } from '~/core/container';
import { ApiShiftRepository } from '~/data/api/ApiShiftRepository';
import type { ShiftRepository } from '~/domain/repositories/ShiftRepository';

export const shiftRepositoryProvider = provider((): ShiftRepository => new ApiShiftRepository(), {
  name: 'shiftRepository',
});
