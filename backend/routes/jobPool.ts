/*
 * Runs a pool in which one workshop posts a job and others bid for it. A lead goes from draft
 * through open, reserved, accepted, in_progress and completion_requested to completed, and can
 * also be cancelled or expire. Handlers fetch the lead through a helper that settles who may act,
 * then change its status through move, which refuses a wrong starting state. Deadlines are applied
 * by current whenever leadOf reads a lead. What a caller sees depends on the side it stands on,
 * and contact details appear only after an offer is accepted.
 */
import { api, body, type Call, data, member, once, refuse } from '../api.ts';
import { amount, flag, id, oneOf, optional, picture, text, texts, textUpTo, wholeBetween, words } from '../fields.ts';
import { inDays, now } from '../figures.ts';
import { drawPicture, image } from '../pictures.ts';
import {
  blankLead,
  type LeadRow,
  type PartnerRow,
  type PoolOfferRow,
  type PoolPhotoRow,
  type PoolQuestionRow,
  TRADES,
} from '../seeds/jobPool.ts';
import { find, nextId } from '../world.ts';

const MOST_PHOTOS = 6;
/**
 * An hour as a part of a day, because inDays counts in days.
 */
const HOUR = 1 / 24;

const CANCEL_REASONS = [
  'isi_kendim_yaptim',
  'baska_kanaldan_cozuldu',
  'arac_satildi',
  'yanlis_ilan',
  'teklifler_yetersiz',
  'diger',
];
const REPORT_REASONS = [
  'iletisim_bilgisi',
  'yaniltici_ilan',
  'mukerrer_ilan',
  'uygunsuz_icerik',
  'sahte_ilan',
  'diger',
];

const LEAD = {
  trade_key: text,
  title: textUpTo(120),
  description: optional(words),
  urgency: oneOf(['normal', 'urgent', 'planned']),
  vehicle_status: optional(oneOf(['calisiyor', 'calismiyor', 'cekici_gerekli'])),
  km_band: optional(oneOf(['0_50k', '50_100k', '100_200k', '200k_plus'])),
  budget_band: optional(oneOf(['unspecified', '0_5k', '5_15k', '15_50k', '50k_plus'])),
  source_vehicle_id: optional(id),
};

const days = optional(wholeBetween(0, 3_650));

/**
 * All prices are optional here, since which of them is needed depends on offer_type; sentOffer
 * checks that afterwards.
 */
const OFFER = {
  offer_type: oneOf(['fixed', 'starting', 'range', 'onsite_assessment']),
  price: optional(amount),
  price_min: optional(amount),
  price_max: optional(amount),
  parts_included: optional(flag),
  tax_status: optional(oneOf(['kdv_dahil', 'kdv_haric'])),
  estimated_days: days,
  warranty_days: days,
  valid_days: days,
  message: optional(textUpTo(500)),
};

const LINKS = ['circle', 'blocked'] as const;

/**
 * Made a number because poster_id, offered_by and asked_by are compared with it by ===.
 */
const me = (c: Call) => Number(c.var.member.business.id);

const isPast = (time: string) => Date.parse(time) <= Date.now();

/**
 * The other states an offer reaches, accepted, rejected and expired, are final: it can no longer
 * be revised or selected.
 */
const isActive = ({ status }: PoolOfferRow) => status === 'submitted' || status === 'revised';

/** As it stands now: an open lead expires, and a workshop that lets its turn pass gives it back. */
function current(lead: LeadRow): LeadRow {
  // No timer runs; a deadline takes effect the next time the lead is fetched by its id. Statuses
  // other than open and reserved are left as they are, even when ends_at has passed.
  if (!isPast(lead.ends_at)) return lead;
  if (lead.status === 'open') lead.status = 'expired';
  // The chosen offer keeps its submitted or revised status, so once the lead is open again the
  // poster can select it anew or take another within the three days.
  if (lead.status === 'reserved') Object.assign(lead, { status: 'open', selected_offer_id: null, ends_at: inDays(3) });
  return lead;
}

const offersOn = (c: Call, lead: LeadRow) => c.var.world.poolOffers.filter(({ lead_id }) => lead_id === lead.id);

/**
 * Finds an offer in whatever state it is, so callers that need a live one must also ask isActive.
 */
