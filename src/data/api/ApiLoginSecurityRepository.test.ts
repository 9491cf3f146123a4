/*
 * Checks the sessions, sign-in approvals and security settings of a member. The first three tests
 * change the simulated backend step by step and look at its tokens and recorded requests. The last
 * two give the parsers incomplete records to show which are dropped and which are filled up.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { FormatError, StateError } from '~/core/utils/errors';
import { ActiveSessionInfo } from '~/domain/entities/ActiveSessionInfo';
import { WebLoginRequestInfo } from '~/domain/entities/WebLoginRequestInfo';
import { signIn } from '~/testing/session';
import { ApiLoginSecurityRepository } from './ApiLoginSecurityRepository';

const security = new ApiLoginSecurityRepository();

test('other sessions are closed, this one goes on', async () => {
  const { world } = await signIn();
  // The first token belongs to the same user as the session, the second to another one who must
  // not be affected.
  world.tokens.set('other-phone', 1).set('colleague', 2);
  // The list begins with the session that asks.
  const [current, ...others] = await security.sessions();
  expect([current!.isCurrent, others.length]).toEqual([true, 4]);
  // Closing a session that is already closed must not fail, so a repeated request does no harm.
  for (const _ of ['once', 'again']) await security.revokeSession(others[0]!.id);
  // One of the four others was closed above, which leaves three.
  expect(await security.revokeOtherSessions()).toBe(3);
  expect(await security.sessions()).toMatchObject([{ id: current!.id }]);
  // The own token and the colleague's survive, so closing the others is limited to the sessions of
  // one user.
  expect([...world.tokens.keys()]).toEqual(['token-owner', 'colleague']);
});

test('a sign-in needs the number on the screen, a scanned code only a yes', async () => {
  const { world } = await signIn();
  const [waiting] = await security.pendingApprovals();
  expect(WebLoginRequestInfo.originText(waiting!)).toBe('Yaklaşık İstanbul · Edge, Windows');
  // The first choice is not the number shown on the screen. One wrong pick uses up the request,
  // which is then no longer pending.
  await expect(security.respond(waiting!.id, true, { choice: waiting!.choices[0]! })).rejects.toThrow('Sayı eşleşmedi');
  expect(await security.pendingApprovals()).toEqual([]);

  const scanned = await security.scanQr('a'.repeat(48));
  // No choice is given, and the body holds the decision alone, without an empty field for the
  // number.
  await security.respond(scanned.id, true);
  expect(world.requests.at(-1)!.body).toStrictEqual({ decision: 'approve' });
  // A code works once, so scanning it again after the approval is refused.
  await expect(security.scanQr('a'.repeat(48))).rejects.toThrow('Bu kod kullanılmış.');
});

test('the password is sent to switch approval off, and only then', async () => {
  const { world } = await signIn();
  const sent = () => world.requests.at(-1)!.body;
  // Switching approval on needs no password, so the one given here is left out of the body.
  await security.updateSecurity({ loginApprovalEnabled: true, currentPassword: 'ravelo123' });
  expect(sent()).toStrictEqual({ login_approval_enabled: true });
  // The blank at the end is sent as typed and makes the password wrong. Trimming it would change
  // what the member entered.
  const withBlanks = security.updateSecurity({ loginApprovalEnabled: false, currentPassword: 'ravelo123 ' });
  await expect(withBlanks).rejects.toEqual(new StateError('Şifreniz hatalı.'));
  expect(sent()).toStrictEqual({ login_approval_enabled: false, current_password: 'ravelo123 ' });
  const off = await security.updateSecurity({ loginApprovalEnabled: false, currentPassword: 'ravelo123' });
  expect(off).toMatchObject({ loginApprovalEnabled: false, isOwner: true, staffLoginApprovalRequired: false });
  // A password of blanks counts as none and its field is omitted. The outcome does not matter
  // here, only what was sent, so a refusal is swallowed.
  await security.updateSecurity({ staffLoginApprovalRequired: false, currentPassword: '  ' }).catch(() => {});
  expect(sent()).toStrictEqual({ staff_login_approval_required: false });
});

test('an unhappy server keeps its words to itself; a reply without settings is none', async () => {
  const { network } = await signIn();
  // The message of a 500 is not turned into a sentence for the member; the error stays an
  // HttpError.
  network.intercept = () => Response.json({ message: 'Bakımdayız.' }, { status: 500 });
  await expect(security.securitySettings()).rejects.toBeInstanceOf(HttpError);
  network.intercept = () => Response.json({ data: [] });
  await expect(security.securitySettings()).rejects.toEqual(new FormatError('güvenlik ayarı'));
  await expect(security.scanQr('x')).rejects.toEqual(new FormatError('giriş isteği'));
  // The text '7' is dropped and 45.9 is cut to 45, which leaves 12, 45 and 3. Request b has only
  // two numbers and is dropped, as are the one whose id is a number and the entry that is no
  // object.
  const choices = [12, '7', 45.9, 3];
  const data = [{ id: 'a', choices }, { id: 'b', choices: [1, 2] }, { id: 7, choices }, 'x'];
  network.intercept = () => Response.json({ data });
  expect(await security.pendingApprovals()).toMatchObject([{ id: 'a', choices: [12, 45, 3] }]);
});

test('a session has an id and always a name', () => {
  // An id has to be a number other than 0, so the first two give undefined. A blank label is
  // replaced by a name that fits the kind, and the unknown kind 'tv' is treated as web.
  const sessions = [{ id: 0 }, { id: '4' }, { id: 5, kind: 'mobile', device_label: ' ' }, { id: 6, kind: 'tv' }];
  expect(sessions.map(ActiveSessionInfo.fromJson)).toMatchObject([
    undefined,
    undefined,
    { deviceLabel: 'Mobil uygulama' },
    { kind: 'web', deviceLabel: 'Tarayıcı', isCurrent: false },
  ]);
});
