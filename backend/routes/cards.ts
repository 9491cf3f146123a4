/*
 * Runs the workshop's cards from credit to vehicle. Credits are a ledger of entries; a shipment
 * spends them, its receipt creates blank cards, and activation ties a blank card to a vehicle. A
 * card goes from unassigned to active to revoked and never back, and bind is the one place here
 * that makes it active. Balance and counts are worked out from the rows at each call.
 */
import { withCountry } from '../../src/core/utils/phoneNumbers.ts';
import { suffix } from '../../src/core/utils/suffix.ts';
import { api, body, type Call, data, member, once, onlyIf, own, ownRecord, refuse, vehicleOf } from '../api.ts';
import { id, oneOf, phone, text, wholeBetween } from '../fields.ts';
import { dayIn, now, sum } from '../figures.ts';
import { blankCard, type CardRow } from '../seeds/cards.ts';
import { find, nextId } from '../world.ts';

/**
 * Together with the upper limit this allows shipments of 25, 50, 75 or 100 cards.
 */
const STEP = 25;
const MOST = 100;
/**
 * Six months at 10 credits make the period grant of 60 that credits reports.
 */
const GRANT_MONTHS = 6;
const MONTHLY_GRANT = 10;
const REASONS = ['lost', 'sold', 'customer_request'];
const labels: Record<string, string> = { unassigned: 'Boş', active: 'Aktif', revoked: 'İptal' };

/** Everything about cards, while the platform offers them to the workshop. */
const whileOpen = onlyIf(
  (c) => Object(c.var.member.business.platform_capabilities).card_program,
  'Bakım kartı programı şu an kapalı.',
  { code: 'card_program_unavailable' },
);

/** Of the plate, whoever holds a card sees the province only. */
function show(c: Call, card: CardRow) {
  // Only the first two characters survive: "34 ABC 123" becomes "34 *** ***". Without a vehicle
  // there is no plate, and null is shown.
  const plate = find(c.var.world.vehicles, card.vehicle_id)?.plate_display;
  return {
    ...card,
    status_label: labels[card.status],
    plate_display: plate ? `${String(plate).slice(0, 2)} *** ***` : null,
  };
}

function withShare(c: Call, card: CardRow) {
  const vehicle = find(c.var.world.vehicles, card.vehicle_id);
  const customer = find(c.var.world.customers, vehicle?.customer_id);
  const public_url = `https://ravelo.example/kart/${card.serial}`;
  const sms_text = `${vehicle?.plate_display} plakalı aracınızın bakım kartı: ${public_url}`;
  // Consent has to be exactly true, so a customer who was never asked counts as not having agreed.
  const can_message = Boolean(customer?.phone) && customer?.kvkk_consent === true;
  // Without a customer this is built from the text "undefined". That does no harm as long as the
  // number is used solely behind can_message, as below.
  const phone = withCountry(String(customer?.phone));
  // The text is encoded because it carries spaces and a link of its own. kvkk_required is false
  // when the vehicle has no customer, since there is nobody to ask.
  return {
    card: show(c, card),
    public_url,
    sms_text,
    whatsapp_url: can_message ? `https://wa.me/${phone}?text=${encodeURIComponent(sms_text)}` : null,
    can_message,
    kvkk_required: customer !== undefined && customer.kvkk_consent !== true,
  };
}

/**
 * Typed codes may be in lower case, while serials are expected in capitals: "ab12" finds "AB12".
 * The search covers the workshop's own cards, so a card of another workshop is answered like an
 * unknown code.
 */
const byCode = (c: Call, code: string): CardRow =>
  own(c, c.var.world.cards).find(({ serial }) => serial === code.toUpperCase()) ??
  refuse(404, 'Bu kodla bir kartınız yok.');

/**
 * Finds the active card alone, so a vehicle whose card was revoked counts as having none.
 */
const cardOf = (c: Call, vehicleId: number) =>
  own(c, c.var.world.cards).find(({ status, vehicle_id }) => status === 'active' && vehicle_id === vehicleId);

function bind(card: CardRow, vehicle_id: number | null) {
  // This also stops revoked cards from being used again, not just those of another vehicle.
  if (card.status !== 'unassigned') refuse(409, 'Bu kart boş değil. Başka bir kart alın.');
  // Changes the stored row itself and returns it, so callers have nothing to save.
  return Object.assign(card, { status: 'active', vehicle_id, activated_at: now() });
}

const active = (c: Call): CardRow => {
  const card = ownRecord(c, c.var.world.cards, c.req.param('id'), 'Kart bulunamadı.');
  return card.status === 'active' ? card : refuse(409, 'Bu kart artık geçerli değil.');
};

