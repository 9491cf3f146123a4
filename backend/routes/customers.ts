import { api, body, type Call, can, changes, customerOf, data, member, once, own, refuse } from '../api.ts';
import { email, flag, optional, phone, text, words } from '../fields.ts';
import { now } from '../figures.ts';
import type { CustomerRow } from '../seeds/customers.ts';
import { nextId } from '../world.ts';
import { digits } from './auth.ts';

const CONTACT = { full_name: text, phone: optional(phone) };
const FIELDS = {
  ...CONTACT,
  secondary_phone: optional(phone),
  email: optional(email),
  note: optional(words),
  kvkk_consent: flag,
  marketing_consent: flag,
};
const EDITED = { ...FIELDS, marketing_consent_reobtained: flag };
const DAY_MS = 86_400_000;

/** Who may not edit customers can still put right the name and phone of one they opened within the last day. */
function editScope(c: Call, { created_by, created_at }: CustomerRow): 'all' | 'contact' | 'none' {
  if (can(c, 'customers.edit')) return 'all';
  const isFresh = Date.now() - Date.parse(created_at) < DAY_MS;
  return created_by === c.var.member.user.id && isFresh ? 'contact' : 'none';
}

const show = (c: Call) => (customer: CustomerRow) => ({ ...customer, edit_scope: editScope(c, customer) });

export const customers = api()
  .get('/customers', member(), (c) => data(c, own(c, c.var.world.customers).map(show(c))))
  .get('/customers/by-phone', member(), (c) => {
    const phone = digits(c.req.query('phone'));
    const found = own(c, c.var.world.customers).find((row) => phone && digits(row.phone) === phone);
    return data(c, found ? show(c)(found) : null);
  })
  .get('/customers/:id', member(), (c) => data(c, show(c)(customerOf(c))))
  .post('/customers', member(), once, async (c) => {
    const { business, user } = c.var.member;
    const customer: CustomerRow = {
      phone: null,
      ...(await body(c, FIELDS)),
      id: nextId(),
      business_id: business.id,
      created_by: user.id,
      created_at: now(),
    };
    c.var.world.customers.push(customer);
    return data(c, show(c)(customer), 201);
  })
  .put('/customers/:id', member(), async (c) => {
    const customer = customerOf(c);
    const scope = editScope(c, customer);
    if (scope === 'none') refuse(403, 'Müşteri bilgilerini değiştirme yetkiniz yok.');
    const fields = scope === 'all' ? EDITED : CONTACT;
    const { marketing_consent_reobtained, ...sent }: Record<string, unknown> = await changes(c, fields);
    const { marketing_opt_out_at, marketing_consent, note } = customer;
    const givesConsent = sent.marketing_consent === true && !marketing_consent;
    if (marketing_opt_out_at && givesConsent && !marketing_consent_reobtained) {
      refuse(422, 'Müşteri bu izni geri almıştı. Yeniden izin aldığınızı işaretleyin.');
    }
    Object.assign(customer, sent);
    if (givesConsent) customer.marketing_opt_out_at = null;
    if (customer.note !== note) {
      customer.note_updated_at = now();
      customer.note_updated_by = c.var.member.user.full_name;
    }
    return data(c, show(c)(customer));
  });
