/*
 * Signs people in and out and resets forgotten passwords. A sign-in ends in `signIn`, which stores
 * a random token against the user's id; later requests are recognised by that token. Logins are
 * looked up through `findByLogin`, which takes an e-mail address or a phone number. A reset takes
 * two steps: `forgot-password` stores a code for the user and prints it on the server's console,
 * and `reset-password` uses it up, sets the password and signs the user out everywhere.
 */
import { account, api, body, type Call, data, memberOf, refuse, tokenOf } from '../api.ts';
import { optional, text } from '../fields.ts';
import { newCode } from '../newCode.ts';
import type { Row } from '../Row.ts';
import { find, type World } from '../world.ts';

/** A phone number counts by its last ten digits, however it was typed. */
export const digits = (value: unknown): string =>
  String(value ?? '')
    .replace(/\D/g, '')
    .slice(-10);

/** Whose e-mail address or phone number this is. */
export function findByLogin({ users }: World, login: unknown): Row | undefined {
  const name = String(login ?? '').trim();
  // The "@" alone decides which kind of login this is. A row without an e-mail address turns into
  // a word without "@", so it can't match.
  if (name.includes('@')) return users.find((row) => String(row.email).toLowerCase() === name.toLowerCase());
  // "+90 500 123 45 67" and "0500 1234567" both come down to 5001234567. Without the first check,
  // input with no digits would match a user who has no phone number.
  return users.find((row) => digits(name) && digits(row.phone) === digits(name));
}

export function signIn({ tokens }: World, user: Row): string {
  // Earlier tokens stay, so one person can be signed in on several devices.
  const token = crypto.randomUUID();
  tokens.set(token, user.id);
  return token;
}

export function signOutEverywhere(world: World, user: Row): void {
  const { tokens } = world;
  // Deleting from a Map while looping over it is allowed in JavaScript and skips no other entry.
  for (const [token, id] of tokens) if (id === user.id) tokens.delete(token);
  world.sessions = world.sessions.filter(({ user_id }) => user_id !== user.id);
}

/**
 * Returns a copy; the row in the world keeps its password, which later sign-ins are compared with.
 */
export function withoutPassword({ password: _, ...user }: Row) {
  return user;
}

function me(c: Call) {
  const user = account(c);
  // Somebody who has registered but not joined a workshop has no member, and then business and
  // membership stay undefined.
  const member = memberOf(c.var.world, user.id);
  return { user: withoutPassword(user), business: member?.business, membership: member?.membership };
}

// A wrong password or code is no expired session: 401 would sign people out.
export const auth = api()
  .post('/auth/login', async (c) => {
    const { email, phone, password } = await body(c, {
      email: optional(text),
      phone: optional(text),
      password: text,
    });
    // The e-mail field wins if both are sent. As `findByLogin` judges by the text itself, a phone
    // number typed into the e-mail field works too.
    const user = findByLogin(c.var.world, email ?? phone);
    if (!user || user.password !== password) refuse(422, 'Bilgiler eşleşmiyor. Kontrol edip tekrar deneyin.');
    return data(c, { token: signIn(c.var.world, user) });
  })
  .post('/auth/app-ticket', async (c) => {
    const { world } = c.var;
    const { ticket } = await body(c, { ticket: text });
    const user = find(world.users, world.appTickets.get(ticket));
    if (!user) refuse(422, 'Geçişin süresi doldu. Tekrar deneyin.');
    // A ticket is good for one sign-in.
    world.appTickets.delete(ticket);
    return data(c, { token: signIn(world, user) });
  })
  .get('/auth/me', (c) => data(c, me(c)))
  .post('/auth/logout', (c) => {
    account(c);
    // Ends only the session of this token; other devices stay signed in.
    c.var.world.tokens.delete(tokenOf(c));
    return data(c, {});
  })
  .post('/auth/forgot-password', async (c) => {
    const { login } = await body(c, { login: text });
    const user = findByLogin(c.var.world, login);
    if (user?.email) {
      const code = newCode();
      // Kept by user id, so asking again replaces the earlier code.
      c.var.world.resetCodes.set(user.id, code);
      console.info(`  Şifre sıfırlama kodu, ${user.email}: ${code}`);
    }
    // The same answer for everybody: nobody learns who has an account.
    return data(c, {});
  })
  .post('/auth/reset-password', async (c) => {
    const { world } = c.var;
    const { email, code, password } = await body(c, { email: text, code: text, password: text });
    const user = findByLogin(world, email);
    // An unknown address and a wrong code get the same answer.
    if (!user || world.resetCodes.get(user.id) !== code) refuse(422, 'Kod geçersiz ya da süresi dolmuş.');
    world.resetCodes.delete(user.id);
    user.password = password;
    // This drops the caller's own token too, and no new one is returned, so the next step is to
    // sign in with the new password.
    signOutEverywhere(world, user);
    return data(c, {});
  });
