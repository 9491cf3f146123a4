/*
 * Keeps a member's sessions and lets the phone decide on web panel logins. A web login starts
 * either with a password, which yields one number to find among three, or with a scanned code,
 * which has no number. Both store a pending row in world.webLogins, and the respond route turns it
 * into approved or rejected; an approval adds a web session. Session routes read through
 * sessionsOf, which first brings world.sessions in line with world.tokens.
 */
import { api, body, type Call, changes, data, member, refuse, tokenOf } from '../api.ts';
import { flag, oneOf, optional, text, whole } from '../fields.ts';
import { inDays, now } from '../figures.ts';
import type { SessionRow, WebLoginRow } from '../seeds/loginSecurity.ts';
import { nextId, type World } from '../world.ts';
import { findByLogin } from './auth.ts';

/**
 * Written as a fraction of a day, about 0.0014, because it is handed to inDays.
 */
const TWO_MINUTES = 2 / 24 / 60;

/** Two digits each. */
const NUMBERS = { from: 10, to: 99 };

/** Where the member is signed in. Every token has a session, and a session whose token is gone is over. */
function sessionsOf(c: Call): SessionRow[] {
  const { world, member } = c.var;
  const user_id = member.user.id;
  // Web sessions approved below carry a null token. There is nothing to look up for them, so they
  // stay until they are closed.
  world.sessions = world.sessions.filter(({ token }) => token === null || world.tokens.has(token));
  for (const [token, id] of world.tokens) {
    // Skips tokens that already have a session, so reading the list twice adds nothing the second
    // time.
    if (id !== user_id || world.sessions.some((row) => row.token === token)) continue;
    world.sessions.push({ id: nextId(), user_id, token, kind: 'mobile', city: 'İstanbul', last_used_at: now() });
  }
  return world.sessions.filter((row) => row.user_id === user_id);
}

function close(c: Call, sessions: SessionRow[]): void {
  const { world } = c.var;
  // The token has to go along with the row. If it stayed, the next sessionsOf would open a new
  // mobile session for it.
  for (const { token } of sessions) if (token) world.tokens.delete(token);
  world.sessions = world.sessions.filter((row) => !sessions.includes(row));
}

function threeNumbers(): number[] {
  const numbers = new Set<number>();
  // The set drops duplicates, so the loop runs until three different numbers are in. A random
  // value of 0.5 gives 10 + floor(45) = 55, and both 10 and 99 can come up.
  while (numbers.size < 3) numbers.add(NUMBERS.from + Math.floor(Math.random() * (NUMBERS.to - NUMBERS.from + 1)));
  return [...numbers];
}

/** Somebody at a computer who waits for the member's phone. */
function addLogin({ webLogins }: World, login: Pick<WebLoginRow, 'user_id' | 'key' | 'choices' | 'number'>) {
  const place = { device_label: 'Chrome, Windows', city: 'İstanbul' };
  const row: WebLoginRow = { ...login, ...place, id: nextId(), expires_at: inDays(TWO_MINUTES), status: 'pending' };
  webLogins.push(row);
  return row;
}

/**
 * The client knows a login by its key. The matching number is left out, so the phone shows the
 * choices without telling which one the computer displays.
 */
const showLogin = ({ key, device_label, city, choices }: WebLoginRow) => ({ id: key, device_label, city, choices });

/**
 * Nothing rewrites the status when time runs out, so an expired row still says pending and the
 * time must be checked too.
 */
const isWaiting = ({ status, expires_at }: WebLoginRow) => status === 'pending' && expires_at > now();

const myLogins = (c: Call) => c.var.world.webLogins.filter(({ user_id }) => user_id === c.var.member.user.id);

function settings(c: Call) {
  const { user, business, membership } = c.var.member;
  const isRequired = business.staff_login_approval_required === true;
  // The business rule binds staff but not an owner, who keeps their own setting. With the rule on,
  // a staff member sees approval enabled even if their own flag is false.
  const isEnforced = isRequired && !membership.is_owner;
  return {
    login_approval_enabled: isEnforced || user.login_approval_enabled === true,
    enforced_by_business: isEnforced,
    channels: { mobile: true, email: Boolean(user.email) },
    is_owner: membership.is_owner,
    staff_login_approval_required: membership.is_owner ? isRequired : null,
  };
}

