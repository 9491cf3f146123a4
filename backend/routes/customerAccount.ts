/*
 * Runs the accounts of customers: signing in and up, codes by mail, changes to the profile, legal
 * consent, and deletion. A token maps to the id of an account, so a session lasts as long as its
 * entry in customerTokens. Codes are kept by purpose and address: mail puts one there and
 * checkCode takes it away. Routes find their account through customer, or through settledCustomer
 * where the latest legal texts must have been accepted, and show decides which fields leave the
 * server.
 */
import { api, body, type Call, changes, data, refuse, tokenOf } from '../api.ts';
import { callOff, isOpen } from '../appointments.ts';
import { anything, email, flag, optional, phone, text, texts, textUpTo } from '../fields.ts';
import { now } from '../figures.ts';
import { newCode } from '../newCode.ts';
import { withdraw } from '../quotes.ts';
import type { CustomerAccountRow } from '../seeds/customerAccounts.ts';
import { find, nextId, remove, type World } from '../world.ts';

const DOCUMENTS = {
  terms: { key: 'terms', title: 'Kullanım Koşulları', url: '/kosullar', version: '3' },
  privacy: { key: 'customer_privacy_notice', title: 'Aydınlatma Metni', url: '/kvkk', version: '2' },
};

/** The account behind the token; a call without a good one ends here. */
export function customer(c: Call): CustomerAccountRow {
  // The way goes from the token to an id and from there to the row. An unknown token ends in the
  // same 401 as one whose account is gone.
  const { customerAccounts, customerTokens } = c.var.world;
  const row = find(customerAccounts, customerTokens.get(tokenOf(c)));
  return (row as CustomerAccountRow | undefined) ?? refuse(401, 'Unauthenticated.');
}

/** The account behind the token, for whatever needs the latest legal texts. */
export function settledCustomer(c: Call): CustomerAccountRow {
  const row = customer(c);
  // pending holds the documents still to be accepted. The route that accepts them has to use
  // customer instead, or nobody could ever get past this.
  if (row.pending.length > 0) {
    refuse(428, 'Devam etmek için güncel koşulları onayla.', { code: 'legal_acceptance_required' });
  }
  return row;
}

const sessionsOf = ({ customerTokens }: World, { id }: CustomerAccountRow) =>
  [...customerTokens.values()].filter((of) => of === id).length;

function show(c: Call, row: CustomerAccountRow) {
  // Everything not named here goes to the client. A new private field on the row must be added to
  // this list, or it will be sent out.
  const { password, pending, mailsOff, linkedUser, application, owns, ...account } = row;
  // One of the sessions is the caller's own: three tokens give two others.
  return { ...account, other_sessions: Math.max(0, sessionsOf(c.var.world, row) - 1), legal: { pending } };
}

function open(c: Call, row: CustomerAccountRow) {
  const token = `mst_${crypto.randomUUID()}`;
  // Stored before show runs, so that the session just opened is part of its count.
  c.var.world.customerTokens.set(token, row.id);
  return data(c, { token, account: show(c, row) });
}

/**
 * Capitals and surrounding spaces make no difference, neither in the stored address's case nor in
 * the typed one.
 */
const byEmail = (c: Call, address: string) =>
  c.var.world.customerAccounts.find((row) => row.email.toLowerCase() === address.trim().toLowerCase());

/** Sends a code to an address; whoever runs the demo reads it where the server runs. */
function mail(c: Call, purpose: string, address: string) {
  const code = newCode();
  // One code for each purpose and address: asking again overwrites the former code. checkCode
  // builds the same key, so a change to the trimming or the case has to be made in both.
  c.var.world.mailedCodes.set(`${purpose}:${address.trim().toLowerCase()}`, code);
  console.info(`  Kod (${purpose}), ${address}: ${code}`);
}

function checkCode(c: Call, purpose: string, address: string, code: string) {
  const key = `${purpose}:${address.trim().toLowerCase()}`;
  // With no code stored, get gives undefined, which equals no text, so the call is refused.
  if (c.var.world.mailedCodes.get(key) !== code.trim()) {
    refuse(422, 'Kod yanlış ya da süresi dolmuş.', { errors: { code: ['Kod yanlış ya da süresi dolmuş.'] } });
  }
  // A code works once. A wrong attempt ends above and leaves it in place.
  c.var.world.mailedCodes.delete(key);
}

