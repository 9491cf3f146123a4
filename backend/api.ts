import { type Context, Hono, type MiddlewareHandler } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { CustomerRow } from './seeds/customers.ts';
import type { OrderRow } from './seeds/orders.ts';
import type { VehicleRow } from './seeds/vehicles.ts';
import { find, nextId, type Row, type World } from './world.ts';

export interface Member {
  readonly user: Row;
  readonly business: Row;
  readonly membership: Row;
}

export type Api = Hono<{ Variables: { world: World; member: Member } }>;
export type Call = Context<{ Variables: { world: World; member: Member } }>;

/** A family of endpoints. One file each; backend/index.ts lists them. */
export const api = (): Api => new Hono();

/** Ends a call the way the API refuses: a Turkish message, messages per field, a code. */
export function refuse(
  status: 400 | 401 | 403 | 404 | 409 | 422 | 428 | 429 | 503,
  message: string,
  details: { errors?: Record<string, string[]>; code?: string } = {},
): never {
  throw new HTTPException(status, { res: Response.json({ message, ...details }, { status }) });
}

/** Who a token speaks for; none without a workshop. */
export function memberOf(world: World, userId: number): Member | undefined {
  const user = find(world.users, userId);
  const membership = world.memberships.find((row) => row.user_id === userId && row.is_active !== false);
  const business = membership && find(world.businesses, membership.business_id);
  return user && business && { user, business, membership };
}

export const tokenOf = (c: Call): string => c.req.header('Authorization')?.replace(/^Bearer /, '') ?? '';

/** The account behind the token; a call without a good token ends here. */
export function account(c: Call): Row {
  const user = find(c.var.world.users, c.var.world.tokens.get(tokenOf(c)));
  return user ?? refuse(401, 'Unauthenticated.');
}

/** The legal texts that a member has not accepted in their current version. */
export const waitingDocuments = ({ legalDocuments, legalAcceptances }: World, userId: number) =>
  legalDocuments.filter(
    ({ key, version, acceptedBy }) =>
      acceptedBy === 'members' &&
      !legalAcceptances.some((row) => row.user_id === userId && row.key === key && row.version === version),
  );

/** Open to members who still have a legal text to accept. */
const BEFORE_ACCEPTANCE = /^\/api\/(legal|auth|account|businesses\/current)(\/|$)/;

/** Lets only members of a workshop through, and with `permission` only those who hold it. */
export const member =
  (permission?: string): MiddlewareHandler<{ Variables: { world: World; member: Member } }> =>
  async (c, next) => {
    const found = memberOf(c.var.world, account(c).id) ?? refuse(403, 'Aktif bir işletme üyeliği bulunamadı.');
    if (!BEFORE_ACCEPTANCE.test(c.req.path) && waitingDocuments(c.var.world, found.user.id).length > 0) {
      refuse(428, 'Devam etmek için güncel sözleşmeleri onaylayın.', { code: 'legal_acceptance_required' });
    }
    const permissions = found.membership.permissions as string[];
    if (permission && !permissions.includes(permission)) refuse(403, 'Bu işlem için yetkiniz yok.');
    c.set('member', found);
    await next();
  };

/** The body of a request; refuses with the API's validation reply when a required field is missing. */
export async function body(c: Call, required: Record<string, string> = {}): Promise<Record<string, unknown>> {
  const sent = (await c.req.json().catch(() => ({}))) as Record<string, unknown>;
  const missing = Object.entries(required).filter(([field]) => !sent[field]);
  if (missing.length > 0) {
    const errors = Object.fromEntries(missing.map(([field, message]) => [field, [message]]));
    refuse(422, 'The given data was invalid.', { errors });
  }
  return sent;
}

/** A form with a picture in `field`; refuses any other. Drawings are none: as a page, they could run scripts. */
export async function pictureForm(c: Call, field: string): Promise<{ form: FormData; picture: File }> {
  const form = await c.req.formData().catch(() => new FormData());
  const picture = form.get(field);
  if (picture instanceof File && /^image\/(?!svg)/.test(picture.type)) return { form, picture };
  return refuse(422, 'The given data was invalid.', { errors: { [field]: ['Bir fotoğraf seçin.'] } });
}

/** Those of the sent fields that a record may take over. */
export const pick = (sent: Record<string, unknown>, fields: readonly string[]): Record<string, unknown> =>
  Object.fromEntries(fields.filter((field) => field in sent).map((field) => [field, sent[field]]));

export const data = (c: Call, value: unknown, status: 200 | 201 = 200): Response => c.json({ data: value }, status);

/** Whether the member holds a right. */
export const can = (c: Call, permission: string): boolean =>
  (c.var.member.membership.permissions as string[]).includes(permission);

/** Those of the records that belong to the member's workshop. */
export const own = <T extends Row>(c: Call, rows: readonly T[]): T[] =>
  rows.filter((row) => row.business_id === c.var.member.business.id);

/** The workshop's record with this id; to everybody else it does not exist. */
export const ownRecord = <T extends Row>(c: Call, rows: readonly T[], id: unknown, missing = 'Kayıt bulunamadı.'): T =>
  own(c, rows).find((row) => String(row.id) === String(id)) ?? refuse(404, missing);

/** The order that the address names. */
export const orderOf = (c: Call): OrderRow =>
  ownRecord(c, c.var.world.serviceOrders, c.req.param('id'), 'İş emri bulunamadı.');

/** The vehicle that the address names. */
export const vehicleOf = (c: Call): VehicleRow =>
  ownRecord(c, c.var.world.vehicles, c.req.param('id'), 'Araç bulunamadı.');

/** The customer whom the address names. */
export const customerOf = (c: Call): CustomerRow =>
  ownRecord(c, c.var.world.customers, c.req.param('id'), 'Müşteri bulunamadı.');

/** What hangs on the order that the address names. */
export function ofOrder<T extends Row>(c: Call, rows: readonly T[]): T[] {
  const { id } = orderOf(c);
  return rows.filter((row) => row.service_order_id === id);
}

/** Files a new record under that order. */
export function addToOrder<T extends Row>(c: Call, rows: T[], fields: Record<string, unknown>): T {
  const { id, business_id } = orderOf(c);
  const row = { ...fields, id: nextId(), service_order_id: id, business_id } as unknown as T;
  rows.push(row);
  return row;
}

const exists = (world: World, id: unknown): boolean =>
  Object.values(world).some((rows) => Array.isArray(rows) && find(rows as Row[], id));

/** Runs a write once per "Idempotency-Key": a repetition gets the first answer, if it wants the same and that still holds. */
export const once: MiddlewareHandler<{ Variables: { world: World; member: Member } }> = async (c, next) => {
  const key = c.req.header('Idempotency-Key');
  if (!key) return next();
  const { world } = c.var;
  const sent = await c.req.raw.clone().text();
  const known = world.replies.get(key);
  if (known && known.sent !== sent) {
    refuse(409, 'Bu işlem daha önce farklı bilgilerle gönderildi.', { code: 'idempotency_payload_mismatch' });
  }
  if (known?.recordId && !exists(world, known.recordId)) {
    refuse(409, 'Bu işlemle açılan kayıt silinmiş.', { code: 'idempotent_resource_gone' });
  }
  if (known) return c.json(known.body as object, known.status as 200);
  await next();
  if (!c.res.ok) return;
  const body = await c.res.clone().json();
  world.replies.set(key, { sent, status: c.res.status, body, recordId: body.data?.id });
};
