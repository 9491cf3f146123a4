import { api } from '../api.ts';

/** Answers without an envelope, for anybody. */
export const publicInfo = api()
  .get('/public/registry/meta', (c) => c.json({ registry_version: c.var.world.tradeRegistryVersion }))
  .get('/app/android/latest', (c) => {
    const { androidBuild } = c.var.world;
    return c.json({ available: androidBuild.version_code > Number(c.req.query('current')), ...androidBuild });
  });
