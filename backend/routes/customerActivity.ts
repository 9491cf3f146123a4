/*
 * Lets customers see free slots, book, cancel and move appointments, keep favourites, edit their
 * reviews and store papers, all against the shared world in c.var.world. The slots route is
 * public; the customer-account routes go through settledCustomer. Small helpers first narrow a
 * collection to the rows of that account, then pick one by the id in the path or refuse with 404.
 * The rows they return are the stored objects themselves, so a route changes the world by
 * assigning to them. Bookings and moves pass checkSlot before anything is written, and the
 * workshop is told afterwards.
 */
import { api, body, type Call, data, query, refuse } from '../api.ts';
import { callOff, isOpen, stateLabelOf } from '../appointments.ts';
import { calendar, isClosed, isTooLate, OWN_SLUG, settingsOf, slotsOf } from '../bookingCalendar.ts';
import { anything, day, flag, id, optional, phone, text, textUpTo, time, upload, wholeBetween } from '../fields.ts';
import { dayOf, now, sum, today } from '../figures.ts';
import { tellWorkshop } from '../inboxes.ts';
import type { AppointmentRow } from '../seeds/bookings.ts';
import type { ListedWorkshop } from '../seeds/directory.ts';
import type { ReviewRow } from '../seeds/reviews.ts';
import type { PaperRow } from '../seeds/vault.ts';
import { find, nextId, remove } from '../world.ts';
import { settledCustomer } from './customerAccount.ts';
import { show as showWorkshop } from './directory.ts';

/**
 * Comes to 52,428,800 bytes, which the vault list reports as quota_bytes beside the bytes in use.
 */
const QUOTA = 50 * 2 ** 20;

const KINDS = [
  { key: 'invoice', label: 'Fatura' },
  { key: 'insurance', label: 'Sigorta' },
  { key: 'registration', label: 'Ruhsat' },
  { key: 'other', label: 'Diğer' },
];

/**
 * The lookup that turns a slug into a workshop for every route here that takes one. A slug without
 * a listing ends the call with 404, so callers can destructure the result unchecked.
 */
const listed = (c: Call, slug: unknown): ListedWorkshop =>
  c.var.world.listedWorkshops.find((workshop) => workshop.slug === slug) ?? refuse(404, 'Bu işletme rehberde yok.');

function statusLabelOf({ status, cancelled_at }: AppointmentRow): string {
  // Has to come first: a called-off row may still carry the status 'new' and would otherwise read
  // as waiting for the workshop.
  if (cancelled_at) return 'Geri çekildi';
  return status === 'new' ? 'İşletme görüşecek' : 'Yanıtlandı';
}

function show(c: Call, row: AppointmentRow) {
  const { name, slug } = listed(c, row.slug);
  // An open row with a slot_state can be cancelled or moved, while an open row whose slot_state is
  // null can only be withdrawn. The two cases exclude each other, and a row that is no longer open
  // allows neither.
  const holds = isOpen(row) && row.slot_state !== null;
  return {
    id: row.id,
    reference: `R-${row.id}`,
    status_label: statusLabelOf(row),
    preferred_date: null,
    plate_display: row.plate_display,
    slot_at: row.slot_at,
    note: row.note,
    business_note: row.business_note ?? null,
    quoted_amount: row.quoted_amount ?? null,
    quoted_amount_max: row.quoted_amount_max ?? null,
    business: { name, slug },
    can_withdraw: isOpen(row) && row.slot_state === null,
    slot_state_label: stateLabelOf(c.var.world, row),
    can_cancel: holds,
    can_reschedule: holds,
    cancelled_at: row.cancelled_at ?? null,
  };
}

const mine = (c: Call) => {
  const account = settledCustomer(c);
  return c.var.world.appointmentRequests.filter(({ account_id }) => account_id === account.id);
};

/**
 * Ids are compared as text, so '7' finds row 7 but '07' does not. A row of another account gets
 * the same 404 as one that does not exist.
 */
