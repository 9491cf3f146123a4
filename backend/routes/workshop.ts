/*
 * Handles what a workshop settles about itself: profile, trades, the "Genel Servis" check and its
 * shared history setting. Trade changes and checks take the same path: a request is stored as
 * pending, printRequest puts it out with its two possible decisions, and decide settles it. Only
 * an approved trade change alters the business; an approved check is merely found again by
 * isVerified. A pending trade change can also be withdrawn by the workshop, after which decide no
 * longer finds it.
 */
import { api, body, type Call, can, changes, data, member, own, ownRecord, refuse } from '../api.ts';
import { flag, optional, phone, text, texts, upload, words } from '../fields.ts';
import { now } from '../figures.ts';
import { printDecisions } from '../printDecisions.ts';
import type { Row } from '../Row.ts';
import { openForms } from '../seeds/jobForms.ts';
import type { TradeChangeRow } from '../seeds/workshop.ts';
import { find, nextId } from '../world.ts';

const PROFILE = { name: text, phone, city: text, district: text, address: text, tax_number: optional(text) };

/**
 * These four patterns are anchored, so a trade must match as a whole. They may overlap: egzoz is
 * here and in WITHOUT_PARTS, which gives it tasks and vehicle_segment but no parts.
 */
const REPAIR = /^(kaportaci|boyaci|mekanik|oto_elektrik|motosiklet|oto_cam|egzoz|klima|lastik|genel_servis)$/;
const CARE = /^(oto_yikama|oto_kuafor|pasta_cila|ppf|seramik_kaplama|cam_filmi|arac_kaplama|oto_doseme)$/;
const WITHOUT_PARTS = /^(egzoz|jant|boyasiz_gocuk|oto_anahtar|cekici|yol_yardim|ekspertiz|otopark)$/;
/**
 * The only trades without tasks: yedek_parca ends up with parts alone. A trade in none of the four
 * patterns gets parts and tasks.
 */
const PARTS_ONLY = /^(yedek_parca|cikma_parca)$/;

/** What a trade switches on in the app. */
const modulesOf = (trade: string): string[] => [
  ...(CARE.test(trade) || WITHOUT_PARTS.test(trade) ? [] : ['parts']),
  ...(PARTS_ONLY.test(trade) ? [] : ['tasks']),
  ...(CARE.test(trade) || REPAIR.test(trade) ? ['vehicle_segment'] : []),
];

/**
 * The primary trade comes first once decide has written the list; the secondary ones follow.
 */
const tradesOf = ({ var: { member } }: Call) => member.business.categories as string[];

/**
 * Shared by the preview and the real request, so both refuse the same choices. Five secondary
 * trades pass, a sixth is refused.
 */
async function wantedTrades(c: Call) {
  const wanted = await body(c, {
    requested_primary_trade: text,
    requested_secondary_trades: texts,
    reason: optional(words),
  });
  const { requested_primary_trade: primary, requested_secondary_trades: secondary } = wanted;
  if (secondary.length > 5) refuse(422, 'En fazla 5 yan meslek seçilebilir.');
  if (secondary.includes(primary)) refuse(422, 'Ana meslek aynı zamanda yan meslek olamaz.');
  return wanted;
}

async function preview(c: Call) {
  const { requested_primary_trade: primary, requested_secondary_trades: secondary } = await wantedTrades(c);
  // Sets, because several trades may switch on the same module. A module counts as removed only
  // when none of the wanted trades brings it.
  const present = new Set(tradesOf(c).flatMap(modulesOf));
  const wanted = new Set([primary, ...secondary].flatMap(modulesOf));
  // Going from mekanik alone to cekici alone adds nothing and removes parts and vehicle_segment,
  // since both trades have tasks.
  return {
    modules_added: [...wanted].filter((module) => !present.has(module)),
    modules_removed: [...present].filter((module) => !wanted.has(module)),
    genel_servis_requires_verification: [primary, ...secondary].includes('genel_servis') && !isVerified(c),
  };
}

/**
 * One approved request is enough, however old; a later rejected one does not take it away.
 */
const isVerified = (c: Call) => own(c, c.var.world.verifications).some(({ status }) => status === 'approved');

function verification(c: Call) {
  // New requests are pushed at the end, so the last one is the latest. Without any, null is shown.
  const request = own(c, c.var.world.verifications).at(-1) ?? null;
  const isWaiting = request?.status === 'pending' || request?.status === 'in_review';
  const applies = tradesOf(c).includes('genel_servis');
  const role_can_request = can(c, 'workshop.manage');
  const verified = isVerified(c);
  // can_request is also what the POST route goes by, so what the app offers and what the server
  // accepts cannot drift apart.
  return {
    applies,
    verified,
    role_can_request,
    can_request: applies && role_can_request && !verified && !isWaiting,
    request,
  };
}

