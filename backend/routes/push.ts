import { streamSSE } from 'hono/streaming';
import { account, api, body, type Call, data, refuse } from '../api.ts';
import { email, oneOf, optional, text, words } from '../fields.ts';
import { nextId } from '../world.ts';
import { customer } from './customerAccount.ts';

const phone = { token: text, platform: oneOf(['android']) };

const known = (sent: Readonly<Record<string, string | null | undefined>>): Record<string, string> =>
  Object.fromEntries(Object.entries(sent).flatMap(([name, value]) => (value ? [[name, value]] : [])));

/** The phones of whoever has this address: of staff, or for a customer's event of a vehicle owner. */
function phonesOf(c: Call, address: string, isCustomers: boolean): string[] {
  const { users, customerAccounts, staffPhones, customerPhones } = c.var.world;
  const [people, phones] = isCustomers ? [customerAccounts, customerPhones] : [users, staffPhones];
  const ids = people.filter((person) => person.email === address.trim()).map(({ id }) => id);
  return [...phones].filter(([, id]) => ids.includes(id)).map(([token]) => token);
}

export const push = api()
  .post('/device-tokens', async (c) => {
    const { id } = account(c);
    c.var.world.staffPhones.set((await body(c, phone)).token, id);
    return data(c, {}, 201);
  })
  // Whoever has signed out has no session left to say so with: the token itself is enough.
  .delete('/device-tokens', async (c) => {
    c.var.world.staffPhones.delete((await body(c, { token: text })).token);
    return data(c, {});
  })
  .post('/customer-account/me/devices', async (c) => {
    const { id } = customer(c);
    c.var.world.customerPhones.set((await body(c, phone)).token, id);
    return data(c, {}, 201);
  })
  .delete('/customer-account/me/devices', async (c) => {
    const { id } = customer(c);
    const { token } = await body(c, { token: text });
    if (c.var.world.customerPhones.get(token) === id) c.var.world.customerPhones.delete(token);
    return data(c, {});
  })

  /** Stands in for the messaging service: sends a message to all phones of `to`, an e-mail address. */
  .post('/push', async (c) => {
    const sent = await body(c, {
      to: email,
      title: optional(text),
      body: optional(words),
      event: optional(text),
      route: optional(text),
      path: optional(text),
    });
    const { to, title, body: words_, ...details } = sent;
    const phones = phonesOf(c, to, details.event?.startsWith('customer.') ?? false);
    if (phones.length === 0) refuse(422, 'Bu adresin bildirim alan bir telefonu yok.');
    const message = {
      id: String(nextId()),
      title: title ?? undefined,
      body: words_ ?? undefined,
      data: known(details),
    };
    const open = phones.flatMap((token) => c.var.world.openPhones.get(token) ?? []);
    for (const send of open) send(message);
    return data(c, { phones: phones.length, reached: open.length });
  })
  /** What a browser listens to in place of a phone's messaging service. */
  .get('/push/messages', (c) => {
    const { openPhones } = c.var.world;
    const token = c.req.query('token') ?? '';
    return streamSSE(c, async (stream) => {
      const send = (message: object) => void stream.writeSSE({ data: JSON.stringify(message) });
      openPhones.set(token, send);
      await new Promise<void>((resolve) => stream.onAbort(resolve));
      if (openPhones.get(token) === send) openPhones.delete(token);
    });
  });
