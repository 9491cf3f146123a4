import type { AuthSession } from '~/domain/entities/AuthSession';

/** Said to an account that works nowhere. */
export const NO_WORKSHOP = 'Aktif bir işletme üyeliği bulunamadı.';

export interface SessionRepository {
  /** `loginName` is an e-mail address or a phone number. */
  login(loginName: string, password: string): Promise<AuthSession>;
  /** As the server knows the member now. None when nobody is signed in, or works nowhere. Fails when it can't tell. */
  restoreSession(): Promise<AuthSession | undefined>;
  logout(): Promise<void>;
}
