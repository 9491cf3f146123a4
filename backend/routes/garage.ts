import { api, body, type Call, data, once, refuse } from '../api.ts';
import { day, flag, id, oneOf, optional, text, wholeBetween } from '../fields.ts';
import { inDays, now, sum, today } from '../figures.ts';
import type { GarageReminderRow, GarageRow, GarageShareRow, ServiceRecord } from '../seeds/garage.ts';
import { normalizedPlate } from '../seeds/vehicles.ts';
import { recordOf } from '../serviceRecord.ts';
import { nextId, type Row } from '../world.ts';
import { settledCustomer } from './customerAccount.ts';

const MOST_REMINDERS = 12;
const MOST_SHARES = 3;

const SUGGESTIONS = [
  { type: 'oil', label: 'Yağ ve filtre', interval_km: 10_000, interval_months: 12 },
  { type: 'tyre', label: 'Lastik değişimi', interval_months: 6 },
  { type: 'seasonal_check', label: 'Mevsim bakımı', fixed_dates: 'Her yıl 1 Mayıs ve 1 Kasım’da hatırlatırız.' },
  { type: 'custom', label: 'Kendin yaz' },
];

const mine = (c: Call): GarageRow[] => {
  const account = settledCustomer(c);
  return c.var.world.garage.filter(({ account_id }) => account_id === account.id);
};

const ofMine = <T extends Row & { garage_id: number | null }>(c: Call, rows: readonly T[], rowId: unknown): T => {
  const ids = new Set(mine(c).map((vehicle) => vehicle.id));
  return (
    rows.find((row) => String(row.id) === String(rowId) && ids.has(row.garage_id ?? 0)) ??
    refuse(404, 'Kayıt bulunamadı.')
  );
};

const vehicleOf = (c: Call): GarageRow =>
  mine(c).find(({ id }) => String(id) === c.req.param('id')) ?? refuse(404, 'Bu araç garajında yok.');

const DATES = ['inspection', 'traffic_insurance', 'casco', 'registration'];

const dateKind = (c: Call): string => {
  const kind = c.req.param('kind') ?? '';
  return DATES.includes(kind) ? kind : refuse(422, 'Böyle bir tarih türü yok.');
};

const daysTo = (date: string) => today().until(Temporal.PlainDate.from(date), { largestUnit: 'day' }).days;

function stateOf(days: number): string {
  if (days < 0) return 'past';
  if (days === 0) return 'today';
  return days <= 30 ? 'soon' : 'ok';
}

const show = ({ account_id, plate_normalized, dates, ...vehicle }: GarageRow) => ({
  ...vehicle,
  dates: Object.entries(dates).map(([kind, due_on]) => {
    const days_left = daysTo(due_on);
    const remind = kind !== 'registration';
    return { kind, due_on, days_left, state: remind ? stateOf(days_left) : 'ok', remind };
  }),
});

const VEHICLE = {
  plate: text,
  nickname: optional(text),
  brand: optional(text),
  model: optional(text),
  year: optional(wholeBetween(1950, 2100)),
  vehicle_kind: oneOf(['car', 'motorcycle']),
};

const plateTaken = (c: Call, plate: string, except?: GarageRow) =>
  mine(c).find((vehicle) => vehicle !== except && vehicle.plate_normalized === normalizedPlate(plate));

const withPlate = ({ plate, ...rest }: { plate: string }) => ({
  ...rest,
  plate_display: plate.trim().toLocaleUpperCase('tr'),
  plate_normalized: normalizedPlate(plate),
});

/** What the workshop that was there last advises. */
function rulesOf(c: Call, vehicle: GarageRow) {
  const [last] = jobsOf(c, vehicle);
  if (!last) return [];
  const type = 'brake_fluid';
  return [
    {
      link_id: last.id,
      type,
      label: 'Fren hidroliği değişimi',
      business: { name: last.business.name },
      due_date: Temporal.PlainDate.from(last.date).add({ years: 2 }).toString(),
      due_km: 110_000,
      already_added: c.var.world.garageReminders.some((row) => row.garage_id === vehicle.id && row.type === type),
      copyable: true,
    },
  ];
}