const myOffer = (c: Call, lead: LeadRow) => offersOn(c, lead).findLast(({ offered_by }) => offered_by === me(c));

/**
 * Compares as text, since the id comes as a string from the address but as a number from a row.
 */
const partnerOf = (c: Call, id: unknown): PartnerRow => {
  const partner = c.var.world.poolPartners.find((row) => String(row.id) === String(id));
  return partner ?? refuse(404, 'İşletme bulunamadı.');
};

/** What others may know of a workshop before the two have agreed. */
const profile = ({ phone, address, ...known }: PartnerRow) => known;

/** Others see a lead once it is published, while nothing stands between the two workshops. */
function isShown(c: Call, lead: LeadRow): boolean {
  // Whoever posted the lead or made an offer keeps access in every status. Returning here also
  // spares the caller's own lead the partner lookup, which would answer 404 for a workshop that
  // isn't among the partners.
  if (lead.poster_id === me(c) || myOffer(c, lead)) return true;
  const { link } = partnerOf(c, lead.poster_id);
  return lead.status === 'open' && !lead.hidden_at && link !== 'blocked';
}

/** The lead that the address names. */
function leadOf(c: Call): LeadRow {
  const lead = c.var.world.poolLeads.find((row) => String(row.id) === c.req.param('id'));
  // current has to run before isShown, or an outdated open status would still show the lead to
  // others. Unknown and invisible leads get the same 404.
  return lead && isShown(c, current(lead)) ? lead : refuse(404, 'İlan bulunamadı; kaldırılmış olabilir.');
}

function ownLead(c: Call): LeadRow {
  // Goes through leadOf first, so a stranger learns with a 403 that the lead isn't his only if he
  // may see it at all.
  const lead = leadOf(c);
  return lead.poster_id === me(c) ? lead : refuse(403, 'Bunu yalnız ilan sahibi yapabilir.');
}

function othersLead(c: Call): LeadRow {
  const lead = leadOf(c);
  return lead.poster_id === me(c) ? refuse(422, 'Bu sizin ilanınız.') : lead;
}

/**
 * Gives nothing until confirm-offer has run, because no other step sets an offer to accepted.
 */
const acceptedOffer = (c: Call, lead: LeadRow) => offersOn(c, lead).find(({ status }) => status === 'accepted');

/** A lead on whose work the member's workshop is one of the two sides. */
function sharedLead(c: Call): LeadRow {
  const lead = leadOf(c);
  const isMine = lead.poster_id === me(c) || acceptedOffer(c, lead)?.offered_by === me(c);
  return isMine ? lead : refuse(403, 'Bu iş başka bir işletmede.');
}

/**
 * Checks before it writes and returns the same lead, so a call can be chained and a refusal leaves
 * the lead unchanged.
 */
function move(lead: LeadRow, from: string[], to: string): LeadRow {
  if (!from.includes(lead.status)) refuse(409, 'İlanın durumu değişmiş. Ekranı yenileyip tekrar deneyin.');
  lead.status = to;
  return lead;
}

const showPhoto =
  (c: Call) =>
  ({ id }: PoolPhotoRow) => {
    const url = new URL(`/api/job-pool/photos/${id}/picture`, c.req.url).href;
    return { id, url, preview_url: url };
  };

const showOffer = (c: Call) => (offer: PoolOfferRow) => {
  // The partners list is searched for the bidder; when it isn't there, the offer is taken to be
  // the member's own and carries that workshop's name.
  const partner = c.var.world.poolPartners.find(({ id }) => id === offer.offered_by);
  return {
    ...offer,
    business_name: partner?.name ?? c.var.member.business.name,
    business_availability: partner?.availability ?? null,
    business_verification: partner?.verification ?? null,
  };
};

/**
 * The city is compared first, so districts that share a name in two cities don't count as near.
 */
function distanceHint(c: Call, { city, district }: LeadRow): string | null {
  const { business } = c.var.member;
  if (city !== business.city) return null;
  return district === business.district ? 'same_district' : 'same_city';
}

/** What the two sides learn of each other once they have agreed. */
function contact(c: Call, lead: LeadRow) {
  const accepted = acceptedOffer(c, lead);
  const isOwn = lead.poster_id === me(c);
  if (!accepted || !(isOwn || accepted.offered_by === me(c))) return null;
  // Shows the opposite side: the poster gets the accepted bidder, and the bidder gets the poster.
  const { name, phone, address, city, district } = partnerOf(c, isOwn ? accepted.offered_by : lead.poster_id);
  return { name, phone, address, city, district };
}

