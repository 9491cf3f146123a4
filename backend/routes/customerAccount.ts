import { api, body, type Call, data, refuse, tokenOf } from '../api.ts';
import { email, flag, text, texts, textUpTo } from '../fields.ts';
import type { CustomerAccountRow } from '../seeds/customerAccounts.ts';
import { find, nextId, type World } from '../world.ts';

const DOCUMENTS = {
  terms: { key: 'terms', title: 'Kullanım Koşulları', url: '/kosullar', version: '3' },
  privacy: { key: 'customer_privacy_notice', title: 'Aydınlatma Metni', url: '/kvkk', version: '2' },
};

/** The account behind the token; a call without a good one ends here. */
export function customer(c: Call): CustomerAccountRow {
  const { customerAccounts, customerTokens } = c.var.world;
  const row = find(customerAccounts, customerTokens.get(tokenOf(c)));
  return (row as CustomerAccountRow | undefined) ?? refuse(401, 'Unauthenticated.');
}

/** The same for whatever needs the latest legal texts. */
export function settledCustomer(c: Call): CustomerAccountRow {
  const row = customer(c);
  if (row.pending.length > 0) {
    refuse(428, 'Devam etmek için güncel koşulları onayla.', { code: 'legal_acceptance_required' });
  }
  return row;
}

const sessionsOf = ({ customerTokens }: World, { id }: CustomerAccountRow) =>
  [...customerTokens.values()].filter((of) => of === id).length;

function show(c: Call, row: CustomerAccountRow) {
  const { password, pending, ...account } = row;
  return { ...account, other_sessions: Math.max(0, sessionsOf(c.var.world, row) - 1), legal: { pending } };
}

function open(c: Call, row: CustomerAccountRow) {
  const token = `mst_${crypto.randomUUID()}`;
  c.var.world.customerTokens.set(token, row.id);
  return data(c, { token, account: show(c, row) });
}

const byEmail = (c: Call, address: string) =>
  c.var.world.customerAccounts.find((row) => row.email.toLowerCase() === address.trim().toLowerCase());

/** Sends a code to an address; whoever runs the demo reads it where the server runs. */
function mail(c: Call, purpose: string, address: string) {
  const code = String(crypto.getRandomValues(new Uint32Array(1))[0]! % 1_000_000).padStart(6, '0');
  c.var.world.mailedCodes.set(`${purpose}:${address.trim().toLowerCase()}`, code);
  console.info(`  Kod (${purpose}), ${address}: ${code}`);
}

function checkCode(c: Call, purpose: string, address: string, code: string) {
  const key = `${purpose}:${address.trim().toLowerCase()}`;
  if (c.var.world.mailedCodes.get(key) !== code.trim()) {
    refuse(422, 'Kod yanlış ya da süresi dolmuş.', { errors: { code: ['Kod yanlış ya da süresi dolmuş.'] } });
  }
  c.var.world.mailedCodes.delete(key);
}

const password = textUpTo(100);

function checkStrength(chosen: string) {
  if (chosen.length < 8) refuse(422, 'x', { errors: { password: ['Şifre en az 8 karakter olmalı.'] } });
}

// A wrong password or code is no expired session: 401 would sign people out.
export const customerAccount = api()
  .post('/customer-account/auth/login', async (c) => {
    const sent = await body(c, { email, password });
    const row = byEmail(c, sent.email);
    if (!row || row.password !== sent.password) refuse(422, 'E-posta ya da şifre yanlış.', { code: 'bad_credentials' });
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
    // The same answer for a known address: nobody learns who has an account.
    if (!byEmail(c, sent.email)) {
      const { name, marketing_consent } = sent;
      const account = { name, marketing_consent, email: sent.email, password: sent.password };
      const row = { ...account, id: nextId(), phone: null, email_verified: false, pending: [] };
      c.var.world.customerAccounts.push(row);
      mail(c, 'verify', sent.email);
    }
    return c.json({ message: 'E-posta adresine bir kod gönderdik.' }, 201);
  })
  .post('/customer-account/auth/resend-verification', async (c) => {
    const sent = await body(c, { email });
    if (byEmail(c, sent.email)?.email_verified === false) mail(c, 'verify', sent.email);
    return data(c, {});
  })
  .post('/customer-account/auth/verify-email', async (c) => {
    const sent = await body(c, { email, code: text, password });
    const row = byEmail(c, sent.email);
    if (!row || row.password !== sent.password) refuse(422, 'E-posta ya da şifre yanlış.', { code: 'bad_credentials' });
    checkCode(c, 'verify', sent.email, sent.code);
    row.email_verified = true;
    return open(c, row);
  })
  .post('/customer-account/auth/login-code', async (c) => {
    const sent = await body(c, { email });
    if (byEmail(c, sent.email)) mail(c, 'login', sent.email);
    return data(c, {});
  })
  .post('/customer-account/auth/login-code/verify', async (c) => {
    const sent = await body(c, { email, code: text });
    checkCode(c, 'login', sent.email, sent.code);
    const row = byEmail(c, sent.email) ?? refuse(422, 'Bu hesap artık yok.');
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
    checkStrength(sent.password);
    checkCode(c, 'reset', sent.email, sent.code);
    const row = byEmail(c, sent.email) ?? refuse(422, 'Bu hesap artık yok.');
    Object.assign(row, { password: sent.password, email_verified: true });
    for (const [token, id] of c.var.world.customerTokens) if (id === row.id) c.var.world.customerTokens.delete(token);
    return open(c, row);
  })
  .post('/customer-account/auth/logout', (c) => {
    customer(c);
    c.var.world.customerTokens.delete(tokenOf(c));
    return data(c, {});
  })
  .get('/customer-account/auth/legal', (c) => data(c, DOCUMENTS))
  .post('/customer-account/legal/accept', async (c) => {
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
    if (row.password !== sent.password) refuse(422, 'x', { errors: { password: ['Şifre yanlış.'] } });
    checkCode(c, 'delete', row.email, sent.code);
    const { world } = c.var;
    world.customerAccounts = world.customerAccounts.filter(({ id }) => id !== row.id);
    for (const [token, id] of world.customerTokens) if (id === row.id) world.customerTokens.delete(token);
    return data(c, {});
  });
