import type { Business } from '~/domain/entities/Business';
import type { User } from '~/domain/entities/User';

export interface AuthState {
  /** True until the session of the last run has been looked for. */
  readonly initializing: boolean;
  readonly user?: User;
  readonly business?: Business;
  /** Why signing in failed, or why the session ended by itself. */
  readonly error?: string;
}

export const AuthState = {
  isSignedIn: (state: AuthState): boolean => state.user !== undefined && state.business !== undefined,
};
