import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import type { EmailPrefs, LinkedIdentities } from '~/domain/entities/EmailPrefs';
import type { Told } from './Told';

/** What a vehicle owner can change about the account. Messages are the server's own, for the screen to show. */
export interface CustomerSettingsRepository {
  emailPrefs(token: string): Promise<EmailPrefs>;
  setEmailPrefs(token: string, prefs: Readonly<Record<string, boolean>>): Promise<EmailPrefs>;

  /** Whether a code that was mailed to the present address is wanted too. */
  requestEmailChange(token: string, password: string, email: string): Promise<boolean>;
  confirmEmailChange(token: string, code: string, email: string, oldCode?: string): Promise<string>;

  identities(token: string): Promise<LinkedIdentities>;
  linkIdentity(token: string, kind: 'business', password: string): Promise<Told<LinkedIdentities>>;
  unlinkIdentity(token: string, kind: 'business'): Promise<Told<LinkedIdentities>>;

  /** All that the server keeps of the account, as JSON. */
  export(token: string, password: string): Promise<string>;
  revokeOtherSessions(token: string): Promise<string>;
  changePassword(token: string, current: string, next: string): Promise<string>;
  /** An empty phone number removes it. */
  updateProfile(token: string, profile: { name?: string; phone?: string }): Promise<CustomerAccount>;
}
