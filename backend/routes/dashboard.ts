import { api, type Call, can, data, member, own } from '../api.ts';
import type { Row } from '../Row.ts';
import type { DeadlineRow } from '../seeds/dashboard.ts';
import { waitingRequests } from './appointmentRequests.ts';
import { closedToday } from './closures.ts';
import { showcaseOf } from './marketplace.ts';
import { newRequests } from './quoteRequests.ts';

const HOUR = 3_600;

/** Customers who may wait for an answer, and who may give it. */
const PENDING = [
  {
    key: 'appointment_requests',
    label: 'Randevu talebi',
    app_route: '/appointment-requests',
    permission: 'quotes.view',
  },
  { key: 'quote_requests', label: 'Teklif talebi', app_route: '/quote-requests', permission: 'quotes.view' },
  { key: 'reviews', label: 'Yanıtsız yorum', app_route: '/reviews', permission: 'reviews.reply' },
];

function showDeadline({ key, label, template, app_route, ends_at }: DeadlineRow) {
  const remaining_seconds = Math.round((Date.parse(ends_at) - Date.now()) / 1_000);
  const soon = remaining_seconds < 72 * HOUR ? 'warn' : 'normal';
  const tone = remaining_seconds < 6 * HOUR ? 'danger' : soon;
  return { key, label, template, app_route, remaining_seconds, tone };
}

const awaitsReply = ({ status, pending_label, reply_text }: Row) =>
  status === 'published' && !pending_label && !reply_text;

const hasPhoto = (c: Call) => own(c, c.var.world.showcasePhotos).length > 0;

function profile(c: Call) {
  if (!can(c, 'showcase.manage') || hasPhoto(c)) return null;
  return { score: 80, missing: { label: 'Vitrine fotoğraf ekleyin' }, app_route: '/marketplace' };
}

function digest(c: Call) {
  const { deadlines } = c.var.world;
  const waiting: Record<string, number> = {
    appointment_requests: waitingRequests(c).length,
    quote_requests: newRequests(c).length,
    reviews: own(c, c.var.world.reviews).filter(awaitsReply).length,
  };
  return {
    pending: PENDING.filter(({ permission }) => can(c, permission)).map(({ key, label, app_route }) => ({
      key,
      label,
      app_route,
      count: waiting[key] ?? 0,
    })),
    expiries: can(c, 'settings.manage') ? own(c, deadlines).map(showDeadline) : [],
    profile: profile(c),
    closure: closedToday(c),
  };
}

function setupChecklist(c: Call) {
  const { vehicles, serviceOrders } = c.var.world;
  const step = (key: string, label: string, isDone: boolean) => ({ key, label, state: isDone ? 'done' : 'todo' });
  const steps = [
    step('first_vehicle', 'İlk aracınızı kaydedin', own(c, vehicles).length > 0),
    step('first_order', 'İlk iş emrinizi açın', own(c, serviceOrders).length > 0),
    step('showcase_published', 'Vitrininizi yayınlayın', showcaseOf(c).is_published === true),
    step('showcase_photo', 'Vitrine fotoğraf ekleyin', hasPhoto(c)),
  ];
  const done = steps.filter(({ state }) => state === 'done').length;
  return { done, total: steps.length, complete: done === steps.length, has_dealer: false, steps };
}

/** What the day asks for, at a glance. */
export const dashboard = api()
  .get('/dashboard/digest', member(), (c) => data(c, digest(c)))
  .get('/businesses/current/setup-checklist', member('showcase.manage'), (c) => data(c, setupChecklist(c)));
