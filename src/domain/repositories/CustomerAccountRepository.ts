/*
 * Signs vehicle owners up and in, and closes their accounts. `register` and the two requests for a
 * code by e-mail give no session; `login`, `loginWithCode`, `verifyEmail` and `resetPassword` each
 * answer with a `CustomerSession`. Calls on an account that is already signed in take a token
 * first.
 */
import type { CustomerAccount, CustomerDeleteCode, CustomerLegalDoc } from '~/domain/entities/CustomerAccount';
import type { CustomerSession } from '~/domain/entities/CustomerSession';

/** The vehicle owner's own account. Every failure is a `CustomerApiException`. */
export interface CustomerAccountRepository {
  me(token: string): Promise<CustomerAccount>;
  login(email: string, password: string): Promise<CustomerSession>;
  register(name: string, email: string, password: string, marketingConsent: boolean): Promise<void>;
  resendVerification(email: string): Promise<void>;
  verifyEmail(email: string, code: string, password: string): Promise<CustomerSession>;
  requestLoginCode(email: string): Promise<void>;
  loginWithCode(email: string, code: string): Promise<CustomerSession>;
  forgotPassword(email: string): Promise<void>;
  resetPassword(email: string, code: string, password: string): Promise<CustomerSession>;
  logout(token: string): Promise<void>;

  requestDeleteCode(token: string): Promise<CustomerDeleteCode>;
  /**
   * The token alone is not enough: the e-mail, a code and the password go with it.
   */
  deleteAccount(token: string, email: string, code: string, password: string): Promise<void>;

  /** What a newcomer agrees to. */
  legal(): Promise<CustomerLegalDoc[]>;
  acceptTerms(token: string): Promise<void>;
}
