/*
 * Serves the workshop's ads: it lists them, sells them for points, starts the one trial, changes
 * the campaign text and cancels. Ads are rows in the world's boosts, while points are a ledger
 * whose sum is the balance, so a purchase writes to both. Before selling, the purchase route asks
 * queueOf whether the ad starts at once, waits behind a running one or has no place left. Ads
 * leave through show, which works out the countdowns at the moment of the call, so they are not
 * stored.
 */
import { api, body, type Call, data, member, once, onlyIf, own, ownRecord, refuse } from '../api.ts';
import { flag, group, oneOf, optional, picture, price, text, textUpTo, wholeBetween } from '../fields.ts';
import { inDays, now, sum } from '../figures.ts';
import type { BoostRow } from '../seeds/boosts.ts';
import { nextId } from '../world.ts';
import { showcaseOf } from './marketplace.ts';

const CAMPAIGN = { title: textUpTo(60), text: textUpTo(160), previous_price: optional(price) };

/**
 * The status alone does not end an ad, because nothing here rewrites an active row when its time
 * runs out. The end is therefore compared as well, as text, which needs both timestamps in the
 * same format.
 */
const isRunning = ({ status, ends_at }: BoostRow) => status === 'active' && ends_at > now();

/**
 * Goes by the status alone. It asks for no more than that field because show calls it with a row
 * whose points and campaign have been taken off.
 */
const canEnd = ({ status }: Pick<BoostRow, 'status'>) => ['pending', 'scheduled', 'active'].includes(status);

/**
 * Whole seconds from now, never below zero: 90.4 seconds ahead gives 90, and a moment that has
 * passed gives 0.
 */
const secondsTo = (time: string) => Math.max(0, Math.round((Date.parse(time) - Date.now()) / 1000));

/**
 * Takes points and campaign out of the spread, so that points appear solely as
 * cancel.refund_points and the campaign solely under metadata. An ad without a campaign gets an
 * empty metadata object rather than null.
 */
const show = ({ points, campaign, ...boost }: BoostRow) => ({
  ...boost,
  remaining_seconds: secondsTo(boost.ends_at),
  starts_in_seconds: secondsTo(boost.starts_at),
  metadata: campaign ? { campaign } : {},
  cancel: { allowed: canEnd(boost), refund_points: points },
  stats: { impressions: 640, clicks: 21, measure: 'list', since: boost.starts_at },
});

/** Each district has a queue of its own; none stands for the workshop's. */
const queueOf = (c: Call, type: string, wanted?: string | null) => {
  // A missing district, null and an empty text are all the same here, so an ad without a district
  // matches a question without one.
  const isThere = ({ district }: BoostRow) => (district ?? '') === (wanted ?? '');
  const ofType = own(c, c.var.world.boosts).filter((boost) => boost.boost_type === type && isThere(boost));
  const live = ofType.find(isRunning);
  // The free state carries no starts_at, and the purchase route reads that absence as "start now".
  if (!live) return { state: 'free' };
  // One ad may run and one may wait behind it. With a running ad that ends on Friday, the next
  // buyer gets "queue" and Friday as the start; once that one is scheduled, the answer is "full".
  const isFull = ofType.some(({ status }) => status === 'scheduled');
  return { state: isFull ? 'full' : 'queue', starts_at: live.ends_at };
};

/**
 * Looks at the source and not at the status, so a trial that was canceled or has expired still
 * counts as used.
 */
const hasHadTrial = (c: Call) => own(c, c.var.world.boosts).some(({ source }) => source === 'trial');

/** What keeps customers from seeing an ad. */
function readinessOf(c: Call) {
  const missing = showcaseOf(c).is_published
    ? []
    : [{ key: 'published', label: 'Vitrininiz yayında değil', action: 'publish' }];
  return { ready: missing.length === 0, missing, suggestions: [] };
}

function overview(c: Call) {
  // The name shadows nothing that matters here, but the rows are the live ones: show copies them,
  // so the answer can be shaped without touching the world.
  const boosts = own(c, c.var.world.boosts);
  const isOwner = c.var.member.membership.is_owner === true;
  const readiness = readinessOf(c);
  // Sorts by the stored status and keeps the order of the rows, in which new ads stand first
  // because purchase and trial put them at the front. The packages below ask queueOf without a
  // district, so their queue is the one for ads that name none.
  const ofStatus = (...wanted: string[]) => boosts.filter(({ status }) => wanted.includes(status)).map(show);
  return {
    active_boosts: ofStatus('active', 'pending'),
    scheduled_boosts: ofStatus('scheduled'),
    recent_boosts: ofStatus('expired', 'canceled'),
    can_start_trial: !hasHadTrial(c),
    trial_used: hasHadTrial(c),
    packages: c.var.world.boostPackages.map((offered) => ({
      ...offered,
      queue: queueOf(c, offered.boost_type),
      readiness,
    })),
    readiness,
    can_manage: isOwner,
    manage_note: isOwner ? null : 'Reklamı Patron alır.',
  };
}

/**
 * No balance is stored anywhere; it is the sum of the ledger. Entries of 200 and -150 leave 50, so
 * spending means adding a negative entry, not changing an old one.
 */
const pointsOf = (c: Call) => sum(own(c, c.var.world.points).map(({ points }) => points));

const boostOf = (c: Call) => ownRecord(c, c.var.world.boosts, c.req.param('id'), 'Reklam bulunamadı.');

