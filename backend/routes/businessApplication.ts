import { api, data, refuse } from '../api.ts';
import { settledCustomer } from './customerAccount.ts';

/** How a vehicle owner comes to a workshop's account. */
export const businessApplication = api()
  .get('/customer-account/business-application', (c) => data(c, settledCustomer(c).application ?? { status: 'none' }))
  .post('/customer-account/business-application/panel-ticket', (c) => {
    const { application, owns } = settledCustomer(c);
    if (application?.status !== 'approved' || !owns) refuse(403, 'Onaylanmış bir işletme hesabın yok.');
    const ticket = crypto.randomUUID();
    c.var.world.appTickets.set(ticket, owns);
    return data(c, { panel_ticket: ticket });
  });