/**
 * Has an upper limit alone. The lower one is in checkStrength, so a sign-in with a short password
 * is answered as a wrong password and not as a weak one.
 */
const password = textUpTo(100);

function checkStrength(chosen: string) {
  // Meant for passwords being chosen; the routes that merely compare one do not call it.
  if (chosen.length < 8) refuse(422, 'x', { errors: { password: ['Şifre en az 8 karakter olmalı.'] } });
}

function closeOthers(c: Call, { id }: CustomerAccountRow) {
  const { customerTokens } = c.var.world;
  // Leaves the session of this very call open. Deleting entries of a Map while looping over it is
  // allowed in JavaScript.
  for (const [token, of] of customerTokens) if (of === id && token !== tokenOf(c)) customerTokens.delete(token);
}

/** Deletes an account. What workshops keep of its owner stays with them: coming appointments are off, reviews stand. */
function close(world: World, accountId: number): void {
  const isOfAccount = ({ account_id }: { account_id?: number | undefined }) => account_id === accountId;
  // Gathered once and used twice: open ones are called off first, and then all of them lose their
  // account. The other way round, they would be called off without the account they belong to.
  const appointments = world.appointmentRequests.filter(isOfAccount);
  for (const row of appointments.filter(isOpen)) callOff(world, row);
  for (const quote of world.customerQuotes.filter(isOfAccount)) if (quote.status === 'open') withdraw(world, quote);
  // The rows stay with the workshops, but they no longer lead to the account.
  for (const row of [...appointments, ...world.reviews.filter(isOfAccount)]) row.account_id = undefined;
  remove(world, 'customerAccounts', accountId);
  world.favorites.delete(accountId);
  for (const holders of [world.customerTokens, world.customerPhones]) {
    // Both maps hold account ids as values, so the entries have to be searched. This also ends
    // every session of the account.
    for (const [key, id] of holders) if (id === accountId) holders.delete(key);
  }
}

const MAILS = [
  { key: 'reminders', label: 'Bakım hatırlatmaları', items: ['Muayene', 'Sigorta', 'Periyodik bakım'] },
  { key: 'appointments', label: 'Randevular', items: ['Onay', 'Değişiklik'] },
  { key: 'campaigns', label: 'Kampanyalar', items: ['Favori işletmelerinin duyuruları'] },
];

/**
 * The row lists just what is switched off. An account without a list, or a kind of mail added
 * later, is therefore on.
 */
const emailPrefs = ({ mailsOff = [] }: CustomerAccountRow) => ({
  prefs: MAILS.map((mail) => ({ ...mail, enabled: !mailsOff.includes(mail.key) })),
  security_note: 'Giriş ve şifre e-postaları her zaman gönderilir.',
});

const identities = (c: Call, { linkedUser }: CustomerAccountRow) => {
  // A link to a user who no longer exists is shown like no link at all.
  const user = find(c.var.world.users, linkedUser);
  return { business: user ? { status: 'linked', name: user.full_name ?? user.name } : { status: 'none' } };
};

