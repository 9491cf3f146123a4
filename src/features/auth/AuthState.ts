import type { Business } from '~/domain/entities/Business';
import type { User } from '~/domain/entities/User';

export interface AuthState {
  /** True until the session of the last run has been looked for. */
  readonly initializing: boolean;
  readonly user?: User;
  readonly business?: Business;
  /** Why signing in failed, or why the session ended by itself. */
  readonly error?: string;
  /** The member whose session ended by itself. What he was doing waits for him. */
  readonly expired?: string;
}

export const AuthState = {
  /** Who is signed in, and where. Still the same member after either record was refreshed. */
  memberOf: ({ user, business }: Pick<AuthState, 'user' | 'business'>): string | undefined =>
    user && business && `${user.id}@${business.id}`,

  isSignedIn: (state: AuthState): boolean => state.user !== undefined && state.business !== undefined,
};
