/*
 * Keeps the shifts of staff and the latest position sent during each. Consent comes first: a shift
 * starts only with it, a ping needs an open shift, and ending the shift or revoking consent drops
 * the position. An open shift is a row without ended_at, and the handlers and the live list find
 * it that way. Rows are changed in place in the world.
 */
import { api, body, type Call, data, member, own, refuse } from '../api.ts';
import { between, optional, text } from '../fields.ts';
import { now } from '../figures.ts';
import type { ShiftRow } from '../seeds/shifts.ts';
import { find, nextId } from '../world.ts';

const WORKSHOP = { latitude: 41.0082, longitude: 29.1587 };
const KM_PER_DEGREE = 111;
const KM_PER_MINUTE = 0.4;

/** As the crow flies, at the pace of the city. */
function minutesToWorkshop({ latitude, longitude }: { latitude: number; longitude: number }): number {
  const north = latitude - WORKSHOP.latitude;
  // A degree of longitude shrinks with the cosine of the latitude. At latitude 41, 0.1 degrees
  // east count as about 0.075, so 8.4 km and 21 minutes, while 0.1 degrees north are 11.1 km and
  // 28 minutes.
  const east = (longitude - WORKSHOP.longitude) * Math.cos((latitude * Math.PI) / 180);
  return Math.round((Math.hypot(north, east) * KM_PER_DEGREE) / KM_PER_MINUTE);
}

const show = (c: Call) => (shift: ShiftRow) => ({
  ...shift,
  user_name: find(c.var.world.users, shift.user_id)?.full_name,
  location: shift.location && { ...shift.location, eta_minutes: minutesToWorkshop(shift.location) },
});

const openShifts = (c: Call) => own(c, c.var.world.shifts).filter(({ ended_at }) => !ended_at);

const myShift = (c: Call) => openShifts(c).find(({ user_id }) => user_id === c.var.member.user.id);

function status(c: Call) {
  const shift = myShift(c);
  const consent_given_at = c.var.world.locationConsents.get(c.var.member.user.id) ?? null;
  return data(c, { consent_given_at, active_shift: shift ? show(c)(shift) : null });
}

/**
 * Changes the stored row and returns that same row, so the end route can hand it straight to show.
 */
const end = (shift: ShiftRow) => Object.assign(shift, { ended_at: now(), location: null });

export const shifts = api()
  .get('/shifts/me', member(), status)
  .post('/shifts/consent', member(), (c) => {
    c.var.world.locationConsents.set(c.var.member.user.id, now());
    return status(c);
  })
  .post('/shifts/consent/revoke', member(), (c) => {
    c.var.world.locationConsents.delete(c.var.member.user.id);
    const shift = myShift(c);
    // Pings ask for an open shift and not for consent, so revoking has to end the shift as well;
    // otherwise positions would still be accepted.
    if (shift) end(shift);
    return status(c);
  })
  .post('/shifts/start', member(), (c) => {
    const { world, member } = c.var;
    if (!world.locationConsents.has(member.user.id)) refuse(422, 'Önce konum paylaşımı için açık rıza verin.');
    if (myShift(c)) refuse(422, 'Vardiyanız zaten açık.');
    const place = { business_id: member.business.id, user_id: member.user.id };
    const shift: ShiftRow = { ...place, id: nextId(), started_at: now(), ended_at: null, location: null };
    world.shifts.push(shift);
    return data(c, show(c)(shift), 201);
  })
  .post('/shifts/end', member(), (c) => data(c, show(c)(end(myShift(c) ?? refuse(422, 'Açık vardiyanız yok.')))))
  .post('/shifts/ping', member(), async (c) => {
    const shift = myShift(c) ?? refuse(403, 'Vardiyanız kapalı; konum paylaşımı durdu.');
    const { task_context = null, ...place } = await body(c, {
      latitude: between(-90, 90),
      longitude: between(-180, 180),
      task_context: optional(text),
    });
    // Replaces the whole location, so one position is kept per shift and no trail builds up.
    shift.location = { ...place, task_context, pinged_at: now() };
    return data(c, {});
  })
  .get('/shifts/live', member('staff.manage'), (c) => data(c, openShifts(c).map(show(c))));
