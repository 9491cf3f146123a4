import { api, data, member } from '../api.ts';

/** The workshop's public page. */
export const marketplace = api().get('/marketplace/profile', member(), (c) => data(c, c.var.world.showcase));
