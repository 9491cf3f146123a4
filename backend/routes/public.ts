import { api } from '../api.ts';

/** What anybody may know of the app and of what is switched on. */
export const publicInfo = api()
  .get('/public/registry/meta', (c) => c.json({ registry_version: c.var.world.tradeRegistryVersion }))
  .get('/public/capabilities', (c) => c.json({ data: { quote_center: true, booking_calendar: true } }))
  .get('/app/android/latest', (c) => {
    const { androidBuild } = c.var.world;
    return c.json({ available: androidBuild.version_code > Number(c.req.query('current')), ...androidBuild });
  });
