/*
 * Holds one user together with one business, both read-only.
 */
import type { Business } from './Business';
import type { User } from './User';

export interface AuthSession {
  readonly user: User;
  readonly business: Business;
}
