import { AppCheckTokenSource } from '~/core/network/AppCheckTokenSource';
import { onlyObject, onlyText } from '~/core/utils/json';
import { CustomerAccount, type CustomerLegalDoc, CustomerSession } from '~/domain/entities/CustomerAccount';
import type { CustomerAccountRepository } from '~/domain/repositories/CustomerAccountRepository';
import { sets, unlooked } from './acts';
import { bearer, customerApi, expected, throwCustomerError } from './customerRequests';
import { sayFarewell } from './farewells';
import type { Act } from './HttpRequest';

const sessionOf = (reply: unknown) => expected(CustomerSession.tryParse(reply));

function legalDocOf(value: unknown): CustomerLegalDoc[] {
  const json = onlyObject(value);
  const [key, title] = [onlyText(json?.key), onlyText(json?.title)];
  return key !== undefined && title !== undefined ? [{ key, title }] : [];
}

export class ApiCustomerAccountRepository implements CustomerAccountRepository {
  readonly #appCheck: AppCheckTokenSource;

  constructor(appCheck = AppCheckTokenSource.instance) {
    this.#appCheck = appCheck;
  }

  /** For what anybody can ask, so that not just anything does. */
  async #guarded(act: Act): Promise<Act> {
    const token = await this.#appCheck.token();
    return token ? { ...act, headers: { 'X-Firebase-AppCheck': token } } : act;
  }

  async me(token: string) {
    const reply = await customerApi.get('/me', undefined, bearer(token));
    return expected(CustomerAccount.tryParse(onlyObject(reply)?.data));
  }

  async login(email: string, password: string) {
    return sessionOf(await customerApi.post('/auth/login', { email, password }, await this.#guarded(unlooked)));
  }

  async register(name: string, email: string, password: string, marketingConsent: boolean) {
    const newcomer = {
      name,
      email,
      password,
      password_confirmation: password,
      accept_terms: true,
      marketing_consent: marketingConsent,
    };
    await customerApi.post('/auth/register', newcomer, await this.#guarded(unlooked));
  }

  async resendVerification(email: string) {
    await customerApi.post('/auth/resend-verification', { email }, unlooked);
  }

  async verifyEmail(email: string, code: string, password: string) {
    return sessionOf(await customerApi.post('/auth/verify-email', { email, code, password }, unlooked));
  }

  async requestLoginCode(email: string) {
    await customerApi.post('/auth/login-code', { email }, await this.#guarded(unlooked));
  }

  async loginWithCode(email: string, code: string) {
    return sessionOf(await customerApi.post('/auth/login-code/verify', { email, code }, unlooked));
  }

  async forgotPassword(email: string) {
    await customerApi.post('/auth/forgot-password', { email }, await this.#guarded(unlooked));
  }

  async resetPassword(email: string, code: string, password: string) {
    const change = { email, code, password, password_confirmation: password };
    return sessionOf(await customerApi.post('/auth/reset-password', change, unlooked));
  }

  async logout(token: string) {
    await sayFarewell({ method: 'post', url: '/customer-account/auth/logout', token }).catch(throwCustomerError);
  }

  async requestDeleteCode(token: string) {
    const reply = await customerApi.post('/me/delete-code', undefined, bearer(token, unlooked));
    return { message: onlyText(onlyObject(reply)?.message) ?? 'E-posta adresine bir kod gönderdik.' };
  }

  async deleteAccount(token: string, code: string, password: string) {
    await customerApi.delete('/me', { password, code }, { ...bearer(token), ...unlooked });
  }

  async legal() {
    const reply = await customerApi.get('/auth/legal');
    return Object.values(onlyObject(onlyObject(reply)?.data) ?? {}).flatMap(legalDocOf);
  }

  async acceptTerms(token: string) {
    await customerApi.post('/legal/accept', { documents: ['terms'] }, bearer(token, sets));
  }
}
