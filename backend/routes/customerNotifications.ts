/*
 * Lists a customer's notifications with the unread count and marks them all as read, both through
 * one filter on the account.
 */
import { api, type Call } from '../api.ts';
import { settledCustomer } from './customerAccount.ts';

const inbox = (c: Call) => {
  const { id } = settledCustomer(c);
  return c.var.world.customerNotifications.filter((row) => row.account_id === id);
};

/** What vehicle owners are told. */
export const customerNotifications = api()
  .get('/customer-account/notifications', (c) => {
    const rows = inbox(c);
    const shown = rows.map(({ account_id, ...row }) => row);
    return c.json({ data: shown, meta: { unread_count: rows.filter(({ read }) => !read).length } });
  })
  .post('/customer-account/notifications/read', (c) => {
    // The filter returns the stored rows themselves, so setting read here changes the world.
    for (const row of inbox(c)) row.read = true;
    return c.json({ meta: { unread_count: 0 } });
  });