/** Who is signed in where, and how the web panel lets people in. */
export const loginSecurity = api()
  // What the web panel itself asks for: its page then shows the number until the phone has answered.
  .post('/auth/web-login', async (c) => {
    const { world } = c.var;
    const { login, password } = await body(c, { login: text, password: text });
    const user = findByLogin(world, login);
    // An unknown login has no password to compare and gets the same refusal as a wrong one.
    if (user?.password !== password) refuse(422, 'E-posta, telefon ya da şifre hatalı.');
    const choices = threeNumbers();
    const { key, number } = addLogin(world, {
      user_id: user.id,
      key: crypto.randomUUID(),
      choices,
      number: choices[1],
    });
    return data(c, { id: key, number }, 201);
  })
  .get('/auth/sessions', member(), (c) => {
    const shown = sessionsOf(c).map(({ token, ...session }) => ({ ...session, current: token === tokenOf(c) }));
    // The current session becomes 1 and the others 0, so it comes first; the stable sort leaves
    // the rest in their order.
    return data(
      c,
      shown.sort((a, b) => Number(b.current) - Number(a.current)),
    );
  })
  .post('/auth/sessions/revoke-others', member(), (c) => {
    // Web sessions have a null token, which differs from the caller's, so they are closed as well.
    const others = sessionsOf(c).filter(({ token }) => token !== tokenOf(c));
    close(c, others);
    return data(c, { closed: others.length });
  })
  .delete('/auth/sessions/:id', member(), (c) => {
    const session = sessionsOf(c).find(({ id }) => String(id) === c.req.param('id'));
    if (!session) refuse(404, 'Bu oturum zaten kapalı.');
    close(c, [session]);
    return data(c, {});
  })

  .get('/auth/web-login/pending', member(), (c) =>
    data(
      c,
      myLogins(c)
        .filter((login) => isWaiting(login) && login.choices.length > 0)
        .map(showLogin),
    ),
  )
  .post('/auth/web-login/scan', member(), async (c) => {
    const { world, member } = c.var;
    const { token: key } = await body(c, { token: text });
    // The scanned key stays in webLogins whatever the answer was, so each code works for one scan.
    if (world.webLogins.some((row) => row.key === key)) refuse(410, 'Bu kod kullanılmış. Bilgisayarda kodu yenileyin.');
    if (!member.membership.can_use_web_panel) refuse(403, 'Web paneline yalnız Patron ve Muhasebe girebilir.');
    // Without choices the login is not listed as pending; the phone learns of it from this answer
    // alone.
    return data(c, showLogin(addLogin(world, { user_id: member.user.id, key, choices: [] })));
  })
  .post('/auth/web-login/:key/respond', member(), async (c) => {
    const { world, member } = c.var;
    const login = myLogins(c).find(({ key }) => key === c.req.param('key')) ?? refuse(404, 'Giriş isteği bulunamadı.');
    if (!isWaiting(login)) refuse(410, 'Giriş isteğinin süresi doldu ya da cevaplandı.');
    const { decision, choice } = await body(c, { decision: oneOf(['approve', 'reject']), choice: optional(whole) });
    // A scanned login has no number, so nothing needs to match. With number 47, only choice 47 is
    // right; a missing choice is wrong.
    const isRight = login.number === undefined || login.number === choice;
    // The status is stored before the refusal below. One wrong number therefore ends the login,
    // and a second try gets 410.
    login.status = decision === 'approve' && isRight ? 'approved' : 'rejected';
    if (decision === 'approve' && !isRight) refuse(422, 'Sayı eşleşmedi; giriş reddedildi.');
    if (login.status === 'approved') {
      const { device_label, city } = login;
      const session = { id: nextId(), user_id: member.user.id, token: null, kind: 'web', last_used_at: now() };
      world.sessions.push({ ...session, device_label, city });
    }
    return data(c, {});
  })

  .get('/auth/security', member(), (c) => data(c, settings(c)))
  .put('/auth/security', member(), async (c) => {
    const { user, business, membership } = c.var.member;
    const {
      login_approval_enabled: own,
      staff_login_approval_required: staff,
      current_password,
    } = await changes(c, { login_approval_enabled: flag, staff_login_approval_required: flag, current_password: text });
    if (staff !== undefined && !membership.is_owner) refuse(403, 'Bu kuralı yalnızca işletme sahibi değiştirebilir.');
    if (own === false && settings(c).enforced_by_business) refuse(422, 'İşletmeniz giriş onayını zorunlu tutuyor.');
    // Only switching a protection off asks for the password; switching it on does not. Every check
    // stands before the first write, so a refused request changes neither setting.
    if ((own === false || staff === false) && current_password !== user.password) {
      refuse(422, 'The given data was invalid.', { errors: { current_password: ['Şifreniz hatalı.'] } });
    }
    if (own !== undefined) user.login_approval_enabled = own;
    if (staff !== undefined) business.staff_login_approval_required = staff;
    return data(c, settings(c));
  });
