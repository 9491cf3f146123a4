import { type Context, Hono, type MiddlewareHandler } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { type Fields, readFields, type Sent } from './fields.ts';
import type { Row } from './Row.ts';
import type { CustomerRow } from './seeds/customers.ts';
import type { OrderRow } from './seeds/orders.ts';
import type { VehicleRow } from './seeds/vehicles.ts';
import { withhold } from './withhold.ts';
import { find, nextId, type World } from './world.ts';

export interface Member {
  readonly user: Row;
  readonly business: Row;
  readonly membership: Row;
}

interface Env {
  readonly Variables: { world: World; member: Member };
}

export type Api = Hono<Env>;
export type Call = Context<Env>;
type Guard = MiddlewareHandler<Env>;

/** A family of endpoints. One file each; backend/index.ts lists them. */
export const api = (): Api => new Hono();

/** Ends a call the way the API refuses: a Turkish message, messages per field, a code. */
export function refuse(
  status: 400 | 401 | 403 | 404 | 409 | 410 | 422 | 428 | 429 | 503,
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

/**
 * Lets only members of a workshop through, and with `permission` only those who hold it. The reply lacks what the
 * member may not see.
 */
export const member =
  (permission?: string): Guard =>
  async (c, next) => {
    const found = memberOf(c.var.world, account(c).id) ?? refuse(403, 'Aktif bir işletme üyeliği bulunamadı.');
    if (!BEFORE_ACCEPTANCE.test(c.req.path) && waitingDocuments(c.var.world, found.user.id).length > 0) {
      refuse(428, 'Devam etmek için güncel sözleşmeleri onaylayın.', { code: 'legal_acceptance_required' });
    }
    const permissions = found.membership.permissions as string[];
    if (permission && !permissions.includes(permission)) refuse(403, 'Bu işlem için yetkiniz yok.');
    c.set('member', found);
    await next();
    await withhold(c, permissions);
  };

/** Refuses every other call, with this sentence. */
export const onlyIf =
  (isOpen: (c: Call) => unknown, refusal: string, details?: Parameters<typeof refuse>[2]): Guard =>
  async (c, next) => {
    if (!isOpen(c)) refuse(403, refusal, details);
    await next();
  };

function checked<F extends Fields>(sent: Readonly<Record<string, unknown>>, fields: F): Sent<F> {
  const { values, errors } = readFields(sent, fields);
  if (Object.keys(errors).length > 0) refuse(422, 'The given data was invalid.', { errors });
  return values;
}

/** What JSON or a form holds, by its names. */
async function sentBody(c: Call): Promise<Record<string, unknown>> {
  const isJson = c.req.header('Content-Type')?.includes('json');
  return Object(await (isJson ? c.req.json() : c.req.parseBody()).catch(() => ({})));
}

/** The body of a request. Refuses it with a sentence for each field that is missing or holds something else. */
export const body = async <F extends Fields>(c: Call, fields: F): Promise<Sent<F>> =>
  checked(await sentBody(c), fields);

/** The body of a request that changes a record: what is not sent stays as it is. */
export async function changes<F extends Fields>(c: Call, fields: F): Promise<Partial<Sent<F>>> {
  const sent = await sentBody(c);
  const named = Object.entries(fields).filter(([name]) => name in sent);
  return checked(sent, Object.fromEntries(named)) as Partial<Sent<F>>;
}

/** What follows the "?" of the address. */
export const query = <F extends Fields>(c: Call, fields: F): Sent<F> => checked(c.req.query(), fields);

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

/** What a request brings, the same at every attempt: forms set their fields apart by another word each time. */
async function contentOf(request: Request): Promise<string> {
  const [, separator] = /boundary=(\S+)/.exec(request.headers.get('Content-Type') ?? '') ?? [];
  const content = await request.clone().text();
  return separator ? content.replaceAll(separator, '') : content;
}

/**
 * Runs a write once per "Idempotency-Key", however many attempts arrive, and be it at the same time. The others get the
 * first answer, if they want the same and that still holds. A refusal leaves the key to the next attempt.
 */
export const once: Guard = async (c, next) => {
  const key = c.req.header('Idempotency-Key');
  if (!key) return next();
  const { world } = c.var;
  const sent = await contentOf(c.req.raw);
  for (let earlier = world.replies.get(key); earlier; earlier = world.replies.get(key)) {
    if (earlier.sent !== sent) {
      refuse(409, 'Bu işlem daha önce farklı bilgilerle gönderildi.', { code: 'idempotency_payload_mismatch' });
    }
    const reply = await earlier.reply;
    const madeId = reply?.body.data?.id;
    if (madeId !== undefined && !exists(world, madeId)) {
      refuse(409, 'Bu işlemle açılan kayıt silinmiş.', { code: 'idempotent_resource_gone' });
    }
    if (reply) return c.json(reply.body, reply.status);
  }
  const attempt = next().then(async () =>
    c.res.ok ? { status: c.res.status as 201, body: await c.res.clone().json() } : undefined,
  );
  world.replies.set(key, { sent, reply: attempt });
  if (!(await attempt)) world.replies.delete(key);
};
