import { api, body, type Call, can, data, member, own, ownRecord } from '../api.ts';
import { optional, texts, time24 } from '../fields.ts';
import { now } from '../figures.ts';
import type { Row } from '../Row.ts';

const preferencesOf = (c: Call) => c.var.world.notificationPreferences.get(c.var.member.user.id) ?? {};

/** Whoever has not chosen hears of money only where he may see it. */
const mutedByRole = (c: Call) =>
  can(c, 'amounts.view') ? [] : ['payment_outstanding', 'daily_summary', 'monthly_card'];

const show = (c: Call) => {
  const { muted_events, quiet_start = null, quiet_end = null } = preferencesOf(c);
  return {
    muted_events: muted_events ?? [],
    effective_muted: muted_events ?? mutedByRole(c),
    has_preference: muted_events !== undefined,
    quiet_start,
    quiet_end,
  };
};

/** Where news leads only those who hold the right. */
const LOCKED = Object.entries({
  '/appointment-requests': 'quotes.view',
  '/boosts': 'showcase.manage',
  '/collections': 'amounts.view',
  '/quote-requests': 'quotes.view',
  '/reviews': 'reviews.reply',
});

/** The workshop's news whose page the member may open. */
const newsOf = (c: Call): Row[] =>
  own(c, c.var.world.notifications).filter(({ target }) =>
    LOCKED.every(([page, right]) => !String(Object(target).mobile).startsWith(page) || can(c, right)),
  );

const readBy = (c: Call) => c.var.world.readNotifications.get(c.var.member.user.id) ?? new Map<number, string>();

/** Each as far as this member has read them. */
function inbox(c: Call): Row[] {
  const read = readBy(c);
  return newsOf(c).map((row) => ({ ...row, read_at: row.read_at ?? read.get(row.id) ?? null }));
}

function markRead(c: Call, rows: readonly Row[]): void {
  const read = rows.map(({ id }): [number, string] => [id, now()]);
  c.var.world.readNotifications.set(c.var.member.user.id, new Map([...read, ...readBy(c)]));
}

/** What the platform tells the workshop. */
export const notifications = api()
  .get('/notifications', member(), (c) => {
    const rows = inbox(c);
    return data(c, { notifications: rows, unread_count: rows.filter(({ read_at }) => read_at === null).length });
  })
  .put('/notifications/read-all', member(), (c) => {
    markRead(c, newsOf(c));
    return data(c, {});
  })
  .put('/notifications/:id/read', member(), (c) => {
    markRead(c, [ownRecord(c, c.var.world.notifications, c.req.param('id'), 'Bildirim bulunamadı.')]);
    return data(c, {});
  })
  .get('/notification-preferences', member(), (c) => data(c, show(c)))
  .put('/notification-preferences', member(), async (c) => {
    const sent = await body(c, {
      muted_events: texts,
      quiet_start: optional(time24),
      quiet_end: optional(time24),
    });
    c.var.world.notificationPreferences.set(c.var.member.user.id, sent);
    return data(c, show(c));
  });