// A wrong password or code is no expired session: 401 would sign people out.
export const customerAccount = api()
  .post('/customer-account/auth/login', async (c) => {
    const sent = await body(c, { email, password });
    const row = byEmail(c, sent.email);
    // An unknown address and a wrong password get the same answer.
    if (!row || row.password !== sent.password) refuse(422, 'E-posta ya da şifre yanlış.', { code: 'bad_credentials' });
    // Comes after the password, so that only somebody who knows it learns that the address is
    // unverified.
    if (!row.email_verified) refuse(403, 'Önce e-posta adresini doğrula.', { code: 'email_unverified' });
    return open(c, row);
  })
  .post('/customer-account/auth/register', async (c) => {
    const sent = await body(c, {
      name: text,
      email,
      password,
      password_confirmation: password,
      accept_terms: flag,
      marketing_consent: flag,
    });
    checkStrength(sent.password);
    if (!sent.accept_terms) refuse(422, 'x', { errors: { accept_terms: ['Koşulları onaylamalısın.'] } });
    const { name, marketing_consent } = sent;
    const account = { name, marketing_consent, email: sent.email, password: sent.password };
    // Read before anything is stored, so it stays undefined for a new address even after the row
    // is added. That leaves three cases: a new account, an unverified one that is overwritten, and
    // a verified one that is left untouched and gets no mail.
    const known = byEmail(c, sent.email);
    if (!known) {
      const row = { ...account, id: nextId(), phone: null, email_verified: false, pending: [] };
      c.var.world.customerAccounts.push(row);
    }
    // Whoever never got as far as the code may begin anew, with another password.
    else if (!known.email_verified) Object.assign(known, account);
    // The same answer for a known address: nobody learns who has an account.
    if (!known?.email_verified) mail(c, 'verify', sent.email);
    return c.json({ message: 'E-posta adresine bir kod gönderdik.' }, 201);
  })
  .post('/customer-account/auth/resend-verification', async (c) => {
    const sent = await body(c, { email });
    // Compared with false on purpose: an unknown address gives undefined and no mail, and the
    // answer is the same either way.
    if (byEmail(c, sent.email)?.email_verified === false) mail(c, 'verify', sent.email);
    return data(c, {});
  })
  .post('/customer-account/auth/verify-email', async (c) => {
    const sent = await body(c, { email, code: text, password });
    const row = byEmail(c, sent.email);
    // The password is checked before the code, so a typing mistake in it does not use the code up.
    if (!row || row.password !== sent.password) refuse(422, 'E-posta ya da şifre yanlış.', { code: 'bad_credentials' });
    checkCode(c, 'verify', sent.email, sent.code);
    row.email_verified = true;
    return open(c, row);
  })
  .post('/customer-account/auth/login-code', async (c) => {
    const sent = await body(c, { email });
    // The answer does not tell whether the address is known.
    if (byEmail(c, sent.email)) mail(c, 'login', sent.email);
    return data(c, {});
  })
  .post('/customer-account/auth/login-code/verify', async (c) => {
    const sent = await body(c, { email, code: text });
    checkCode(c, 'login', sent.email, sent.code);
    // The account may have been deleted after the code was mailed.
    const row = byEmail(c, sent.email) ?? refuse(422, 'Bu hesap artık yok.');
    // Reading the code proves the mailbox, so the address counts as verified too.
    row.email_verified = true;
    return open(c, row);
  })
  .post('/customer-account/auth/forgot-password', async (c) => {
    const sent = await body(c, { email });
    if (byEmail(c, sent.email)) mail(c, 'reset', sent.email);
    return data(c, {});
  })
  .post('/customer-account/auth/reset-password', async (c) => {
    const sent = await body(c, { email, code: text, password, password_confirmation: password });
    // Before checkCode, because a password that is too short must not cost the code.
    checkStrength(sent.password);
    checkCode(c, 'reset', sent.email, sent.code);
    const row = byEmail(c, sent.email) ?? refuse(422, 'Bu hesap artık yok.');
    Object.assign(row, { password: sent.password, email_verified: true });
    // A new password ends all sessions of the account. The one for this caller is opened
    // afterwards; opened earlier, it would be deleted along with the rest.
    for (const [token, id] of c.var.world.customerTokens) if (id === row.id) c.var.world.customerTokens.delete(token);
    return open(c, row);
  })
  .post('/customer-account/auth/logout', (c) => {
    // Called for its 401; without it, a call with an unknown token would be answered as a success.
    customer(c);
    c.var.world.customerTokens.delete(tokenOf(c));
    return data(c, {});
  })
  .get('/customer-account/auth/legal', (c) => data(c, DOCUMENTS))
  .post('/customer-account/legal/accept', async (c) => {
    // Uses customer, since settledCustomer would refuse exactly those who come here to accept.
    const row = customer(c);
    await body(c, { documents: texts });
    row.pending = [];
    return data(c, {});
  })

  .get('/customer-account/me', (c) => data(c, show(c, customer(c))))
  .post('/customer-account/me/delete-code', (c) => {
    const row = customer(c);
    mail(c, 'delete', row.email);
    return c.json({ message: `${row.email} adresine bir kod gönderdik.` });
  })
  .delete('/customer-account/me', async (c) => {
    const row = customer(c);
    const sent = await body(c, { password, code: text });
    // Password first, then code, so that a wrong password leaves the code usable.
    if (row.password !== sent.password) refuse(422, 'x', { errors: { password: ['Şifre yanlış.'] } });
    checkCode(c, 'delete', row.email, sent.code);
    close(c.var.world, row.id);
    return data(c, {});
  })
  .patch('/customer-account/me', async (c) => {
    const row = settledCustomer(c);
    // Name and phone are the fields offered here. Address and password have routes of their own,
    // which ask for the current password.
    Object.assign(row, await changes(c, { name: text, phone: optional(phone) }));
    return data(c, show(c, row));
  })
  .put('/customer-account/me/password', async (c) => {
    const row = customer(c);
    const sent = await body(c, { current_password: password, password, password_confirmation: password });
    if (row.password !== sent.current_password) {
      refuse(422, 'x', { errors: { current_password: ['Şu anki şifren yanlış.'] } });
    }
    checkStrength(sent.password);
    row.password = sent.password;
    // Whoever changed the password stays signed in, and other devices have to sign in again.
    closeOthers(c, row);
    return c.json({ message: 'Şifren değiştirildi.' });
  })
  .post('/customer-account/me/sessions/revoke-others', (c) => {
    closeOthers(c, customer(c));
    return c.json({ message: 'Diğer cihazlardaki oturumlar kapatıldı.' });
  })

  .post('/customer-account/me/email', async (c) => {
    const row = customer(c);
    const sent = await body(c, { email, current_password: password });
    if (row.password !== sent.current_password) {
      refuse(422, 'x', { errors: { current_password: ['Şifren yanlış.'] } });
    }
    if (byEmail(c, sent.email)) refuse(422, 'x', { errors: { email: ['Bu adres kullanılamıyor.'] } });
    // Two codes go out, one to each address. The change needs both, so neither the new mailbox nor
    // the old one is enough alone.
    mail(c, 'new-email', sent.email);
    mail(c, 'old-email', row.email);
    return data(c, { old_code_required: true });
  })
  .post('/customer-account/me/email/confirm', async (c) => {
    const row = customer(c);
    const sent = await body(c, { email, code: text, old_code: text });
    checkCode(c, 'new-email', sent.email, sent.code);
    // Looks the code up under the present address, so it has to run before the next line replaces
    // that address.
    checkCode(c, 'old-email', row.email, sent.old_code);
    row.email = sent.email;
    return c.json({ message: 'E-posta adresin değişti.' });
  })

  .get('/customer-account/me/notification-prefs', (c) => data(c, emailPrefs(customer(c))))
  .put('/customer-account/me/notification-prefs', async (c) => {
    const row = customer(c);
    const { prefs } = await body(c, { prefs: anything });
    const off = new Set(row.mailsOff);
    // Object turns null into an object without entries, which changes nothing. Kinds that are not
    // sent keep their state: with campaigns off, sending campaigns true and reminders false leaves
    // reminders as the one that is off.
    for (const [key, isOn] of Object.entries(Object(prefs))) isOn ? off.delete(key) : off.add(key);
    row.mailsOff = [...off];
    return data(c, emailPrefs(row));
  })

  .get('/customer-account/identities', (c) => data(c, identities(c, customer(c))))
  .post('/customer-account/identities/business', async (c) => {
    const row = customer(c);
    const sent = await body(c, { password });
    // The password is that of the business user, who must have the same e-mail as this account.
    const member = c.var.world.users.find((user) => user.email === row.email && user.password === sent.password);
    if (!member) refuse(422, 'Bu e-posta ve şifreyle bir işletme hesabı yok.');
    if (row.linkedUser) refuse(409, 'İşletme hesabın zaten bağlı.');
    // Just the id is kept; identities looks the name up each time, so a renamed user is shown
    // correctly.
    row.linkedUser = member.id;
    return c.json({ data: identities(c, row), message: 'Hesaplar bağlandı.' });
  })
  .delete('/customer-account/identities/business', (c) => {
    const row = customer(c);
    if (!row.linkedUser) refuse(404, 'Bağlı bir işletme hesabın yok.');
    row.linkedUser = undefined;
    return c.json({ data: identities(c, row), message: 'Bağ kaldırıldı.' });
  })

  .post('/customer-account/me/export', async (c) => {
    const row = customer(c);
    // A session alone does not suffice for the export; the password is asked for again.
    if ((await body(c, { password })).password !== row.password) {
      refuse(422, 'x', { errors: { password: ['Şifre yanlış.'] } });
    }
    return data(c, { account: show(c, row), exported_at: now() });
  });