function reminders(c: Call, vehicle: GarageRow) {
  const own = c.var.world.garageReminders.filter(({ garage_id }) => garage_id === vehicle.id);
  const active = own.filter(({ status }) => status === 'active');
  return {
    reminders: own.map((reminder) => ({
      ...reminder,
      state: reminder.status === 'done' ? 'done' : stateOf(reminder.due_date ? daysTo(reminder.due_date) : 99),
    })),
    suggestions: SUGGESTIONS,
    service_rules: rulesOf(c, vehicle),
    notes: { intervals: 'Yapıldı dediğinde bir sonraki zaman buna göre hesaplanır.' },
    limits: { max_active: MOST_REMINDERS, active_count: active.length },
    email_enabled: !settledCustomer(c).mailsOff?.includes('reminders'),
  };
}

const told = (c: Call, vehicle: GarageRow, message: string) => c.json({ data: reminders(c, vehicle), message });

const ownerOf = (c: Call, { garage_id }: { garage_id: number }) => mine(c).find((vehicle) => vehicle.id === garage_id)!;

function addReminder(c: Call, vehicle: GarageRow, wish: Partial<GarageReminderRow> & { type: string }) {
  const active = c.var.world.garageReminders.filter((row) => row.garage_id === vehicle.id && row.status === 'active');
  if (active.length >= MOST_REMINDERS) refuse(422, `Bir araç için en çok ${MOST_REMINDERS} hatırlatma olabilir.`);
  const label = wish.label ?? SUGGESTIONS.find(({ type }) => type === wish.type)?.label ?? wish.type;
  const blank = { due_date: null, due_km: null, interval_months: null, interval_km: null, last_done_at: null };
  c.var.world.garageReminders.push({ ...blank, ...wish, label, status: 'active', id: nextId(), garage_id: vehicle.id });
}

const isOpen = ({ closed, expires_at }: GarageShareRow) => !closed && expires_at > now();

function shares(c: Call, vehicle: GarageRow) {
  const own = c.var.world.garageShares.filter(({ garage_id }) => garage_id === vehicle.id);
  return {
    data: own.map((share) => showShare(c, share)),
    meta: { max_open: MOST_SHARES, open_count: own.filter(isOpen).length },
  };
}

const showShare = (c: Call, { key, garage_id, closed, ...share }: GarageShareRow) => ({
  ...share,
  state: isOpen({ key, garage_id, closed, ...share }) ? 'active' : 'expired',
  url: new URL(`/api/public/service-history/${key}`, c.req.url).href,
});

const linksOf = (c: Call, vehicle: GarageRow) =>
  c.var.world.bookJobs.filter(({ garage_id }) => garage_id === vehicle.id);

/** What a vehicle's book holds, newest first, as the workshops have it now. */
const jobsOf = (c: Call, vehicle: GarageRow) =>
  linksOf(c, vehicle)
    .flatMap((link) => {
      const record = recordOf(c.var.world, link);
      return record ? [{ ...record, id: link.id }] : [];
    })
    .toSorted((a, b) => b.date.localeCompare(a.date));

/** Whose links don't lead anywhere any more. */
const staleOf = (c: Call, vehicle: GarageRow) =>
  linksOf(c, vehicle)
    .filter((link) => !recordOf(c.var.world, link))
    .map(() => ({ business: { name: 'Aydın Oto Servis' } }));

/** As the real server writes money here. */
const lira = (amount: number) => amount.toFixed(2);

function sums(jobs: readonly ServiceRecord[]) {
  const priced = jobs.filter(({ amount }) => amount !== null);
  const amount = sum(priced.map((job) => job.amount ?? 0));
  const paid = sum(priced.map((job) => job.paid));
  return {
    count: jobs.length,
    without_amount: jobs.length - priced.length,
    amount: priced.length > 0 ? lira(amount) : null,
    paid: lira(paid),
    remaining: lira(amount - paid),
  };
}

const groups = <K>(jobs: readonly ServiceRecord[], keyOf: (job: ServiceRecord) => K) =>
  [...new Set(jobs.map(keyOf))].map((key) => ({ key, jobs: jobs.filter((job) => keyOf(job) === key) }));

