import { account, api, body, type Call, data } from '../api.ts';
import { oneOf, optional, text, whole } from '../fields.ts';
import { now } from '../figures.ts';

function seen(c: Call): Record<string, object> {
  const { tours } = c.var.world;
  const { id } = account(c);
  const own = tours.get(id) ?? {};
  tours.set(id, own);
  return own;
}

/** Which guided tours the signed-in member has seen. */
export const onboarding = api()
  .get('/auth/me/onboarding-tours', (c) => data(c, { tours: seen(c), legacy_user: false }))
  .put('/auth/me/onboarding-tours/:key', async (c) => {
    const tour = await body(c, {
      status: oneOf(['completed', 'skipped']),
      step: optional(whole),
      app_version: optional(text),
    });
    const record = { ...tour, updated_at: now() };
    seen(c)[c.req.param('key')] = record;
    return data(c, record);
  })
  .delete('/auth/me/onboarding-tours', (c) => {
    c.var.world.tours.delete(account(c).id);
    return data(c, {});
  });