function printRequest(c: Call, request: string, { id }: Row) {
  const title = `${request}, ${c.var.member.business.name}`;
  // The path has to fit the /workshop-requests/:id/:decision route, and the key approve is the
  // very word that decide compares with.
  printDecisions(c, title, `workshop-requests/${id}`, { approve: 'Onayla', refuse: 'Reddet' });
}

/** What the platform's team decides about a workshop's trades, or about the check that it is a "Genel Servis". */
function decide(c: Call) {
  const { tradeChanges, verifications, businesses } = c.var.world;
  // Only a pending request is found, so a decision that was already taken or a canceled request
  // answers 404 and cannot be settled twice.
  const isAsked = ({ id, status }: Row) => String(id) === c.req.param('id') && status === 'pending';
  // Stays undefined when the request is a check. The steps below rely on that to leave the
  // business alone.
  const change = tradeChanges.find(isAsked);
  const request = change ?? verifications.find(isAsked) ?? refuse(404, 'Böyle bir talep yok.');
  const isApproved = c.req.param('decision') === 'approve';
  request.status = isApproved ? 'approved' : 'rejected';
  // A rejection always carries a reason: the message from the query, or this standard sentence.
  if (!isApproved) request.decision_reason = c.req.query('message') ?? 'Belge okunmuyor.';
  const business = change && find(businesses, change.business_id);
  if (business && isApproved) {
    const categories = [change.requested_primary_trade, ...change.requested_secondary_trades];
    // The job forms are worked out from the new trades in the same step, so they do not lag behind
    // the categories.
    Object.assign(business, { categories, work_trades: categories, job_forms: openForms(...categories) });
  }
  return data(c, request);
}

function sharedHistory({ var: { member } }: Call, canEdit: boolean) {
  // A business that has never set legacy_enabled counts as having it on.
  const { can_read, message, legacy_enabled = true } = member.business.shared_history as Record<string, unknown>;
  return {
    mandatory_since: '2026-11-11T21:00:00Z',
    legacy_enabled,
    can_edit: canEdit,
    access: { can_read, message },
  };
}

/** What concerns the workshop itself: its profile, its trades, its part in the shared history. */
export const workshop = api()
  .put('/businesses/current', member('settings.manage'), async (c) =>
    data(c, Object.assign(c.var.member.business, await changes(c, PROFILE))),
  )

  .get('/business/trade-change-requests', member(), (c) => data(c, own(c, c.var.world.tradeChanges).reverse()))
  .post('/business/trade-change-requests', member('workshop.manage'), async (c) => {
    const { tradeChanges } = c.var.world;
    const wanted = await wantedTrades(c);
    // From here to the push nothing is awaited, so two calls at once cannot both find the list
    // without a pending request. Keep it that way when adding steps.
    const isWaiting = own(c, tradeChanges).some(({ status }) => status === 'pending');
    if (isWaiting) refuse(409, 'Onay bekleyen bir talebiniz var.');
    const request: TradeChangeRow = {
      ...wanted,
      id: nextId(),
      business_id: c.var.member.business.id,
      status: 'pending',
      created_at: now(),
    };
    tradeChanges.push(request);
    printRequest(c, 'Meslek değişikliği', request);
    return data(c, request, 201);
  })
  .post('/business/trade-change-requests/preview', member('workshop.manage'), async (c) => data(c, await preview(c)))
  .post('/business/trade-change-requests/:id/cancel', member('workshop.manage'), (c) => {
    const request = ownRecord(c, c.var.world.tradeChanges, c.req.param('id'), 'Talep bulunamadı.');
    if (request.status !== 'pending') refuse(409, 'Bu talep artık beklemiyor.');
    request.status = 'canceled';
    return data(c, request);
  })

  .get('/business/genel-servis-verification', member(), (c) => data(c, verification(c)))
  .post('/business/genel-servis-verification', member('workshop.manage'), async (c) => {
    if (!verification(c).can_request) refuse(409, 'Şu an doğrulama isteği gönderilemez.');
    const { note = null, file = null } = await body(c, { note: optional(words), file: optional(upload) });
    const request = {
      id: nextId(),
      business_id: c.var.member.business.id,
      status: 'pending',
      requested_at: now(),
      decision_reason: null,
      note,
      file,
    };
    c.var.world.verifications.push(request);
    printRequest(c, 'Genel Servis doğrulaması', request);
    // Worked out again after the push, so the answer already shows the new request and can_request
    // as false.
    return data(c, verification(c), 201);
  })
  .get('/workshop-requests/:id/:decision', decide)

  .get('/shared-history/settings', member(), (c) => data(c, sharedHistory(c, can(c, 'settings.manage'))))
  .put('/shared-history/settings', member('settings.manage'), async (c) => {
    const { business } = c.var.member;
    const legacy_enabled = (await body(c, { enabled: flag })).enabled;
    // Only legacy_enabled is replaced; the spread keeps can_read and message, which sharedHistory
    // reads back.
    business.shared_history = { ...(business.shared_history as object), legacy_enabled };
    return data(c, sharedHistory(c, true));
  });