function nextBooking(c: Call, vehicle: GarageRow) {
  const [next] = c.var.world.appointmentRequests
    .filter(
      ({ account_id, plate_display, slot_at, slot_state, service_order_id }) =>
        account_id === vehicle.account_id &&
        !service_order_id &&
        normalizedPlate(plate_display ?? '') === vehicle.plate_normalized &&
        ['requested', 'confirmed'].includes(slot_state ?? '') &&
        (slot_at ?? '') > now(),
    )
    .toSorted((a, b) => (a.slot_at ?? '').localeCompare(b.slot_at ?? ''));
  const workshop = c.var.world.listedWorkshops.find(({ slug }) => slug === (next?.slug ?? 'aydin-oto-servis'));
  return next ? { slot_at: next.slot_at, business_name: workshop?.name ?? null } : null;
}

/** Jobs of the owner that belong to no vehicle yet. */
const unassigned = (c: Call, { account_id }: GarageRow) =>
  c.var.world.bookJobs.filter((job) => job.garage_id === null && job.account_id === account_id).length;

const paymentOf = (amount: number, paid: number) => ({
  total_amount: lira(amount),
  paid_amount: lira(paid),
  remaining_amount: lira(Math.max(0, amount - paid)),
  settled: paid >= amount,
});

function book(c: Call, vehicle: GarageRow) {
  const jobs = jobsOf(c, vehicle);
  return {
    entries: jobs.map(({ id, amount, paid, photos, ...job }) => ({
      ...job,
      link_id: id,
      payment: amount === null ? null : paymentOf(amount, paid),
      photos: photos.map((path) => ({ url: new URL(path, c.req.url).href })),
    })),
    stale: staleOf(c, vehicle),
    unassigned_count: unassigned(c, vehicle),
    upcoming_booking: nextBooking(c, vehicle),
    // One reading alone says nothing of a day.
    vehicle: { odometer: vehicle.odometer && { ...vehicle.odometer, daily_average_km: jobs.length > 0 ? 38 : null } },
    totals: groups(jobs, ({ date }) => date.slice(0, 4)).map(({ key, jobs: ofYear }) => ({
      year: Number(key),
      count: ofYear.length,
      amount: lira(sum(ofYear.map(({ amount }) => amount ?? 0))),
    })),
  };
}

function costs(c: Call, vehicle: GarageRow) {
  const jobs = jobsOf(c, vehicle);
  return {
    totals: sums(jobs),
    years: groups(jobs, ({ date }) => date.slice(0, 4)).map(({ key, jobs: ofYear }) => ({
      year: Number(key),
      ...sums(ofYear),
      months: groups(ofYear, ({ date }) => date.slice(5, 7)).map((month) => ({
        month: Number(month.key),
        ...sums(month.jobs),
      })),
    })),
    businesses: groups(jobs, ({ business }) => business.name).map((row) => ({ name: row.key, ...sums(row.jobs) })),
    entries: jobs.map((job) => ({
      date: job.date,
      business_name: job.business.name,
      status_label: job.status_label,
      amount: job.amount === null ? null : lira(job.amount),
      remaining: job.amount === null ? null : lira(job.amount - job.paid),
      items: job.items,
    })),
    stale_count: staleOf(c, vehicle).length,
    unassigned_count: unassigned(c, vehicle),
    note: 'Tutarlar işletmelerin kayıtlarından gelir.',
  };
}

/** For whoever has the address: the jobs, and neither names nor amounts. */
function historyPage(c: Call, vehicle: GarageRow | undefined) {
  if (!vehicle) refuse(404, 'Bu sayfanın süresi doldu.');
  const rows = jobsOf(c, vehicle).map(
    ({ date, items }) => `<tr><td>${date}</td><td>${items.join(', ').replace(/[<&]/g, '')}</td></tr>`,
  );
  return c.html(`<!doctype html><meta charset="utf-8"><h1>Servis geçmişi</h1><table>${rows.join('')}</table>`);
}

