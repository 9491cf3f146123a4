import type { AuthSession } from '~/domain/entities/AuthSession';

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

export interface AuthRepository {
  /** `loginName` is an e-mail address or a phone number. */
  login(loginName: string, password: string): Promise<AuthSession>;
  loginWithAppTicket(ticket: string): Promise<AuthSession>;
  /** Opens an account and joins the workshop with it. */
  joinWithInvite(person: StaffJoin): Promise<AuthSession>;
  forgotPassword(loginName: string): Promise<void>;
  resetPassword(reset: PasswordReset): Promise<void>;
  /** None when nobody is signed in or the server can't be reached. Fails when it answers, but can't tell now. */
  restoreSession(): Promise<AuthSession | undefined>;
  logout(): Promise<void>;
  /** Gives what the server says about it, if anything. `loginName` as for a sign-in. */
  deleteAccount(password: string, loginName: string): Promise<string | undefined>;
}