function credits(c: Call) {
  const { world, member } = c.var;
  const { name, phone, address, district, city } = member.business;
  const entries = own(c, world.cardEntries);
  const batches = own(c, world.cardBatches);
  // Counts afresh from the rows, so no counter has to follow each activation or revocation.
  const count = (wanted: string) => own(c, world.cards).filter(({ status }) => status === wanted).length;
  const pieces = (isWanted: (status: string) => boolean) =>
    sum(batches.filter(({ status }) => isWanted(status)).map(({ quantity }) => quantity));
  const isSent = (status: string) => status === 'shipped' || status === 'delivered';
  // Adds up the negative entries and turns the sign: 60, -25 and -25 give 50 spent.
  const spent = -sum(entries.map(({ delta }) => Math.min(0, delta)));
  const soon = dayIn(30);
  // Credits that lapse within 30 days. Entries for spending have no expiry and add nothing here,
  // which is why the spending is subtracted separately below.
  const lapsing = sum(entries.map(({ delta, expires_at }) => (expires_at && expires_at < soon ? delta : 0)));
  // With 60 credits about to lapse and 50 already spent, 10 are reported as expiring; with 70
  // spent it is 0, not -10. The next grant is dated by the expiry of the first entry that added
  // credits.
  return {
    balance: sum(entries.map(({ delta }) => delta)),
    monthly_grant: MONTHLY_GRANT,
    period_grant: MONTHLY_GRANT * GRANT_MONTHS,
    grant_months: GRANT_MONTHS,
    next_grant_at: entries.find(({ delta }) => delta > 0)?.expires_at ?? null,
    // The oldest credits go first.
    expiring_soon: Math.max(0, lapsing - spent),
    min_per_shipment: STEP,
    max_per_shipment: MOST,
    shipped_total: pieces(isSent),
    pending_quantity: pieces((status) => !isSent(status)),
    active_cards: count('active'),
    unassigned_cards: count('unassigned'),
    default_shipping: { name, phone, address: `${address} ${district}/${city}` },
    batches,
    entries,
  };
}

/**
 * The guards cover paths under /cards/ alone. The last route lies under /vehicles, so it names
 * member() itself and works even while the card program is closed.
 */
export const cards = api()
  .use('/cards/*', member(), whileOpen)
  .get('/cards/lookup/:code', (c) => data(c, show(c, byCode(c, c.req.param('code')))))
  .post('/cards/activate', once, async (c) => {
    const { code, vehicle_id } = await body(c, { code: text, vehicle_id: id });
    const vehicle = ownRecord(c, c.var.world.vehicles, vehicle_id, 'Araç bulunamadı.');
    // Keeps a vehicle to one active card. A replacement goes through reissue, which revokes the
    // former one.
    if (cardOf(c, vehicle.id)) refuse(409, 'Bu aracın zaten bir kartı var. Yeniden verin.');
    return data(c, withShare(c, bind(byCode(c, code), vehicle.id)), 201);
  })
  .get('/cards/credits', (c) => data(c, credits(c)))
  .post('/cards/shipments', member('cards.manage'), once, async (c) => {
    // The rest, shipping, holds the three address fields under the names the batch stores.
    const { quantity, ...shipping } = await body(c, {
      quantity: wholeBetween(STEP, MOST),
      shipping_name: text,
      shipping_phone: phone,
      shipping_address: text,
    });
    // The range alone would let 26 through; 26 % 25 leaves 1 and is refused.
    if (quantity % STEP !== 0) refuse(422, `Adet ${STEP}'${suffix(STEP, 'NIn')} katı olmalı.`);
    // With a balance of 60, a shipment of 50 passes and one of 75 does not. Nothing is awaited
    // between this check and the entry below, so the same credits cannot be spent twice.
    if (quantity > credits(c).balance) refuse(422, 'Kart hakkınız bu sevkiyata yetmiyor.');
    const record = { business_id: c.var.member.business.id, created_at: now() };
    const batch = {
      ...shipping,
      ...record,
      id: nextId(),
      source_label: 'Sevkiyat talebi',
      quantity,
      status: 'pending',
    };
    c.var.world.cardBatches.unshift(batch);
    // Spending is a negative entry of its own. Its null expiry keeps it out of the sum of lapsing
    // credits.
    const spending = { delta: -quantity, reason_label: 'Sevkiyat', expires_at: null };
    c.var.world.cardEntries.unshift({ ...record, ...spending, id: nextId() });
    return data(c, batch, 201);
  })
  .post('/cards/shipments/:id/received', member('cards.manage'), (c) => {
    const { cards, cardBatches } = c.var.world;
    const batch = ownRecord(c, cardBatches, c.req.param('id'), 'Sevkiyat bulunamadı.');
    // A second call finds the batch delivered and stops here, so the cards are not created twice.
    if (batch.status !== 'shipped') refuse(409, 'Bu sevkiyat yolda değil.');
    batch.status = 'delivered';
    const business = c.var.member.business.id;
    // The count is taken again on each pass and includes the card just added, so a workshop with
    // 12 cards continues with 13, 14 and so on.
    for (let i = 0; i < batch.quantity; i++) cards.push(blankCard(nextId(), business, own(c, cards).length + 1));
    return data(c, {});
  })
  .post('/cards/:id/reissue', member('cards.manage'), once, async (c) => {
    // The new card is bound before the former is revoked. If the code is unknown or its card is
    // not blank, the call ends there and the vehicle keeps its working card.
    const former = active(c);
    const card = bind(byCode(c, (await body(c, { code: text })).code), former.vehicle_id);
    former.status = 'revoked';
    return data(c, withShare(c, card), 201);
  })
  .delete('/cards/:id', member('cards.manage'), async (c) => {
    const card = active(c);
    const { reason } = await body(c, { reason: oneOf(REASONS) });
    // The row stays, with the reason, so that the card still turns up when its code is looked up.
    Object.assign(card, { status: 'revoked', revoke_reason: reason });
    return data(c, {});
  })
  .get('/vehicles/:id/card', member(), (c) => {
    const card = cardOf(c, vehicleOf(c).id);
    // No card is an ordinary answer here, null, and not an error.
    return data(c, card ? withShare(c, card) : null);
  });
