import type { KnownVersions } from '~/core/data/KnownVersions';
import type { User } from '~/domain/entities/User';

export interface UserRepository {
  /** The workshop's staff. */
  getUsers(businessId: string): Promise<User[]>;
  /**
   * Saves what differs from `known`: first name, phone and e-mail, then the role, then whether the member is active.
   */
  updateUser(user: User, known: KnownVersions<User>): Promise<void>;
  /** A temporary password: to be shown once and kept nowhere. */
  resetPassword(userId: string): Promise<string>;
}