const appointmentOf = (c: Call) =>
  mine(c).find((row) => String(row.id) === c.req.param('id')) ?? refuse(404, 'Randevu bulunamadı.');

/**
 * Refuses unless the time can be booked right now. The checks go from the calendar as a whole to
 * the day and then to the single slot, so the customer gets the broadest reason first. Both
 * booking and moving must call it before they write.
 */
function checkSlot(c: Call, slug: string, slotAt: string) {
  const date = dayOf(slotAt);
  if (!settingsOf(c).enabled) refuse(409, 'Bu dükkânın takvimi şu an kapalı.', { code: 'booking_unavailable' });
  if (isTooLate(c, date)) refuse(422, 'Bu gün için henüz randevu alınmıyor.', { code: 'slot_out_of_range' });
  // Compares instants and not text, because one moment can be written in several ways: 09:00+03:00
  // and 06:00Z are the same slot. A time that is no slot start finds nothing and is refused below
  // like a full one.
  const slot = slotsOf(c, slug, date).find(({ start }) => Date.parse(start) === Date.parse(slotAt));
  if (!slot?.available || isClosed(c, slug, date.toString())) {
    refuse(409, 'Bu saat az önce doldu. Başka bir saat seç.', { code: 'slot_unavailable' });
  }
}

/**
 * Also used when a booking is moved, so under 'manual' a confirmed booking that changes its time
 * goes back to 'requested'.
 */
const stateOfNew = (c: Call) => (settingsOf(c).confirm_mode === 'manual' ? 'requested' : 'confirmed');

/**
 * Serves both the withdraw and the cancel route, which differ only in the message. The row is
 * shown after callOff, so the answer carries the state that the customer is left with.
 */
function cancel(c: Call, row: AppointmentRow, message: string) {
  if (!isOpen(row)) refuse(409, 'Bu randevu artık iptal edilemez.');
  callOff(c.var.world, row);
  return c.json({ data: show(c, row), message });
}

const favoritesOf = (c: Call) => c.var.world.favorites.get(settledCustomer(c).id) ?? [];

function setFavorite(c: Call, isWanted: boolean) {
  const { slug } = listed(c, c.req.param('slug'));
  // Taking the slug out before putting it in front keeps the list free of duplicates and makes
  // repeated calls harmless. With ['a', 'b'], adding 'b' gives ['b', 'a'], and removing 'b' gives
  // ['a'].
  const others = favoritesOf(c).filter((known) => known !== slug);
  c.var.world.favorites.set(settledCustomer(c).id, isWanted ? [slug, ...others] : others);
  return data(c, { favorite: isWanted });
}

const reviewsOf = (c: Call): ReviewRow[] => {
  const account = settledCustomer(c);
  return c.var.world.reviews.filter(({ account_id }) => account_id === account.id);
};

const reviewOf = (c: Call): ReviewRow =>
  reviewsOf(c).find((row) => String(row.id) === c.req.param('id')) ?? refuse(404, 'Yorum bulunamadı.');

/**
 * Leaves out account_id and sends status under the name state. Only a published review is marked
 * editable, which matches the check in the PUT route.
 */
const showReview = ({ account_id, status, ...row }: ReviewRow) => ({
  ...row,
  state: status,
  editable: status === 'published',
  withdrawable: status === 'published',
});

const papersOf = (c: Call) => {
  const account = settledCustomer(c);
  return c.var.world.papers.filter(({ account_id }) => account_id === account.id);
};

const paperOf = (c: Call): PaperRow =>
  papersOf(c).find((row) => String(row.id) === c.req.param('id')) ??
  refuse(404, 'Belge bulunamadı.', { code: 'not_found' });

