/*
 * Lists the legal documents a member still has to accept and records the acceptances. Both member
 * routes answer with the same pending list, so after an accept the client sees at once what is
 * left. The public route asks for no member and reads one text by its key.
 */
import { api, body, type Call, data, member, refuse, waitingDocuments } from '../api.ts';
import { texts } from '../fields.ts';
import { now } from '../figures.ts';
import type { World } from '../world.ts';

/** Keeps who accepted which version, and when. Only what waits can be accepted. */
export function acceptDocuments(world: World, userId: number, isAccepted: (key: string) => boolean = () => true): void {
  const accepted_at = now();
  for (const { key, version } of waitingDocuments(world, userId)) {
    if (isAccepted(key)) world.legalAcceptances.push({ user_id: userId, key, version, accepted_at });
  }
}

function pending(c: Call) {
  const { world, member } = c.var;
  // Looks for the key in whatever version was accepted. Someone who accepted version 1 gets the
  // changes of version 2, while a first-time reader gets an empty list.
  const acceptedBefore = (key: string) =>
    world.legalAcceptances.some((row) => row.user_id === member.user.id && row.key === key);
  return waitingDocuments(world, member.user.id).map(({ key, title, version, changes }) => ({
    key,
    title,
    version,
    changes: acceptedBefore(key) ? changes : [],
  }));
}

export const legal = api()
  .get('/legal/pending', member(), (c) => data(c, { pending: pending(c) }))
  .post('/legal/accept', member(), async (c) => {
    const { documents } = await body(c, { documents: texts });
    acceptDocuments(c.var.world, c.var.member.user.id, (key) => documents.includes(key));
    return data(c, { pending: pending(c) });
  })
  .get('/public/legal/:key', (c) => {
    const document = c.var.world.legalDocuments.find(({ key }) => key === c.req.param('key'));
    const { title, version, html } = document ?? refuse(404, 'Metin bulunamadı.');
    return data(c, { title, version, html });
  });
