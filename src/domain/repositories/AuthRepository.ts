import type { AuthSession } from '~/domain/entities/AuthSession';
import type { SessionRepository } from './SessionRepository';

/** A new member of staff who was handed an invite code. */
export interface StaffJoin {
  readonly fullName: string;
  readonly phone: string;
  readonly email?: string;
  readonly password: string;
  readonly inviteCode: string;
}

export interface PasswordReset {
  readonly email: string;
  /** As it was mailed there. */
  readonly code: string;
  readonly password: string;
}

/** The account itself, and the rarer ways into a session. */
export interface AuthRepository extends SessionRepository {
  loginWithAppTicket(ticket: string): Promise<AuthSession>;
  /** Opens an account and joins the workshop with it. */
  joinWithInvite(person: StaffJoin): Promise<AuthSession>;
  forgotPassword(loginName: string): Promise<void>;
  resetPassword(reset: PasswordReset): Promise<void>;
  /** Gives what the server says about it, if anything. `loginName` as for a sign-in. */
  deleteAccount(password: string, loginName: string): Promise<string | undefined>;
}
