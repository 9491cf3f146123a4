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

/** Said to an account that works nowhere. */
export const NO_WORKSHOP = 'Aktif bir işletme üyeliği bulunamadı.';

export interface AuthRepository {
  /** `loginName` is an e-mail address or a phone number. */
  login(loginName: string, password: string): Promise<AuthSession>;
  loginWithAppTicket(ticket: string): Promise<AuthSession>;
  /** Opens an account and joins the workshop with it. */
  joinWithInvite(person: StaffJoin): Promise<AuthSession>;
  forgotPassword(loginName: string): Promise<void>;
  resetPassword(reset: PasswordReset): Promise<void>;
  /** As the server knows the member now. None when nobody is signed in, or works nowhere. Fails when it can't tell. */
  restoreSession(): Promise<AuthSession | undefined>;
  logout(): Promise<void>;
  /** Gives what the server says about it, if anything. `loginName` as for a sign-in. */
  deleteAccount(password: string, loginName: string): Promise<string | undefined>;
}