/** What a vehicle owner has to do with workshops, and the papers that are kept for him. */
export const customerActivity = api()
  .get('/public/businesses/:slug/slots', (c) => {
    // A calendar spans 1 to 31 days and starts today unless the caller names a day.
    const { days, from } = query(c, { days: wholeBetween(1, 31), from: optional(day) });
    return data(c, calendar(c, listed(c, c.req.param('slug')), from ? Temporal.PlainDate.from(from) : today(), days));
  })
  .get('/customer-account/appointments', (c) =>
    data(
      c,
      mine(c).map((row) => show(c, row)),
    ),
  )
  .post('/customer-account/appointments/:id/withdraw', (c) => cancel(c, appointmentOf(c), 'Talep geri çekildi.'))
  .post('/customer-account/bookings/:id/cancel', (c) => cancel(c, appointmentOf(c), 'Randevun iptal edildi.'))
  .post('/customer-account/bookings/:id/reschedule', async (c) => {
    const row = appointmentOf(c);
    const { slot_at } = await body(c, { slot_at: time });
    // Tested after the body has been read, with no await between here and the write, so the row
    // cannot change in the meantime. It reuses the flag the customer was shown, so page and route
    // agree on what may be moved.
    if (!show(c, row).can_reschedule) refuse(409, 'Bu randevunun saati artık değiştirilemez.');
    checkSlot(c, row.slug ?? OWN_SLUG, slot_at);
    Object.assign(row, { slot_at, slot_state: stateOfNew(c) });
    tellWorkshop(c.var.world, row.business_id, 'booking_changed', '/appointment-requests');
    return c.json({ data: show(c, row), message: 'Randevu saatin değişti.' });
  })
  .post('/customer-account/bookings', async (c) => {
    const account = settledCustomer(c);
    const sent = await body(c, {
      business_slug: text,
      slot_at: time,
      client_token: text,
      customer_account_vehicle_id: optional(id),
      plate: optional(textUpTo(20)),
      note: optional(textUpTo(500)),
      phone,
      save_phone_to_account: optional(flag),
      'photos[]': optional(anything),
    });
    const { slug } = listed(c, sent.business_slug);
    // A repeated client_token returns the booking made the first time. This must precede
    // checkSlot, since by then that first booking may itself have taken the slot. The search
    // covers only the customer's own rows.
    const earlier = find(mine(c), c.var.world.bookingTokens.get(sent.client_token));
    if (earlier) return data(c, show(c, earlier as AppointmentRow));
    checkSlot(c, slug, sent.slot_at);
    const vehicle = find(c.var.world.garage, sent.customer_account_vehicle_id);
    if (vehicle && vehicle.account_id !== account.id) refuse(422, 'Bu araç garajında yok.');
    // The plate from the garage wins over a typed one. Typed plates are raised by Turkish rules,
    // where 'i' becomes 'İ'. A workshop other than OWN_SLUG gets business_id 0.
    const row: AppointmentRow = {
      id: nextId(),
      business_id: slug === OWN_SLUG ? 1 : 0,
      account_id: account.id,
      slug,
      customer_name: account.name,
      customer_phone: sent.phone,
      plate_display: vehicle?.plate_display ?? sent.plate?.toLocaleUpperCase('tr') ?? null,
      note: sent.note ?? null,
      request_type: 'appointment',
      status: 'new',
      slot_at: sent.slot_at,
      slot_state: stateOfNew(c),
      confirm_deadline_at: null,
      customer_notify_channel: 'email',
      created_at: now(),
    };
    c.var.world.appointmentRequests.push(row);
    c.var.world.bookingTokens.set(sent.client_token, row.id);
    tellWorkshop(c.var.world, row.business_id, 'appointment_request_received', '/appointment-requests');
    // Comes after the booking is stored, so a refused booking leaves the account's phone as it
    // was.
    if (sent.save_phone_to_account) account.phone = sent.phone;
    return c.json({ data: show(c, row), message: 'Randevu talebin iletildi.' }, 201);
  })
  .get('/customer-account/businesses/:slug/contact', (c) => {
    settledCustomer(c);
    const { number } = listed(c, c.req.param('slug'));
    // The WhatsApp number depends on the listing's number: 6 divides by three and gets one, 7 gets
    // null.
    return data(c, { phone: '0212 555 01 01', whatsapp_phone: Number(number) % 3 === 0 ? '0532 555 01 01' : null });
  })

  .get('/customer-account/favorites', (c) =>
    data(
      c,
      favoritesOf(c).map((slug) => showWorkshop(c)(listed(c, slug))),
    ),
  )
  .get('/customer-account/favorites/:slug', (c) => data(c, { favorite: favoritesOf(c).includes(c.req.param('slug')) }))
  .put('/customer-account/favorites/:slug', (c) => setFavorite(c, true))
  .delete('/customer-account/favorites/:slug', (c) => setFavorite(c, false))

  .get('/customer-account/reviews', (c) => data(c, reviewsOf(c).map(showReview)))
  .put('/customer-account/reviews/:id', async (c) => {
    const row = reviewOf(c);
    if (row.status !== 'published') refuse(422, 'Bu yorum artık değiştirilemez.');
    const { rating, comment } = await body(c, { rating: wholeBetween(1, 5), comment: optional(textUpTo(1_000)) });
    // The new rating and comment replace the old ones together, so leaving the comment out clears
    // it.
    Object.assign(row, { rating, comment: comment ?? null });
    return c.json({ message: 'Yorumun güncellendi.' });
  })
  .delete('/customer-account/reviews/:id', (c) => {
    const row = reviewOf(c);
    // Removal goes by id alone, so reviewOf must run first: it is what limits this to the
    // customer's own reviews.
    remove(c.var.world, 'reviews', row.id);
    return c.json({ message: 'Yorumun kaldırıldı.' });
  })

  .get('/customer-account/vault', (c) => {
    const own = papersOf(c);
    // The file itself stays out of the list, which gives only its type and size; the content comes
    // from the route for a single paper. used_bytes adds up the customer's own files.
    return c.json({
      data: own.map(({ file, account_id, vehicle_id, ...paper }) => ({
        ...paper,
        kind_label: KINDS.find(({ key }) => key === paper.kind)?.label,
        mime: file.type,
        extension: file.type === 'application/pdf' ? 'pdf' : 'jpg',
        size_bytes: file.size,
        vehicle: vehicle_id === null ? null : { label: find(c.var.world.garage, vehicle_id)?.plate_display },
      })),
      meta: { can_upload: true, quota_bytes: QUOTA, used_bytes: sum(own.map(({ file }) => file.size)), kinds: KINDS },
    });
  })
  .post('/customer-account/vault', async (c) => {
    const account = settledCustomer(c);
    const sent = await body(c, {
      file: upload,
      kind: text,
      title: optional(textUpTo(120)),
      vehicle_id: optional(id),
    });
    // Lets image/png and application/pdf through, while the lookahead stops image/svg+xml.
    if (!/^(image\/(?!svg)|application\/pdf)/.test(sent.file.type)) refuse(422, 'Yalnız fotoğraf ya da PDF eklenir.');
    const { file, kind, title = null, vehicle_id = null } = sent;
    const vehicle = find(c.var.world.garage, vehicle_id);
    // A vehicle_id that finds no vehicle is refused too, since undefined differs from the
    // account's id. Without a vehicle_id the paper belongs to no vehicle.
    if (vehicle_id !== null && vehicle?.account_id !== account.id) refuse(422, 'Bu araç garajında yok.');
    c.var.world.papers.unshift({
      id: nextId(),
      account_id: account.id,
      file,
      kind,
      title,
      vehicle_id,
      uploaded_at: now(),
    });
    return c.json({ message: 'Belge kasana eklendi.' }, 201);
  })
  .get('/customer-account/vault/:id', (c) => {
    const { file } = paperOf(c);
    // The Response takes its Content-Type from the file's own type.
    return new Response(file);
  })
  .delete('/customer-account/vault/:id', (c) => {
    const paper = paperOf(c);
    remove(c.var.world, 'papers', paper.id);
    return c.json({ message: 'Belge silindi.' });
  });
