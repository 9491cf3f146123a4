/*
 * Keeps maintenance reminders for vehicles and works out which of them are due. A rule carries a
 * date, a distance or both, and show turns it into days left by reading the vehicle, the customer
 * and the present date at each request, without writing those figures back to the row. The due
 * list and the headline of the stats both go through dueWithin, so they agree on what counts as
 * due. Routes that change a rule alter its row in the world directly and answer with it as show
 * gives it.
 */
import { api, body, type Call, data, member, own, ownRecord, query, refuse, vehicleOf } from '../api.ts';
import { day, flag, oneOf, optional, text, whole } from '../fields.ts';
import { today } from '../figures.ts';
import type { ReminderRow } from '../seeds/reminders.ts';
import { find, nextId } from '../world.ts';

/**
 * Turns distance into time: 450 km left make 10 days, and 451 km make 11, since show rounds up.
 */
const KM_A_DAY = 45;

/**
 * The keys are also the types that the POST route accepts, so adding one here both admits the type
 * and gives the message its wording.
 */
const subjects: Record<string, string> = {
  oil: 'yağ bakımı',
  inspection: 'TÜVTÜRK muayenesi',
  insurance: 'sigorta yenilemesi',
  emission: 'egzoz emisyon ölçümü',
  brake: 'fren kontrolü',
  seasonal_check: 'mevsimsel kontrolü',
  pollen_filter: 'polen filtresi değişimi',
  battery_warranty: 'akü garantisi kontrolü',
  seasonal_tire: 'mevsim lastiği değişimi',
};

/** A rule by km falls due when the vehicle gets there at its usual pace. */
function show(c: Call, reminder: ReminderRow) {
  const { world, member } = c.var;
  const vehicle = find(world.vehicles, reminder.vehicle_id);
  const customer = find(world.customers, vehicle?.customer_id);
  const { due_date, due_km, type } = reminder;
  // An unknown mileage counts as 0. At 59,000 km with due_km 60,000, 1,000 km are left, which
  // makes 23 days; a vehicle already past the mark gets a negative distance and so an estimate in
  // the past.
  const kmLeft = due_km === null ? undefined : due_km - Number(vehicle?.mileage ?? 0);
  const estimated = kmLeft === undefined ? undefined : today().add({ days: Math.ceil(kmLeft / KM_A_DAY) });
  // A fixed date wins over the estimate, which still goes out in its own field. An overdue date
  // gives negative days_left.
  const due = due_date ? Temporal.PlainDate.from(due_date) : estimated;
  return {
    ...reminder,
    plate: vehicle?.plate_display,
    days_left: due ? today().until(due).days : null,
    estimated_due_date: estimated?.toString() ?? null,
    suggested_message: `Merhaba, ${vehicle?.plate_display} plakalı aracınızın ${subjects[type]} zamanı geldi. Randevu için: ${member.business.name}, ${member.business.phone}`,
    customer_can_message: customer ? customer.marketing_consent === true : null,
  };
}

/** Soonest first; what is overdue comes before everything. */
const dueWithin = (c: Call, days: number) =>
  own(c, c.var.world.reminders)
    .filter(({ is_active }) => is_active)
    .map((reminder) => show(c, reminder))
    .filter(({ days_left }) => days_left !== null && days_left <= days)
    .sort((a, b) => a.days_left! - b.days_left!);

const reminderOf = (c: Call) => ownRecord(c, c.var.world.reminders, c.req.param('id'), 'Hatırlatma bulunamadı.');

export const reminders = api()
  .get('/vehicles/:id/reminders', member(), (c) => {
    const { id } = vehicleOf(c);
    // Inactive rules are listed here as well, unlike in the due list, so a client can still find
    // one to switch it on again.
    const rules = c.var.world.reminders.filter(({ vehicle_id }) => vehicle_id === id);
    return data(
      c,
      rules.map((rule) => show(c, rule)),
    );
  })
  .post('/vehicles/:id/reminders', member(), async (c) => {
    const { id, business_id } = vehicleOf(c);
    const { type, ...sent } = await body(c, {
      type: oneOf(Object.keys(subjects)),
      due_date: optional(day),
      due_km: optional(whole),
      note: optional(text),
    });
    // What was left out becomes null, because show compares due_km with null alone; undefined
    // would pass that test and turn the estimate into NaN.
    const { due_date = null, due_km = null, note = null } = sent;
    if (due_date === null && due_km === null) refuse(422, 'Hatırlatma için tarih veya kilometre girin.');
    const rule = { type, due_date, due_km, note, is_active: true, notified_count: 0 };
    const reminder: ReminderRow = { ...rule, id: nextId(), business_id, vehicle_id: id };
    c.var.world.reminders.push(reminder);
    return data(c, show(c, reminder), 201);
  })
  .get('/reminders/due', member(), (c) => data(c, dueWithin(c, query(c, { days: optional(whole) }).days ?? 30)))
  .get('/reminders/stats', member(), (c) => {
    const active = own(c, c.var.world.reminders).filter(({ is_active }) => is_active);
    // The same 30 days that the due route falls back on, so the headline matches its default list.
    // active_rules also counts rules that fall due later.
    const due = dueWithin(c, 30).length;
    const headline = due > 0 ? `${due} hatırlatmanın zamanı geldi ya da yaklaşıyor` : 'Yaklaşan hatırlatma yok';
    return data(c, { active_rules: active.length, headline });
  })
  .put('/reminders/:id', member(), async (c) => {
    const reminder = reminderOf(c);
    reminder.is_active = (await body(c, { is_active: flag })).is_active;
    return data(c, show(c, reminder));
  })
  .post('/reminders/:id/mark-notified', member(), (c) => {
    const reminder = reminderOf(c);
    reminder.notified_count++;
    return data(c, show(c, reminder));
  });
