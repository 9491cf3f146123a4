/*
 * Lets people register, join a workshop by invite code, delete their account and read their
 * current workshop. Registering signs the person in at once, and the token from that step
 * identifies them when they join. Until they have a membership, registering again with that token
 * corrects the same user row instead of adding another. Users, tokens, memberships and invites all
 * live in the request's world.
 */
import { account, api, body, type Call, data, member, refuse, tokenOf } from '../api.ts';
import { email, optional, phone, text } from '../fields.ts';
import type { Row } from '../Row.ts';
import { membership } from '../seeds/people.ts';
import { find, nextId, remove, type World } from '../world.ts';
import { findByLogin, signIn, signOutEverywhere, withoutPassword } from './auth.ts';
import { followRole } from './roles.ts';

/** Invite codes are read aloud and typed by hand: "ic-a3k7m2" and "İC-A3K7M2" are the same. */
const inviteCode = (typed: string) => typed.trim().toUpperCase().replaceAll('İ', 'I');

/** Who has registered but not joined a workshop yet. Registering again puts right what was mistyped. */
function newcomerOf(c: Call): Row | undefined {
  // The token leads to a user id, and that to the row. Without a known user the result is
  // undefined; so it is for somebody with a membership, whose details must not be overwritten by
  // registering.
  const { users, tokens, memberships } = c.var.world;
  const user = find(users, tokens.get(tokenOf(c)));
  return memberships.some((row) => row.user_id === user?.id) ? undefined : user;
}

/** Whether somebody owns a workshop in which others still work. */
function hasStaff({ memberships }: World, { id }: Row): boolean {
  // Somebody who owns no workshop gets an empty list here, and the answer is then false. Other
  // people count only while their membership is active.
  const owned = memberships.filter(({ user_id, is_owner }) => user_id === id && is_owner).map((row) => row.business_id);
  return memberships.some((row) => row.user_id !== id && row.is_active && owned.includes(row.business_id));
}

export const accounts = api()
  .post('/auth/register', async (c) => {
    const { world } = c.var;
    const person = await body(c, { full_name: text, phone, email: optional(email), password: text });
    const newcomer = newcomerOf(c);
    // A login is free when nobody has it or when the newcomer has it already. Someone who corrects
    // only the e-mail address therefore isn't stopped by their own phone number.
    const isTaken = (login: string) => ![undefined, newcomer].includes(findByLogin(world, login));
    if (isTaken(person.phone)) refuse(422, 'Bu telefon numarasıyla bir hesap var. Giriş yapmayı deneyin.');
    if (person.email && isTaken(person.email)) {
      refuse(422, 'Bu e-posta adresiyle bir hesap var. Giriş yapmayı deneyin.');
    }
    // For a newcomer this writes into the existing row, which keeps its id, so tokens given out
    // earlier still lead to it.
    const user: Row = Object.assign(newcomer ?? { id: nextId(), is_active: true }, person);
    if (!newcomer) world.users.push(user);
    return data(c, { token: signIn(world, user), user: withoutPassword(user) }, 201);
  })
  .post('/memberships/join', async (c) => {
    const { world } = c.var;
    const user = account(c);
    const code = inviteCode((await body(c, { invite_code: text })).invite_code);
    // Compared exactly with the tidied input, so stored codes must be in capitals with a plain I.
    const invite = world.invites.find((row) => row.code === code);
    if (!invite) refuse(422, 'Davet kodu geçersiz ya da süresi dolmuş.');
    const { business_id, role } = invite as Row & { business_id: number; role: string };
    const joined = world.memberships.some((row) => row.user_id === user.id && row.business_id === business_id);
    // Using a code again adds no second membership; the answer is the same as the first time.
    if (!joined) world.memberships.push(followRole(world, membership(nextId(), user.id, business_id, role)));
    return data(c, { business: find(world.businesses, business_id), role });
  })
  .delete('/account', async (c) => {
    const { world } = c.var;
    const user = account(c);
    const { password } = await body(c, { password: text });
    if (user.password !== password) refuse(422, 'Şifre hatalı.');
    // Checked before anything is changed: an owner can't leave a workshop in which others are
    // still active.
    if (hasStaff(world, user)) {
      refuse(422, 'İşletmede başka aktif personel var. Önce personel üyeliklerini kapatın.');
    }
    // Otherwise tokens and sessions would remain for a user who no longer exists.
    signOutEverywhere(world, user);
    remove(world, 'users', user.id);
    return c.json({ message: 'Hesabınız silindi.' });
  })
  .get('/businesses/current', member(), (c) => data(c, c.var.member.business));
