import { api, body, type Call, member, ownRecord, refuse } from '../api.ts';
import { optional, text, textUpTo } from '../fields.ts';
import { dayOf, now, today } from '../figures.ts';
import type { PartRequestRow } from '../seeds/partRequests.ts';
import { nextId } from '../world.ts';

const DAILY_LIMIT = 3;

/** Only workshops that repair motorcycles take part. */
function check({ var: { member } }: Call): void {
  const { categories, job_forms } = member.business;
  const forms = (job_forms ?? []) as { trade_key: string }[];
  const trades = [...(categories as string[]), ...forms.map(({ trade_key }) => trade_key)];
  if (trades.includes('motosiklet')) return;
  refuse(403, 'Parça ağı motosiklet ustalarına açıktır.', { code: 'trade_locked' });
}

const isOwn = (c: Call) => (row: { readonly business_id: number }) => row.business_id === c.var.member.business.id;

/** Who answered, and how to reach them, is for the workshop that asks. */
const showOpen =
  (c: Call) =>
  ({ replies, business: { phone: _, ...business }, ...request }: PartRequestRow) => ({
    ...request,
    business,
    replied: replies.some(isOwn(c)),
    replies: [],
  });

const usedToday = (c: Call): number =>
  c.var.world.partRequests.filter((row) => isOwn(c)(row) && dayOf(row.created_at).equals(today())).length;

function businessOf({ var: { member } }: Call): PartRequestRow['business'] {
  const { name, city, district, phone } = member.business as unknown as PartRequestRow['business'];
  return { name, city, district, phone };
}

export const partRequests = api()
  .get('/part-requests', member(), (c) => {
    check(c);
    const newestFirst = c.var.world.partRequests.toSorted((a, b) => b.created_at.localeCompare(a.created_at));
    const open = newestFirst.filter((row) => !isOwn(c)(row) && row.status === 'open').map(showOpen(c));
    return c.json({
      data: { open, mine: newestFirst.filter(isOwn(c)), daily_limit: DAILY_LIMIT, used_today: usedToday(c) },
    });
  })
  .post('/part-requests', member('vehicles.manage'), async (c) => {
    check(c);
    const sent = await body(c, {
      brand: textUpTo(60),
      model: optional(textUpTo(80)),
      part_name: textUpTo(120),
      note: optional(textUpTo(300)),
    });
    if (usedToday(c) >= DAILY_LIMIT) refuse(422, 'Bugünkü ilan hakkınız doldu.');
    const business = businessOf(c);
    const request = {
      ...sent,
      id: nextId(),
      business_id: c.var.member.business.id,
      business,
      status: 'open',
      created_at: now(),
      replies: [],
    };
    c.var.world.partRequests.push(request);
    return c.json({ data: { id: request.id }, message: 'İlanınız yayında. Parçası olan ustalar burada görünür.' }, 201);
  })
  .post('/part-requests/:id/replies', member('vehicles.manage'), async (c) => {
    check(c);
    const { note = null } = await body(c, { note: optional(text) });
    const request = c.var.world.partRequests.find(({ id }) => String(id) === c.req.param('id'));
    if (!request || isOwn(c)(request)) refuse(404, 'İlan bulunamadı.');
    if (request.status !== 'open') refuse(409, 'Bu ilan kapanmış; parça bulunmuş.');
    if (request.replies.some(isOwn(c))) refuse(409, 'Bu ilana zaten yanıt verdiniz.');
    const business_id = c.var.member.business.id;
    request.replies.push({ id: nextId(), business_id, business: businessOf(c), note, created_at: now() });
    return c.json({ data: { id: request.id }, message: 'Yanıtınız ilan sahibine iletildi.' }, 201);
  })
  .post('/part-requests/:id/close', member('vehicles.manage'), (c) => {
    check(c);
    const request = ownRecord(c, c.var.world.partRequests, c.req.param('id'), 'İlan bulunamadı.');
    if (request.status !== 'open') refuse(409, 'Bu ilan zaten kapalı.');
    request.status = 'closed';
    return c.json({ message: 'İlan kapatıldı.' });
  });