function questionsOn(c: Call, lead: LeadRow) {
  const { poolQuestions, poolPartners } = c.var.world;
  // The poster sees all questions on the lead, others see their own and those whose answer was
  // opened to all.
  const isForMe = ({ asked_by, visibility }: PoolQuestionRow) =>
    lead.poster_id === me(c) || asked_by === me(c) || visibility === 'all';
  return poolQuestions
    .filter((question) => question.lead_id === lead.id && isForMe(question))
    .map((question) => ({ ...question, asker_name: find(poolPartners, question.asked_by)?.name ?? null }));
}

const photosOn = (c: Call, lead: LeadRow) => c.var.world.poolPhotos.filter(({ lead_id }) => lead_id === lead.id);

function showLead(c: Call, lead: LeadRow) {
  // These fields are taken out so that the spread below can't reveal them; each one that is shown
  // comes back under its own condition, such as the plate, which only the poster and the accepted
  // workshop get.
  const { plate, poster_id, circle_until, selected_offer_id, ends_at, ...told } = lead;
  const isOwn = poster_id === me(c);
  const { name, district } = c.var.member.business;
  const offers = offersOn(c, lead);
  // The poster has no offer of his own, and a bidder gets only his own while offers stays empty
  // for him; offer_count still tells everyone how many are live.
  const mine = isOwn ? undefined : myOffer(c, lead);
  const known = contact(c, lead);
  const photos = photosOn(c, lead);
  return data(c, {
    ...told,
    trade_label: TRADES[lead.trade_key] ?? null,
    expires_at: ends_at,
    is_own: isOwn,
    poster: isOwn ? { name, district } : profile(partnerOf(c, poster_id)),
    circle_exclusive: lead.status === 'open' && circle_until !== null && !isPast(circle_until),
    contact: known,
    plate_display: isOwn || known ? plate : null,
    offer_count: offers.filter(isActive).length,
    offers: isOwn ? offers.map(showOffer(c)) : [],
    my_offer: mine ? showOffer(c)(mine) : null,
    reserved_offer_id: isOwn ? selected_offer_id : null,
    my_offer_selected: mine !== undefined && mine.id === selected_offer_id,
    distance_hint: isOwn ? null : distanceHint(c, lead),
    photos: photos.map(showPhoto(c)),
    photo_count: photos.length,
    questions: questionsOn(c, lead),
  });
}

async function sentOffer(c: Call) {
  const offer = await body(c, OFFER);
  const { offer_type, price, price_min, price_max } = offer;
  // Both ends must be given and differ: 500 to 800 passes, 500 to 500 is refused, and so is a
  // lower end of 0, which counts as missing.
  if (offer_type === 'range' && !(price_min && price_max && price_min < price_max)) {
    refuse(422, 'Alt fiyat üst fiyattan küçük olmalı.');
  }
  if ((offer_type === 'fixed' || offer_type === 'starting') && !price)
    refuse(422, 'Bu teklif tipinde fiyat zorunludur.');
  return offer;
}

function showCircle(c: Call) {
  const { poolPartners, poolCircle } = c.var.world;
  // Partners are grouped by their link: null means neither in the circle nor blocked. Candidates
  // are those without a link who have completed at least one job together.
  const linked = (link: PartnerRow['link']) =>
    poolPartners.filter((row) => row.link === link).map((row) => ({ ...profile(row), business_id: row.id }));
  const candidates = linked(null).filter(({ completed_together }) => completed_together > 0);
  return data(c, { ...poolCircle, circle: linked('circle'), blocked: linked('blocked'), candidates });
}

