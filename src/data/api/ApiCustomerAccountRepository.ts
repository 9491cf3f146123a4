/*
 * Opens, confirms, recovers and deletes customer accounts and signs customers in and out. Writes
 * that cannot simply be sent twice carry an act with a check: after a lost reply, signing in with
 * the password shows whether the change took effect, and a session found that way stands in for
 * the reply. Codes that sign somebody in cannot be checked, so the instance remembers the doubtful
 * ones and words a later refusal accordingly. Requests open to anybody are given an App Check
 * token where one is to be had.
 */
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { onlyObject, onlyText } from '~/core/utils/json';
import type { CustomerLegalDoc } from '~/domain/entities/CustomerAccount';
import { CustomerSession } from '~/domain/entities/CustomerSession';
import type { CustomerAccountRepository } from '~/domain/repositories/CustomerAccountRepository';
import { ApiCustomerSessionRepository } from './ApiCustomerSessionRepository';
import { AppCheckTokenSource } from './AppCheckTokenSource';
import { asks, sets } from './acts';
import { isUnknown, noneIfUnknown } from './apiErrors';
import { bearer, customerApi, expected, messageIn, takesBy, throwCustomerError } from './customerRequests';
import type { Act } from './HttpRequest';
import { takes } from './takes';

const sessionOf = (reply: unknown) => expected(CustomerSession.tryParse(reply));

/**
 * Gives a list of one or none, so that flatMap leaves out entries without a key or a title.
 */
function legalDocOf(value: unknown): CustomerLegalDoc[] {
  const json = onlyObject(value);
  const [key, title] = [onlyText(json?.key), onlyText(json?.title)];
  return key !== undefined && title !== undefined ? [{ key, title }] : [];
}

const isUnverified = (error: unknown) => error instanceof CustomerApiException && error.unverified;

export class ApiCustomerAccountRepository implements CustomerAccountRepository {
  readonly #session = new ApiCustomerSessionRepository();
  readonly #appCheck: AppCheckTokenSource;
  /** Codes of which nobody knows whether they are used up. */
  readonly #unheardCodes = new Set<string>();

  constructor(appCheck = AppCheckTokenSource.instance) {
    this.#appCheck = appCheck;
  }

  /** For what anybody can ask, so that not just anything does. */
  async #guarded(act: Act): Promise<Act> {
    const token = await this.#appCheck.token();
    // Without a token the request goes out plain and the server decides, so a failing App Check
    // does not lock customers out here.
    return token ? { ...act, headers: { 'X-Firebase-AppCheck': token } } : act;
  }

  me(token: string) {
    return this.#session.me(token).catch(throwCustomerError);
  }

  /**
   * Returns the raw reply, because it serves both as a login and as the check after a lost write.
   */
  async #signIn(email: string, password: string) {
    return customerApi.post('/auth/login', { email, password }, await this.#guarded(asks));
  }

  async login(email: string, password: string) {
    return sessionOf(await this.#signIn(email, password));
  }

  /** Uses up a code, so that the password opens the account. Whoever can sign in with it by now has done that. */
  #opens(email: string, password: string): Act {
    // An unverified account means that the code has not been used yet, so this counts as not done,
    // and the code may be sent again.
    const isClosed = (error: unknown) => (isUnverified(error) ? undefined : noneIfUnknown(error));
    return takes(() => this.#signIn(email, password).catch(isClosed));
  }

  /** Whether somebody could sign in with this password. Nobody stays signed in by it. */
  async isPassword(email: string, password: string): Promise<boolean> {
    const session = await this.login(email, password).catch(noneIfUnknown);
    // The session was opened just to test the password. Failing to close it does not change the
    // answer, so that error is dropped.
    if (session) await this.logout(session.token).catch(() => {});
    return session !== undefined;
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
    // The opposite of the check for codes: a new account that still waits for its address to be
    // verified proves that registering worked, hence true.
    const isWaiting = (error: unknown) => isUnverified(error) || noneIfUnknown(error);
    const act = takes(() => this.#signIn(email, password).catch(isWaiting));
    await customerApi.post('/auth/register', newcomer, await this.#guarded(act));
  }

  async resendVerification(email: string) {
    await customerApi.post('/auth/resend-verification', { email }, asks);
  }

  async verifyEmail(email: string, code: string, password: string) {
    const act = this.#opens(email, password);
    return sessionOf(await customerApi.post('/auth/verify-email', { email, code, password }, act));
  }

  async requestLoginCode(email: string) {
    await customerApi.post('/auth/login-code', { email }, await this.#guarded(asks));
  }

  async loginWithCode(email: string, code: string) {
    // There is no way to look.
    const act = takes(async () => void this.#unheardCodes.add(code));
    try {
      return sessionOf(await customerApi.post('/auth/login-code/verify', { email, code }, act));
    } catch (cause) {
      // A refusal is reworded only for a doubtful code. Otherwise, and for failures such as a dead
      // connection, the original error goes on.
      if (!this.#unheardCodes.has(code) || !isUnknown(cause)) throw cause;
      throw new CustomerApiException('Bu kod kullanılmış olabilir. Yeni kod iste.', {}, { cause });
    }
  }

  async forgotPassword(email: string) {
    await customerApi.post('/auth/forgot-password', { email }, await this.#guarded(asks));
  }

  async resetPassword(email: string, code: string, password: string) {
    const change = { email, code, password, password_confirmation: password };
    // The code is used up by the first try, so after a loss a sign-in with the new password has to
    // supply the session.
    return sessionOf(await customerApi.post('/auth/reset-password', change, this.#opens(email, password)));
  }

  logout(token: string) {
    return this.#session.logout(token).catch(throwCustomerError);
  }

  async requestDeleteCode(token: string) {
    const reply = await customerApi.post('/me/delete-code', undefined, bearer(token, asks));
    return { message: messageIn(reply, 'E-posta adresine bir kod gönderdik.') };
  }

  async deleteAccount(token: string, email: string, code: string, password: string) {
    // Two signs are needed. The token no longer finding an account could be just an ended session,
    // so the password must have stopped working as well; while either still works, the account
    // counts as not deleted.
    const act = takesBy(token, async (asking) => {
      const account = await this.me(asking).catch(noneIfUnknown);
      // A session may end for another reason, too.
      return !account && !(await this.isPassword(email, password));
    });
    await customerApi.delete('/me', { password, code }, act);
  }

  async legal() {
    const reply = await customerApi.get('/auth/legal');
    // The documents are the values of an object, whose keys are ignored. A reply without data
    // gives an empty list.
    return Object.values(onlyObject(onlyObject(reply)?.data) ?? {}).flatMap(legalDocOf);
  }

  async acceptTerms(token: string) {
    await customerApi.post('/legal/accept', { documents: ['terms'] }, bearer(token, sets));
  }
}
