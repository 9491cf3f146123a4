import { account, api, body, type Call, data, memberOf, refuse, tokenOf } from '../api.ts';
import type { Row } from '../world.ts';

function signIn(c: Call, user: Row): string {
  const token = crypto.randomUUID();
  c.var.world.tokens.set(token, user.id);
  return token;
}

export const auth = api()
  .post('/auth/login', async (c) => {
    const sent = await body(c, { password: 'Şifre gerekli.' });
    const user = c.var.world.users.find((row) => row.email === sent.email || row.phone === sent.phone);
    // A wrong password is no expired session: 401 would sign people out.
    if (user?.password !== sent.password || !user) refuse(422, 'Bilgiler eşleşmiyor. Kontrol edip tekrar deneyin.');
    return data(c, { token: signIn(c, user) });
  })
  .get('/auth/me', (c) => {
    const { password: _, ...user } = account(c);
    const member = memberOf(c.var.world, user.id);
    return data(c, { user, business: member?.business, membership: member?.membership });
  })
  .post('/auth/logout', (c) => {
    c.var.world.tokens.delete(tokenOf(c));
    return data(c, {});
  });