/** Jobs that workshops pass on to each other. */
export const jobPool = api()
  .post('/job-pool/leads', member(), async (c) => {
    const { source_vehicle_id, ...sent } = await body(c, LEAD);
    const { world, member } = c.var;
    const vehicle = source_vehicle_id ? find(world.vehicles, source_vehicle_id) : undefined;
    // An unknown vehicle and one of another workshop get the same refusal, as undefined never
    // equals the caller's id.
    if (source_vehicle_id && vehicle?.business_id !== me(c)) refuse(422, 'Araç bulunamadı.');
    // Object() turns undefined into an empty object, so without a vehicle the defaults make all
    // four fields null.
    const { brand = null, model = null, year = null, plate_display: plate = null } = Object(vehicle);
    // The order of the spreads matters: what was sent fills in the blank lead, and the fields set
    // afterwards, such as poster_id and status, can't be overridden by the request.
    const lead = {
      ...blankLead,
      ...sent,
      id: nextId(),
      poster_id: me(c),
      status: 'draft',
      brand,
      model,
      year,
      plate,
      city: member.business.city,
      district: member.business.district,
      ends_at: inDays(7),
    } as LeadRow;
    world.poolLeads.push(lead);
    return showLead(c, lead);
  })
  .get('/job-pool/leads/:id', member(), (c) => showLead(c, leadOf(c)))
  .post('/job-pool/leads/:id/photos', member(), once, async (c) => {
    const lead = ownLead(c);
    const { file, crop_done, blur_done } = await body(c, { file: picture, crop_done: flag, blur_done: flag });
    if (!crop_done || !blur_done) refuse(422, 'Fotoğraf gizlilik editöründen geçmeden yüklenemez.');
    // Photos can be added only to a draft, so the set that the poster confirms on publishing
    // doesn't grow afterwards.
    if (lead.status !== 'draft') refuse(422, 'Yayınlanmış ilana fotoğraf eklenemez.');
    if (photosOn(c, lead).length >= MOST_PHOTOS) refuse(422, `Bir ilana en fazla ${MOST_PHOTOS} fotoğraf eklenebilir.`);
    const photo = { id: nextId(), lead_id: lead.id, file };
    c.var.world.poolPhotos.push(photo);
    return data(c, showPhoto(c)(photo), 201);
  })
  .get('/job-pool/photos/:id/picture', member(), (c) => {
    const { poolPhotos, poolLeads } = c.var.world;
    const photo = poolPhotos.find(({ id }) => String(id) === c.req.param('id')) ?? refuse(404, 'Fotoğraf bulunamadı.');
    // An uploaded photo is sent back as it is; one without a file is drawn from its motif.
    if (photo.file) return new Response(photo.file);
    // Derives a steady figure from the vehicle's year, so the same photo gets the same mileage
    // each time: 2015 gives 92015.
    const mileage = 90_000 + Number(find(poolLeads, photo.lead_id)?.year);
    const drawing = drawPicture(photo.motif ?? '', { plate: '', color: 'Gri', mileage });
    return image(drawing);
  })
  .post('/job-pool/leads/:id/publish', member(), once, async (c) => {
    const lead = ownLead(c);
    const { content_confirmed, photos_confirmed, circle_first } = await body(c, {
      content_confirmed: flag,
      photos_confirmed: optional(flag),
      circle_first: optional(flag),
    });
    // The photos need their own confirmation only if there are any.
    const isChecked = content_confirmed && (photos_confirmed || photosOn(c, lead).length === 0);
    if (!isChecked) refuse(422, 'Yayınlamadan önce içeriği ve fotoğrafları kontrol ettiğinizi onaylayın.');
    const hours = c.var.world.poolCircle.first_window_hours;
    // A window of 6 hours becomes a quarter of a day. While it lasts, showLead reports
    // circle_exclusive as true for the open lead.
    const circle_until = circle_first ? inDays(hours * HOUR) : null;
    // move is evaluated before anything is assigned, so a lead that isn't a draft keeps its old
    // times. The seven days start afresh here, however long the draft lay.
    Object.assign(move(lead, ['draft'], 'open'), { ends_at: inDays(7), circle_until });
    return showLead(c, lead);
  })
  .post('/job-pool/leads/:id/extend', member(), (c) => {
    // From open to open changes nothing and serves as the check: a lead that has just expired gets
    // 409 and can't be revived this way.
    const lead = move(ownLead(c), ['open'], 'open');
    lead.ends_at = inDays(7);
    return showLead(c, lead);
  })
  .post('/job-pool/leads/:id/cancel', member(), async (c) => {
    const lead = ownLead(c);
    const { cancel_reason } = await body(c, { cancel_reason: oneOf(CANCEL_REASONS) });
    move(lead, ['draft', 'open', 'reserved'], 'cancelled').cancel_reason = cancel_reason;
    // Closes the live offers too, so no bidder is left with one that seems to be waiting; those
    // already settled keep their status.
    for (const offer of offersOn(c, lead).filter(isActive)) offer.status = 'expired';
    return showLead(c, lead);
  })

  .post('/job-pool/leads/:id/offers', member(), once, async (c) => {
    const lead = othersLead(c);
    const offer = await sentOffer(c);
    if (lead.status !== 'open') refuse(422, 'Bu ilan artık teklif almıyor.');
    // Any earlier offer counts, whatever its status, so a workshop has one per lead and changes it
    // through the PUT route.
    if (myOffer(c, lead)) refuse(409, 'Bu ilana zaten teklif verdiniz; teklifinizi revize edebilirsiniz.');
    const row = {
      ...offer,
      id: nextId(),
      lead_id: lead.id,
      offered_by: me(c),
      status: 'submitted',
      submitted_at: now(),
    };
    c.var.world.poolOffers.push(row);
    return data(c, showOffer(c)(row), 201);
  })
  .put('/job-pool/leads/:id/offer', member(), async (c) => {
    const lead = othersLead(c);
    const offer = myOffer(c, lead);
    if (lead.status !== 'open' || !offer || !isActive(offer)) refuse(422, 'Teklifiniz artık değiştirilemez.');
    const { id, lead_id, offered_by } = offer;
    // Built from the new input and the old identity alone, so a price_min left from a former range
    // offer doesn't linger when the type becomes fixed. The fields after the spread win over
    // anything in the input.
    const revised = { ...(await sentOffer(c)), id, lead_id, offered_by, status: 'revised', submitted_at: now() };
    c.var.world.poolOffers = c.var.world.poolOffers.map((row) => (row === offer ? revised : row));
    return data(c, showOffer(c)(revised));
  })
  .post('/job-pool/leads/:id/select-offer', member(), async (c) => {
    const lead = ownLead(c);
    const { offer_id } = await body(c, { offer_id: id });
    // The offer must belong to this very lead and still be live, so an id from another lead is
    // refused.
    const isWaiting = offersOn(c, lead).some((offer) => offer.id === offer_id && isActive(offer));
    if (!isWaiting) refuse(422, 'Bu teklif artık geçerli değil.');
    // Choosing a different offer gets its own message. Choosing the same one again passes this
    // line but is then refused by move, since the lead is no longer open.
    if (lead.status === 'reserved' && lead.selected_offer_id !== offer_id) refuse(409, 'Başka bir teklif seçilmiş.');
    // The chosen workshop has one day to confirm; after that, current opens the lead again.
    Object.assign(move(lead, ['open'], 'reserved'), { selected_offer_id: offer_id, ends_at: inDays(1) });
    return showLead(c, lead);
  })
  .post('/job-pool/leads/:id/confirm-offer', member(), once, async (c) => {
    const lead = othersLead(c);
    const { offer_id } = await body(c, { offer_id: id });
    // Asks for two things: the poster selected this offer, and it is the caller's own. If the day
    // has passed, othersLead has already cleared selected_offer_id, so a late confirmation fails
    // here.
    const isChosen = lead.selected_offer_id === offer_id && myOffer(c, lead)?.id === offer_id;
    if (!isChosen) refuse(422, 'Bu ilanda seçilen teklif sizinki değil.');
    move(lead, ['reserved'], 'accepted');
    // Settles all offers in one go, so exactly the confirmed one is accepted and acceptedOffer can
    // find it from now on.
    for (const offer of offersOn(c, lead)) {
      if (offer.id === offer_id) offer.status = 'accepted';
      else if (isActive(offer)) offer.status = 'rejected';
    }
    return showLead(c, lead);
  })
  .post('/job-pool/leads/:id/start', member(), (c) => {
    const lead = sharedLead(c);
    if (lead.poster_id === me(c)) refuse(403, 'İşe, teklifi kabul edilen işletme başlar.');
    return showLead(c, move(lead, ['accepted'], 'in_progress'));
  })
  .post('/job-pool/leads/:id/request-completion', member(), once, (c) => {
    const lead = move(sharedLead(c), ['in_progress'], 'completion_requested');
    // Remembers which side asked, because confirm-completion demands the other one.
    lead.completion_asked_by ??= me(c);
    return showLead(c, lead);
  })
  .post('/job-pool/leads/:id/confirm-completion', member(), once, (c) => {
    const lead = sharedLead(c);
    if (lead.completion_asked_by === me(c)) refuse(422, 'Tamamlamayı karşı taraf onaylar.');
    // Comes before the count below, so a repeated confirmation stops at move and isn't counted
    // twice.
    move(lead, ['completion_requested'], 'completed');
    const offer = acceptedOffer(c, lead);
    // Picks the side opposite to the caller, whose row then counts one more finished job; the
    // first one is what makes a workshop eligible for the circle.
    const partner = partnerOf(c, lead.poster_id === me(c) ? offer?.offered_by : lead.poster_id);
    Object.assign(partner, { completed_together: partner.completed_together + 1, last_worked_at: now() });
    return showLead(c, lead);
  })

  .post('/job-pool/leads/:id/report', member(), async (c) => {
    const { id: lead_id } = othersLead(c);
    const report = await body(c, { reason: oneOf(REPORT_REASONS), note: optional(text) });
    const { poolReports } = c.var.world;
    if (poolReports.some((row) => row.lead_id === lead_id)) refuse(409, 'Bu ilanı zaten şikayet ettiniz.');
    poolReports.push({ ...report, id: nextId(), lead_id });
    return data(c, {}, 201);
  })
  .post('/job-pool/leads/:id/questions', member(), async (c) => {
    const lead = othersLead(c);
    const { question_text } = await body(c, { question_text: textUpTo(300) });
    if (lead.status !== 'open') refuse(422, 'Bu ilana artık soru sorulamaz.');
    const question = { id: nextId(), lead_id: lead.id, asked_by: me(c), question_text };
    // Starts out visible to the asker and the poster only; the answer may widen that to all.
    c.var.world.poolQuestions.push({ ...question, answer_text: null, visibility: 'asker' });
    return data(c, question, 201);
  })
  .post('/job-pool/questions/:id/answer', member(), async (c) => {
    const { poolQuestions, poolLeads } = c.var.world;
    const question = poolQuestions.find(({ id }) => String(id) === c.req.param('id'));
    // A question that doesn't exist and one on another workshop's lead end in the same 404.
    const isMine = poolLeads.some(({ id, poster_id }) => id === question?.lead_id && poster_id === me(c));
    if (!question || !isMine) refuse(404, 'Soru bulunamadı.');
    const answer = await body(c, { answer_text: textUpTo(500), visibility: oneOf(['asker', 'all']) });
    // An answer is given once; later ones are refused, along with any change of visibility.
    if (question.answer_text) refuse(409, 'Bu soru cevaplanmış.');
    return data(c, Object.assign(question, answer));
  })

  .get('/job-pool/districts', member(), (c) => data(c, c.var.world.poolDistricts))
  .put('/job-pool/service-districts', member(), async (c) => {
    const { poolDistricts } = c.var.world;
    poolDistricts.service_districts = (await body(c, { districts: texts })).districts;
    return data(c, poolDistricts);
  })
  .get('/job-pool/circle', member(), showCircle)
  .put('/job-pool/circle/:id', member(), async (c) => {
    const partner = partnerOf(c, c.req.param('id'));
    const { type } = await body(c, { type: oneOf(LINKS) });
    // The switch stops new entries only; the delete route doesn't look at it, so links can be
    // removed while the circle is off. Blocking passes through here as well and needs a completed
    // job just the same.
    if (!c.var.world.poolCircle.enabled) refuse(422, 'Usta Çevrem şu anda kapalı; yeni ekleme yapılamaz.');
    if (partner.completed_together < 1) refuse(422, 'Yalnız birlikte iş tamamladığınız işletmeler eklenebilir.');
    partner.link = type;
    return showCircle(c);
  })
  .delete('/job-pool/circle/:id', member(), (c) => {
    const partner = partnerOf(c, c.req.param('id'));
    if (!partner.link) refuse(404, 'Bu işletme listenizde değil.');
    // With the link gone the workshop turns up among the candidates again, as long as a job was
    // completed together.
    partner.link = null;
    return showCircle(c);
  })
  .get('/job-pool/partners/:id', member(), (c) => data(c, profile(partnerOf(c, c.req.param('id')))));