/** A vehicle owner's vehicles and all that hangs on them. */
export const garage = api()
  .get('/customer-account/garage', (c) => data(c, mine(c).map(show)))
  .post('/customer-account/garage', once, async (c) => {
    const sent = await body(c, VEHICLE);
    const known = plateTaken(c, sent.plate);
    if (known) return c.json({ data: show(known), already: true, message: 'Bu plaka zaten araçlarında var.' });
    const vehicle = {
      ...withPlate(sent),
      id: nextId(),
      account_id: settledCustomer(c).id,
      dates: {},
      odometer: null,
    } as GarageRow;
    c.var.world.garage.push(vehicle);
    return c.json({ data: show(vehicle), message: 'Araç eklendi.' }, 201);
  })
  .patch('/customer-account/garage/:id', async (c) => {
    const vehicle = vehicleOf(c);
    const sent = await body(c, VEHICLE);
    if (plateTaken(c, sent.plate, vehicle)) {
      refuse(422, 'x', { errors: { plate: ['Bu plaka zaten araçlarında var.'] } });
    }
    Object.assign(vehicle, withPlate(sent));
    return data(c, show(vehicle));
  })
  .delete('/customer-account/garage/:id', (c) => {
    const vehicle = vehicleOf(c);
    c.var.world.garage = c.var.world.garage.filter((row) => row !== vehicle);
    for (const link of linksOf(c, vehicle)) link.garage_id = null;
    return c.json({ message: 'Araç silindi.' });
  })
  .put('/customer-account/garage/:id/dates/:kind', async (c) => {
    const vehicle = vehicleOf(c);
    vehicle.dates = { ...vehicle.dates, [dateKind(c)]: (await body(c, { due_on: day })).due_on };
    return data(c, show(vehicle));
  })
  .delete('/customer-account/garage/:id/dates/:kind', (c) => {
    const vehicle = vehicleOf(c);
    const { [dateKind(c)]: _, ...dates } = vehicle.dates;
    vehicle.dates = dates;
    return data(c, show(vehicle));
  })

  .get('/customer-account/garage/:id/reminders', (c) => data(c, reminders(c, vehicleOf(c))))
  .post('/customer-account/garage/:id/reminders', once, async (c) => {
    const vehicle = vehicleOf(c);
    const { label, due_date, ...wish } = await body(c, {
      type: text,
      label: optional(text),
      due_date: optional(day),
      due_km: optional(wholeBetween(1, 2_000_000)),
      interval_months: optional(wholeBetween(1, 60)),
      interval_km: optional(wholeBetween(500, 100_000)),
    });
    addReminder(c, vehicle, {
      ...(wish as Partial<GarageReminderRow> & { type: string }),
      ...(label && { label }),
      due_date: due_date ?? null,
    });
    return told(c, vehicle, 'Hatırlatma kaydedildi.');
  })
  .post('/customer-account/garage/:id/reminders/from-rule', async (c) => {
    const vehicle = vehicleOf(c);
    const { link_id, rule_type } = await body(c, { link_id: id, rule_type: text });
    const rule = rulesOf(c, vehicle).find((known) => known.link_id === link_id && known.type === rule_type);
    if (!rule) refuse(404, 'Bu öneri artık yok.');
    if (rule.already_added) refuse(409, 'Bu öneri zaten hatırlatmalarında.');
    const { type, label, due_date, due_km } = rule;
    addReminder(c, vehicle, { type, label, due_date, due_km });
    return told(c, vehicle, 'Hatırlatmalarına eklendi.');
  })
  .post('/customer-account/reminders/:id/done', async (c) => {
    const reminder = ofMine(c, c.var.world.garageReminders, c.req.param('id'));
    const { km } = await body(c, { km: optional(wholeBetween(0, 2_000_000)) });
    const { interval_months, interval_km } = reminder;
    const doneAt = km ?? ownerOf(c, reminder).odometer?.km;
    const repeats = interval_months !== null || interval_km !== null;
    Object.assign(reminder, {
      last_done_at: today().toString(),
      status: repeats ? 'active' : 'done',
      due_date: interval_months === null ? null : today().add({ months: interval_months }).toString(),
      due_km: doneAt && interval_km ? doneAt + interval_km : null,
    });
    return told(c, ownerOf(c, reminder), 'Yapıldı olarak işaretlendi.');
  })
  .delete('/customer-account/reminders/:id', (c) => {
    const reminder = ofMine(c, c.var.world.garageReminders, c.req.param('id'));
    c.var.world.garageReminders = c.var.world.garageReminders.filter((row) => row !== reminder);
    return told(c, ownerOf(c, reminder), 'Hatırlatma silindi.');
  })

  .get('/customer-account/garage/:id/shares', (c) => c.json(shares(c, vehicleOf(c))))
  .post('/customer-account/garage/:id/shares', once, async (c) => {
    const vehicle = vehicleOf(c);
    const { days, include_photos } = await body(c, { days: oneOf([7, 30, 90]), include_photos: flag });
    if (shares(c, vehicle).meta.open_count >= MOST_SHARES) {
      refuse(422, `Bir araç için en çok ${MOST_SHARES} açık bağlantı olabilir.`);
    }
    const key = crypto.randomUUID();
    const share = {
      id: nextId(),
      garage_id: vehicle.id,
      key,
      expires_at: inDays(days),
      include_photos,
      closed: false,
      view_count: 0,
    };
    c.var.world.garageShares.push(share);
    return data(c, showShare(c, share), 201);
  })
  .delete('/customer-account/shares/:id', (c) => {
    const share = ofMine(c, c.var.world.garageShares, c.req.param('id'));
    share.closed = true;
    return c.json({ ...shares(c, ownerOf(c, share)), message: 'Bağlantı kapatıldı.' });
  })

  .get('/customer-account/garage/:id/book', (c) => data(c, book(c, vehicleOf(c))))
  .post('/customer-account/garage/:id/odometer', async (c) => {
    const vehicle = vehicleOf(c);
    const { km, correct } = await body(c, { km: wholeBetween(0, 2_000_000), correct: optional(flag) });
    if (!correct && km < (vehicle.odometer?.km ?? 0)) {
      refuse(422, 'Bu, son kayıttan düşük.', { code: 'odometer_lower' });
    }
    vehicle.odometer = { km, at: now() };
    return c.json({ message: 'Km kaydedildi.' });
  })
  .post('/customer-account/links', async (c) => {
    const account = settledCustomer(c);
    const { token } = await body(c, { type: oneOf(['tracking']), token: text });
    const { bookJobs } = c.var.world;
    const known = bookJobs.find((job) => job.token === token && job.account_id === account.id);
    if (known) return data(c, { link_id: known.id });
    if (!recordOf(c.var.world, { token })) refuse(404, 'Bu takip bağlantısı bulunamadı.', { code: 'not_found' });
    const job = { id: nextId(), account_id: account.id, garage_id: null, token };
    bookJobs.push(job);
    return data(c, { link_id: job.id }, 201);
  })
  .put('/customer-account/links/:id/vehicle', async (c) => {
    const account = settledCustomer(c);
    const { vehicle_id } = await body(c, { vehicle_id: id });
    const job = c.var.world.bookJobs.find(
      (row) => String(row.id) === c.req.param('id') && row.account_id === account.id,
    );
    const vehicle = mine(c).find((row) => row.id === vehicle_id);
    if (!job || !vehicle) refuse(404, 'Kayıt bulunamadı.');
    job.garage_id = vehicle.id;
    return data(c, {});
  })

  .get('/customer-account/garage/:id/costs', (c) => data(c, costs(c, vehicleOf(c))))
  .post('/customer-account/garage/:id/print-link', (c) => {
    const key = [crypto.randomUUID(), crypto.randomUUID()].join('').replaceAll('-', '');
    c.var.world.printKeys.set(key, vehicleOf(c).id);
    return data(c, { path: `/public/service-book-print/${key}` });
  })
  .get('/public/service-book-print/:key', (c) => {
    const vehicle = c.var.world.garage.find((row) => row.id === c.var.world.printKeys.get(c.req.param('key')));
    return historyPage(c, vehicle);
  })
  .get('/public/service-history/:key', (c) => {
    const share = c.var.world.garageShares.find(({ key }) => key === c.req.param('key'));
    if (!share || !isOpen(share)) return historyPage(c, undefined);
    share.view_count++;
    return historyPage(
      c,
      c.var.world.garage.find(({ id }) => id === share.garage_id),
    );
  });