/** A form spreads the campaign over names such as "campaign[title]". */
async function campaignOf(c: Call) {
  // JSON brings the campaign as one nested object. The purchase route has already called body
  // twice by the time it gets here, so body has to cope with being asked again about the same
  // request.
  if (c.req.header('Content-Type')?.includes('json')) {
    return (await body(c, { campaign: optional(group(CAMPAIGN)) })).campaign ?? null;
  }
  const fields = {
    'campaign[title]': optional(textUpTo(60)),
    'campaign[text]': optional(textUpTo(160)),
    'campaign[previous_price]': optional(price),
  };
  const sent = await body(c, fields);
  // The title decides whether a form has a campaign at all: without it, a text or price that was
  // sent is dropped and the ad has none.
  if (!sent['campaign[title]']) return null;
  return {
    title: sent['campaign[title]'],
    text: sent['campaign[text]'],
    previous_price: sent['campaign[previous_price]'],
  };
}

/**
 * Reads the membership from c.var.member, which is why the routes list it after member().
 */
const owner = onlyIf((c) => c.var.member.membership.is_owner, 'Reklamları yalnızca işletme sahibi yönetebilir.');

/** The workshop's ads, paid with its points. */
export const boosts = api()
  .get('/my-boosts', member('showcase.manage'), (c) => data(c, overview(c)))
  .get('/my-boosts/summary', member(), (c) => {
    const boosts = own(c, c.var.world.boosts);
    return data(c, {
      live: boosts.filter(isRunning).map(show),
      scheduled_count: boosts.filter(({ status }) => status === 'scheduled').length,
    });
  })
  .get('/ad-submissions', member('showcase.manage'), (c) => data(c, { items: own(c, c.var.world.adSubmissions) }))

  .post('/boosts/purchase', member('showcase.manage'), owner, once, async (c) => {
    const { package_code, weeks } = await body(c, {
      package_code: text,
      payment_method: oneOf(['points']),
      commercial_purpose: flag,
      immediate_start_waiver: flag,
      weeks: optional(wholeBetween(2, 8)),
    });
    const { district, creative } = await body(c, { district: optional(text), creative: optional(picture) });
    // refuse has to end the call by throwing, here and wherever it stands in an if: the lines
    // below use the package as if it were certainly found.
    const offered =
      c.var.world.boostPackages.find(({ code }) => code === package_code) ?? refuse(422, 'Bu paket şu an verilmiyor.');
    const campaign = await campaignOf(c);
    // From here to the answer nothing is awaited, so no other request can slip in between looking
    // at the queue and the balance and writing the two rows. An await added in between would let
    // two purchases take the same place or the same points.
    const queue = queueOf(c, offered.boost_type, district);
    if (queue.state === 'full') refuse(409, 'Bu reklamdan sırada bir tane daha var.');
    const longer = offered.week_options?.find((option) => option.weeks === weeks);
    const points = longer?.points_price ?? offered.points_price;
    // A balance that equals the price is enough.
    if (pointsOf(c) < points) refuse(422, 'Puanınız bu reklama yetmiyor.');
    // The ledger entry and the ad are built on the same record, so they share one id as well as
    // the business.
    const record = { id: nextId(), business_id: c.var.member.business.id };
    const spent = { points: -points, reason: 'boost_spend', description: String(offered.name) };
    c.var.world.points.unshift({ ...record, ...spent, created_at: now(), available_at: null });
    // The wait in days, fractions included. If the running ad ends in 36 hours this is 1.5, and a
    // package of 7 days taken for 2 weeks then starts at day 1.5 and ends at day 15.5.
    const waitsFor = queue.starts_at ? (Date.parse(queue.starts_at) - Date.now()) / 86_400_000 : 0;
    const status = queue.starts_at ? 'scheduled' : 'active';
    const boost: BoostRow = {
      ...record,
      package_name: offered.name,
      boost_type: offered.boost_type,
      // Somebody has to look at the picture first.
      status: creative ? 'pending' : status,
      district,
      starts_at: inDays(waitsFor),
      ends_at: inDays(waitsFor + offered.duration_days * (weeks ?? 1)),
      source: 'points',
      points,
      campaign,
    };
    c.var.world.boosts.unshift(boost);
    return data(c, show(boost), 201);
  })
  .post('/boosts/trial/start', member('showcase.manage'), owner, (c) => {
    // One trial for each workshop, checked before anything is written.
    if (hasHadTrial(c)) refuse(422, 'Deneme reklamınızı kullandınız.');
    // A trial costs 0 points, so unlike a purchase it leaves no entry in the ledger.
    const boost: BoostRow = {
      id: nextId(),
      business_id: c.var.member.business.id,
      package_name: 'Deneme reklamı',
      boost_type: 'district_boost',
      status: 'active',
      starts_at: now(),
      ends_at: inDays(7),
      source: 'trial',
      points: 0,
      campaign: null,
    };
    c.var.world.boosts.unshift(boost);
    return data(c, show(boost), 201);
  })
  .put('/boosts/:id/campaign', member('showcase.manage'), owner, async (c) => {
    const boost = boostOf(c);
    // Here the campaign is required, and it replaces the old one as a whole: a previous_price that
    // is left out is not carried over.
    boost.campaign = (await body(c, { campaign: group(CAMPAIGN) })).campaign;
    return data(c, show(boost));
  })
  .post('/boosts/:id/cancel', member('showcase.manage'), owner, (c) => {
    const boost = boostOf(c);
    if (!canEnd(boost)) refuse(409, 'Bu reklam zaten bitti.');
    // Moving the end to now keeps the times in step with the status: show then reports 0 seconds
    // remaining.
    Object.assign(boost, { status: 'canceled', ends_at: now(), canceled_at: now() });
    return data(c, show(boost));
  });
