import { api, body, type Call, data, refuse } from '../api.ts';
import { day, id, optional, text, wholeBetween } from '../fields.ts';
import { today } from '../figures.ts';
import type { GarageReminderRow, GarageRow } from '../seeds/garage.ts';
import { nextId, remove } from '../world.ts';
import { settledCustomer } from './customerAccount.ts';
import { daysTo, dueState, ofOwnVehicle, ownVehicle, vehicleOf } from './garage.ts';
import { jobsOf } from './serviceBook.ts';

const MOST_REMINDERS = 12;

const SUGGESTIONS = [
  { type: 'oil', label: 'Yağ ve filtre', interval_km: 10_000, interval_months: 12 },
  { type: 'tyre', label: 'Lastik değişimi', interval_months: 6 },
  { type: 'seasonal_check', label: 'Mevsim bakımı', fixed_dates: 'Her yıl 1 Mayıs ve 1 Kasım’da hatırlatırız.' },
  { type: 'custom', label: 'Kendin yaz' },
];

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
      state: reminder.status === 'done' ? 'done' : dueState(reminder.due_date ? daysTo(reminder.due_date) : 99),
    })),
    suggestions: SUGGESTIONS,
    service_rules: rulesOf(c, vehicle),
    notes: { intervals: 'Yapıldı dediğinde bir sonraki zaman buna göre hesaplanır.' },
    limits: { max_active: MOST_REMINDERS, active_count: active.length },
    email_enabled: !settledCustomer(c).mailsOff?.includes('reminders'),
  };
}

const told = (c: Call, vehicle: GarageRow, message: string) => c.json({ data: reminders(c, vehicle), message });

function addReminder(c: Call, vehicle: GarageRow, wish: Partial<GarageReminderRow> & { type: string }) {
  const active = c.var.world.garageReminders.filter((row) => row.garage_id === vehicle.id && row.status === 'active');
  if (active.length >= MOST_REMINDERS) refuse(422, `Bir araç için en çok ${MOST_REMINDERS} hatırlatma olabilir.`);
  const label = wish.label ?? SUGGESTIONS.find(({ type }) => type === wish.type)?.label ?? wish.type;
  const blank = { due_date: null, due_km: null, interval_months: null, interval_km: null, last_done_at: null };
  c.var.world.garageReminders.push({ ...blank, ...wish, label, status: 'active', id: nextId(), garage_id: vehicle.id });
}

/** What vehicle owners want to be reminded of. */
export const garageReminders = api()
  .get('/customer-account/garage/:id/reminders', (c) => data(c, reminders(c, ownVehicle(c))))
  .post('/customer-account/garage/:id/reminders', async (c) => {
    const vehicle = ownVehicle(c);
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
    const vehicle = ownVehicle(c);
    const { link_id, rule_type } = await body(c, { link_id: id, rule_type: text });
    const rule = rulesOf(c, vehicle).find((known) => known.link_id === link_id && known.type === rule_type);
    if (!rule) refuse(404, 'Bu öneri artık yok.');
    if (rule.already_added) refuse(409, 'Bu öneri zaten hatırlatmalarında.');
    const { type, label, due_date, due_km } = rule;
    addReminder(c, vehicle, { type, label, due_date, due_km });
    return told(c, vehicle, 'Hatırlatmalarına eklendi.');
  })
  .post('/customer-account/reminders/:id/done', async (c) => {
    const reminder = ofOwnVehicle(c, c.var.world.garageReminders, c.req.param('id'));
    const { km } = await body(c, { km: optional(wholeBetween(0, 2_000_000)) });
    if (reminder.status === 'done') refuse(409, 'Bu hatırlatma zaten yapıldı.');
    const { interval_months, interval_km } = reminder;
    const doneAt = km ?? vehicleOf(c, reminder).odometer?.km;
    const repeats = interval_months !== null || interval_km !== null;
    Object.assign(reminder, {
      last_done_at: today().toString(),
      status: repeats ? 'active' : 'done',
      due_date: interval_months === null ? null : today().add({ months: interval_months }).toString(),
      due_km: doneAt && interval_km ? doneAt + interval_km : null,
    });
    return told(c, vehicleOf(c, reminder), 'Yapıldı olarak işaretlendi.');
  })
  .delete('/customer-account/reminders/:id', (c) => {
    const reminder = ofOwnVehicle(c, c.var.world.garageReminders, c.req.param('id'));
    remove(c.var.world, 'garageReminders', reminder.id);
    return told(c, vehicleOf(c, reminder), 'Hatırlatma silindi.');
  });
