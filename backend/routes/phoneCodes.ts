import { api, body, refuse } from '../api.ts';
import { text } from '../fields.ts';
import { newCode } from '../newCode.ts';

/** The service that proves whose a phone number is. It knows nothing of accounts, and refuses by a code alone. */
export const phoneCodes = api()
  .post('/phone-codes', async (c) => {
    const { phone } = await body(c, { phone: text });
    if (!/^\+905\d{9}$/.test(phone)) refuse(422, 'No such number', { code: 'invalid-phone-number' });
    const code = newCode();
    const verification_id = crypto.randomUUID();
    c.var.world.sentCodes.set(verification_id, { phone, code });
    console.info(`  SMS, ${phone}: ${code}`);
    return c.json({ verification_id });
  })
  .post('/phone-codes/confirm', async (c) => {
    const { verification_id, code } = await body(c, { verification_id: text, code: text });
    const { sentCodes, provedPhones } = c.var.world;
    const sent = sentCodes.get(verification_id) ?? refuse(422, 'Gone', { code: 'session-expired' });
    if (sent.code !== code) refuse(422, 'Another code was sent', { code: 'invalid-verification-code' });
    const id_token = crypto.randomUUID();
    provedPhones.set(id_token, sent.phone);
    return c.json({ id_token });
  });
