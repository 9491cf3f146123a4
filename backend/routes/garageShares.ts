/*
 * Serves a vehicle's service history as a bare HTML table to whoever holds a random key, and lets
 * the vehicle's account create, list and close such links. Shares are rows in world.garageShares
 * with an expiry and a view count; print keys sit in world.printKeys, which maps a key to a
 * vehicle id. Both public routes turn their key into a vehicle or undefined and hand that to
 * historyPage, which answers undefined with 404.
 */
import { api, body, type Call, data, refuse } from '../api.ts';
import { flag, oneOf } from '../fields.ts';
import { inDays, now } from '../figures.ts';
import type { GarageRow, GarageShareRow } from '../seeds/garage.ts';
import { nextId } from '../world.ts';
import { ofOwnVehicle, ownVehicle, vehicleOf } from './garage.ts';
import { jobsOf } from './serviceBook.ts';

const MOST_SHARES = 3;

/**
 * Worked out on each read, so no job has to mark a row when its time passes.
 */
const isOpen = ({ closed, expires_at }: GarageShareRow) => !closed && expires_at > now();

function shares(c: Call, vehicle: GarageRow) {
  const own = c.var.world.garageShares.filter(({ garage_id }) => garage_id === vehicle.id);
  return {
    data: own.map((share) => showShare(c, share)),
    meta: { max_open: MOST_SHARES, open_count: own.filter(isOpen).length },
  };
}

/**
 * Keeps key, garage_id and closed out of the listed fields; the key leaves only inside the url. A
 * share closed by hand reads 'expired', just like one that ran out.
 */
const showShare = (c: Call, { key, garage_id, closed, ...share }: GarageShareRow) => ({
  ...share,
  state: isOpen({ key, garage_id, closed, ...share }) ? 'active' : 'expired',
  url: new URL(`/api/public/service-history/${key}`, c.req.url).href,
});

/** For whoever has the address: the jobs, and neither names nor amounts. */
function historyPage(c: Call, vehicle: GarageRow | undefined) {
  if (!vehicle) refuse(404, 'Bu sayfanın süresi doldu.');
  const rows = jobsOf(c, vehicle).map(
    ({ date, items }) => `<tr><td>${date}</td><td>${items.join(', ').replace(/[<&]/g, '')}</td></tr>`,
  );
  return c.html(`<!doctype html><meta charset="utf-8"><h1>Servis geçmişi</h1><table>${rows.join('')}</table>`);
}

/** The pages on which others read a vehicle's book, and the links that lead there. */
export const garageShares = api()
  .get('/customer-account/garage/:id/shares', (c) => c.json(shares(c, ownVehicle(c))))
  .post('/customer-account/garage/:id/shares', async (c) => {
    const vehicle = ownVehicle(c);
    const { days, include_photos } = await body(c, { days: oneOf([7, 30, 90]), include_photos: flag });
    // Only open shares count, so closing one frees a place: with 3 open and 2 expired this
    // refuses, and after one is closed it passes. Nothing is awaited between this check and the
    // push, so two requests can't both take the last place.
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
    const share = ofOwnVehicle(c, c.var.world.garageShares, c.req.param('id'));
    if (share.closed) refuse(404, 'Bu bağlantı zaten kapalı.');
    // The row stays in the list, which is why a second delete finds it and gets the 404 above.
    share.closed = true;
    return c.json({ ...shares(c, vehicleOf(c, share)), message: 'Bağlantı kapatıldı.' });
  })

  .post('/customer-account/garage/:id/print-link', (c) => {
    const key = [crypto.randomUUID(), crypto.randomUUID()].join('').replaceAll('-', '');
    c.var.world.printKeys.set(key, ownVehicle(c).id);
    return data(c, { path: `/public/service-book-print/${key}` });
  })
  .get('/public/service-book-print/:key', (c) => {
    const vehicle = c.var.world.garage.find((row) => row.id === c.var.world.printKeys.get(c.req.param('key')));
    return historyPage(c, vehicle);
  })
  .get('/public/service-history/:key', (c) => {
    const share = c.var.world.garageShares.find(({ key }) => key === c.req.param('key'));
    if (!share || !isOpen(share)) return historyPage(c, undefined);
    // Counted only after the check for openness, so visits to a dead link leave the number alone.
    share.view_count++;
    return historyPage(
      c,
      c.var.world.garage.find(({ id }) => id === share.garage_id),
    );
  });
