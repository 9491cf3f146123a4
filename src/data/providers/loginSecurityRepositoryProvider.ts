/*
 * Provides the login security repository, so that the choice of the API class stays in this
 * factory, behind the interface.
 */
import { provider } from '~/core/container';
import { ApiLoginSecurityRepository } from '~/data/api/ApiLoginSecurityRepository';
import type { LoginSecurityRepository } from '~/domain/repositories/LoginSecurityRepository';

export const loginSecurityRepositoryProvider = provider(
  (): LoginSecurityRepository => new ApiLoginSecurityRepository(),
  { name: 'loginSecurityRepository' },
);
