/*
 * Calls the server about a user's login sessions, web login requests and login security settings,
 * and turns the replies into entities. Calls made through `security` report certain refusals in
 * the server's words; `sessions` and `revokeOtherSessions` use plain `api`. Acts whose outcome can
 * be read back hand `takes` a check, which looks at the session list or the waiting requests to
 * learn whether the act took effect. Where such a check compares with an earlier state, that state
 * is read before the act is sent.
 */
import { FormatError } from '~/core/utils/errors';
import { dataObject, dataOf, type JsonObject, listOf, onlyObject, onlyWholeNumber } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ActiveSessionInfo } from '~/domain/entities/ActiveSessionInfo';
import { LoginSecuritySettings } from '~/domain/entities/LoginSecuritySettings';
import { WebLoginRequestInfo } from '~/domain/entities/WebLoginRequestInfo';
import type { LoginSecurityRepository, SecurityUpdate } from '~/domain/repositories/LoginSecurityRepository';
import { asks, removes, sets } from './acts';
import { explained, said } from './apiErrors';
import { api, quietly, requests } from './requests';
import { takes } from './takes';

const CHOICES = 3;

/**
 * An error without a status counts as 0, so it is not among the four that are explained by the
 * reply's body.
 */
const security = requests(
  explained(
    ({ status = 0 }) => [403, 404, 410, 422].includes(status),
    (body) => said(body),
  ),
);

function sentObject(reply: unknown, called: string): JsonObject {
  const sent = onlyObject(dataOf(reply));
  if (!sent) throw new FormatError(called);
  return sent;
}

/** The password leaves the phone only where it is needed, and as it was typed. */
function securityUpdateBody({ loginApprovalEnabled, staffLoginApprovalRequired, currentPassword }: SecurityUpdate) {
  // Compared with false on purpose: an undefined setting is one left unchanged. Switching approval
  // on with a password filled in therefore sends no password, and a blank one is not sent either.
  const isSwitchedOff = loginApprovalEnabled === false || staffLoginApprovalRequired === false;
  return {
    login_approval_enabled: loginApprovalEnabled,
    staff_login_approval_required: staffLoginApprovalRequired,
    current_password: isSwitchedOff && currentPassword?.trim() ? currentPassword : undefined,
  };
}

export class ApiLoginSecurityRepository implements LoginSecurityRepository {
  async sessions() {
    return listOf(dataOf(await api.get('/auth/sessions')), ActiveSessionInfo.fromJson);
  }

  async revokeSession(id: number) {
    await security.delete(path`/auth/sessions/${id}`, undefined, removes);
  }

  async revokeOtherSessions() {
    const others = async () => (await this.sessions()).filter(({ isCurrent }) => !isCurrent);
    // Counted before the request, as afterwards there is nothing left to count. With three other
    // sessions before and none after, the check answers `closed: 3` in the shape of the server's
    // own reply.
    const { length } = await others();
    const act = takes(async () => (await others()).length === 0 && { data: { closed: length } });
    return onlyWholeNumber(dataObject(await api.post('/auth/sessions/revoke-others', undefined, act)).closed) ?? 0;
  }

  async pendingApprovals() {
    // Requests without an id, or with more or fewer than three choices, are dropped.
    const waiting = listOf(dataOf(await security.get('/auth/web-login/pending')), onlyObject);
    return waiting.map(WebLoginRequestInfo.fromJson).filter(({ id, choices }) => id && choices.length === CHOICES);
  }

  async respond(requestId: string, approve: boolean, { choice }: { choice?: number } = {}) {
    const answer = { decision: approve ? 'approve' : 'reject', choice };
    // For an approval the sessions are read here, before the answer is posted; read later, the new
    // session would already be among the old ones.
    const act = takes(approve ? await this.#seekLogin() : () => this.#isAnswered(requestId));
    await security.post(path`/auth/web-login/${requestId}/respond`, answer, act);
  }

  async scanQr(token: string) {
    return WebLoginRequestInfo.fromJson(
      sentObject(await security.post('/auth/web-login/scan', { token }, asks), 'giriş isteği'),
    );
  }

  async #isAnswered(requestId: string): Promise<boolean> {
    // Also true when nothing is waiting at all.
    return (await this.pendingApprovals()).every(({ id }) => id !== requestId);
  }

  /** An approval is known by the session that it has opened: a wrong number ends the request as well. */
  async #seekLogin(): Promise<() => Promise<boolean>> {
    const before = await quietly(() => this.sessions());
    // Without the earlier list no session can be called new, so the check then answers false.
    return async () =>
      before !== undefined &&
      (await this.sessions()).some(({ id, kind }) => kind === 'web' && before.every((session) => session.id !== id));
  }

  async securitySettings() {
    return LoginSecuritySettings.fromJson(sentObject(await security.get('/auth/security'), 'güvenlik ayarı'));
  }

  async updateSecurity(update: SecurityUpdate) {
    const reply = await security.put('/auth/security', securityUpdateBody(update), sets);
    return LoginSecuritySettings.fromJson(sentObject(reply, 'güvenlik ayarı'));
  }
}
