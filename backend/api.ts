import { type Context, Hono, type MiddlewareHandler } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { find, type Row, type World } from './world.ts';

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

/** Lets only members of a workshop through, and with `permission` only those who hold it. */
export const member =
  (permission?: string): MiddlewareHandler<{ Variables: { world: World; member: Member } }> =>
  async (c, next) => {
    const found = memberOf(c.var.world, account(c).id) ?? refuse(403, 'Aktif bir işletme üyeliği bulunamadı.');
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

export const data = (c: Call, value: unknown, status: 200 | 201 = 200): Response => c.json({ data: value }, status);

/** Runs a write once per "Idempotency-Key": a repetition gets the first answer. */
export const once: MiddlewareHandler<{ Variables: { world: World; member: Member } }> = async (c, next) => {
  const key = c.req.header('Idempotency-Key');
  const known = key && c.var.world.replies.get(key);
  if (known) return c.json(known.body as object, known.status as 200);
  await next();
  if (key && c.res.ok) c.var.world.replies.set(key, { status: c.res.status, body: await c.res.clone().json() });
};
