/*
 * Carries a signed-in customer's settings to the customer API: e-mail choices, address, password,
 * profile, linked identities, export and sessions. Each method takes the token and sends it with
 * its request. Changes whose outcome can be looked up pass takesBy a callback that asks the server
 * whether the wanted state is already there; the others pass bearer with a kind of act. Replies
 * are then parsed into entities or reduced to a message, with a Turkish fallback text.
 */
import { onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CustomerAccount } from '~/domain/entities/CustomerAccount';
import { EmailPrefs, LinkedIdentities } from '~/domain/entities/EmailPrefs';
import type { CustomerSettingsRepository } from '~/domain/repositories/CustomerSettingsRepository';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { asks, removes, sets } from './acts';
import { bearer, customerApi, expected, messageIn, replyData, takesBy } from './customerRequests';

/**
 * Linking and unlinking both answer with the full set of identities, so they share this shape.
 */
const identityChange = (reply: unknown, fallback: string) => ({
  value: LinkedIdentities.fromJson(replyData(reply)),
  message: messageIn(reply, fallback),
});

export class ApiCustomerSettingsRepository implements CustomerSettingsRepository {
  readonly #accounts = new ApiCustomerAccountRepository();

  async emailPrefs(token: string) {
    return EmailPrefs.fromJson(replyData(await customerApi.get('/me/notification-prefs', undefined, bearer(token))));
  }

  async setEmailPrefs(token: string, prefs: Readonly<Record<string, boolean>>) {
    const reply = await customerApi.put('/me/notification-prefs', { prefs }, bearer(token, sets));
    return EmailPrefs.fromJson(replyData(reply));
  }

  async requestEmailChange(token: string, password: string, email: string) {
    const reply = onlyObject(
      await customerApi.post('/me/email', { email, current_password: password }, bearer(token, asks)),
    );
    // The flag may sit inside data or beside it, and the inner one wins. Just a literal false
    // means that no code from the old address is needed; a missing flag counts as needed.
    return (onlyObject(reply?.data)?.old_code_required ?? reply?.old_code_required) !== false;
  }

  async confirmEmailChange(token: string, code: string, email: string, oldCode?: string) {
    // Without an old code the key is left out altogether; an empty string would still be sent.
    const change = { email, code, ...(oldCode !== undefined && { old_code: oldCode }) };
    const act = takesBy(token, async (asking) => {
      const account = await this.#accounts.me(asking);
      return account.email.toLowerCase() === email.toLowerCase();
    });
    return messageIn(await customerApi.post('/me/email/confirm', change, act), 'E-posta adresin değişti.');
  }

  async identities(token: string) {
    return LinkedIdentities.fromJson(replyData(await customerApi.get('/identities', undefined, bearer(token))));
  }

  async linkIdentity(token: string, kind: 'business', password: string) {
    const act = takesBy(token, async (asking) => {
      const now = await customerApi.get('/identities', undefined, bearer(asking));
      // Gives the reply itself, not true, because identityChange can read it just like the reply
      // to the post. Without a business link the result is falsy.
      return LinkedIdentities.fromJson(replyData(now)).businessLinked && now;
    });
    return identityChange(await customerApi.post(path`/identities/${kind}`, { password }, act), 'Hesaplar bağlandı.');
  }

  async unlinkIdentity(token: string, kind: 'business') {
    return identityChange(
      await customerApi.delete(path`/identities/${kind}`, undefined, bearer(token, removes)),
      'Bağ kaldırıldı.',
    );
  }

  async export(token: string, password: string) {
    const reply = await customerApi.post('/me/export', { password }, bearer(token, asks));
    // The check comes before the conversion because JSON.stringify turns undefined into undefined,
    // not into text.
    return JSON.stringify(expected(replyData(reply)), undefined, 2);
  }

  async revokeOtherSessions(token: string) {
    return messageIn(
      await customerApi.post('/me/sessions/revoke-others', undefined, bearer(token, sets)),
      'Diğer cihazlardaki oturumlar kapatıldı.',
    );
  }

  async changePassword(token: string, current: string, next: string) {
    // The new password is given once by the caller, so its confirmation is the same value.
    const change = { current_password: current, password: next, password_confirmation: next };
    // No read shows a password, so the check fetches the account's address and asks whether the
    // new password now fits it.
    const act = takesBy(token, async (asking) => {
      const { email } = await this.#accounts.me(asking);
      return this.#accounts.isPassword(email, next);
    });
    return messageIn(await customerApi.put('/me/password', change, act), 'Şifren değiştirildi.');
  }

  async updateProfile(token: string, { name, phone }: { name?: string; phone?: string }) {
    // A field left undefined drops out of the JSON and is not part of the change, whereas an empty
    // phone is sent and clears it.
    const reply = await customerApi.patch('/me', { name, phone }, bearer(token, sets));
    return expected(CustomerAccount.tryParse(replyData(reply)));
  }
}
