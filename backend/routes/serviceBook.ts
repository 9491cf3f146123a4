/*
 * Gives vehicle owners a service book and a cost summary put together from links to workshop jobs.
 * A link is first saved with its token and no vehicle, then assigned to one, and from there jobsOf
 * resolves it through recordOf at each reading, so nothing of the job itself is copied here. Links
 * that no longer resolve are left out of the jobs and reported as stale. Sums are made on numbers
 * and turned into text by lira only at the end.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { api, body, type Call, data, refuse } from '../api.ts';
import { id, oneOf, text } from '../fields.ts';
import { now } from '../figures.ts';
import type { GarageRow, ServiceRecord } from '../seeds/garage.ts';
import { normalizedPlate } from '../seeds/vehicles.ts';
import { recordOf } from '../serviceRecord.ts';
import { nextId } from '../world.ts';
import { settledCustomer } from './customerAccount.ts';
import { ownVehicle, ownVehicles } from './garage.ts';

const linksOf = (c: Call, vehicle: GarageRow) =>
  c.var.world.bookJobs.filter(({ garage_id }) => garage_id === vehicle.id);

/** What a vehicle's book holds, newest first, as the workshops have it now. */
export const jobsOf = (c: Call, vehicle: GarageRow) =>
  linksOf(c, vehicle)
    .flatMap((link) => {
      // A link without a record gives an empty array and so disappears from the list; staleOf
      // picks up exactly those. The id is overwritten with the link's, which is what book sends as
      // link_id.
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

/**
 * Never below zero: 100 with 30 paid leaves 70, and 100 with 120 paid leaves 0.
 */
const restOf = (amount: number, paid: number) => Math.max(0, sumOf([amount, -paid]));

/**
 * The remainder is worked out per job before adding, so overpaying one doesn't cover another: jobs
 * of 100 and 100 with 150 and 0 paid leave 100.00, not 50.00.
 */
function sums(jobs: readonly ServiceRecord[]) {
  // Jobs without an amount are counted but kept out of all three sums, what was paid on them
  // included. If none has an amount, the total is null, which tells "unknown" from zero.
  const priced = jobs.filter(({ amount }) => amount !== null);
  const total = (of: (job: ServiceRecord) => number) => lira(sumOf(priced.map(of)));
  return {
    count: jobs.length,
    without_amount: jobs.length - priced.length,
    amount: priced.length > 0 ? total(({ amount }) => amount ?? 0) : null,
    paid: total(({ paid }) => paid),
    remaining: total(({ amount, paid }) => restOf(amount ?? 0, paid)),
  };
}

/**
 * A Set keeps the order of first appearance, so groups of jobs sorted newest first come out newest
 * first as well. Keys are compared by identity and have to be plain values such as text.
 */
const groups = <K>(jobs: readonly ServiceRecord[], keyOf: (job: ServiceRecord) => K) =>
  [...new Set(jobs.map(keyOf))].map((key) => ({ key, jobs: jobs.filter((job) => keyOf(job) === key) }));

function nextBooking(c: Call, vehicle: GarageRow) {
  // Finds the nearest slot still ahead that has not become an order. Requests know the vehicle
  // only by its plate, so both sides are compared in normalized form; a request without a slot
  // counts as empty text and fails the time test.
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
  // A request without a slug is taken to be for this one workshop.
  const workshop = c.var.world.listedWorkshops.find(({ slug }) => slug === (next?.slug ?? 'aydin-oto-servis'));
  return next ? { slot_at: next.slot_at, business_name: workshop?.name ?? null } : null;
}

/** Jobs of the owner that belong to no vehicle yet. */
const unassigned = (c: Call, { account_id }: GarageRow) =>
  c.var.world.bookJobs.filter((job) => job.garage_id === null && job.account_id === account_id).length;

/**
 * Paying more than the amount also settles a job, with nothing remaining.
 */
const paymentOf = (amount: number, paid: number) => ({
  total_amount: lira(amount),
  paid_amount: lira(paid),
  remaining_amount: lira(restOf(amount, paid)),
  settled: paid >= amount,
});

function book(c: Call, vehicle: GarageRow) {
  // Read once for entries and totals alike. In the yearly totals a job without an amount adds 0,
  // while its own entry has a null payment.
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
      amount: lira(sumOf(ofYear.map(({ amount }) => amount ?? 0))),
    })),
  };
}

function costs(c: Call, vehicle: GarageRow) {
  // Dates start with the year and month: 2024-05-17 gives 2024 and 05, sent as 2024 and 5. Months
  // are grouped within their year, so May of two years stays apart.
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
      remaining: job.amount === null ? null : lira(restOf(job.amount, job.paid)),
      items: job.items,
    })),
    stale_count: staleOf(c, vehicle).length,
    unassigned_count: unassigned(c, vehicle),
    note: 'Tutarlar işletmelerin kayıtlarından gelir.',
  };
}

/** What workshops did to a vehicle and what it cost, as its owner has put it together from their links. */
export const serviceBook = api()
  .get('/customer-account/garage/:id/book', (c) => data(c, book(c, ownVehicle(c))))
  .post('/customer-account/links', async (c) => {
    const account = settledCustomer(c);
    const { token } = await body(c, { type: oneOf(['tracking']), token: text });
    const { bookJobs } = c.var.world;
    // Adding a link twice returns the first one and makes no second row. Only the same account's
    // links are looked at, so another account can keep the same token.
    const known = bookJobs.find((job) => job.token === token && job.account_id === account.id);
    if (known) return data(c, { link_id: known.id });
    // The token has to lead to a record before it is stored, so a link isn't stale from the start.
    if (!recordOf(c.var.world, { token })) refuse(404, 'Bu takip bağlantısı bulunamadı.', { code: 'not_found' });
    // The null garage_id is what unassigned counts, until the route below sets a vehicle.
    const job = { id: nextId(), account_id: account.id, garage_id: null, token };
    bookJobs.push(job);
    return data(c, { link_id: job.id }, 201);
  })
  .put('/customer-account/links/:id/vehicle', async (c) => {
    const account = settledCustomer(c);
    const { vehicle_id } = await body(c, { vehicle_id: id });
    // The account is part of the search, so someone else's link is answered like one that doesn't
    // exist.
    const job = c.var.world.bookJobs.find(
      (row) => String(row.id) === c.req.param('id') && row.account_id === account.id,
    );
    const vehicle = ownVehicles(c).find((row) => row.id === vehicle_id);
    if (!job || !vehicle) refuse(404, 'Kayıt bulunamadı.');
    // Also moves a link that already belonged to another vehicle, since the earlier value isn't
    // looked at.
    job.garage_id = vehicle.id;
    return data(c, {});
  })
  .get('/customer-account/garage/:id/costs', (c) => data(c, costs(c, ownVehicle(c))));
