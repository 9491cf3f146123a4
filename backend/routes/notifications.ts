import { api, data, member, own } from '../api.ts';

/** What the platform tells the workshop. */
export const notifications = api().get('/notifications', member(), (c) => {
  const rows = own(c, c.var.world.notifications);
  return data(c, { notifications: rows, unread_count: rows.filter(({ read_at }) => read_at === null).length });
});
