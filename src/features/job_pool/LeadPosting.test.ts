/*
 * Checks that publishing a lead can be repeated after a failure without a second draft or a
 * doubled photo, and what the draft says of the vehicle. The tests share `start`, which signs in
 * and prepares a posting with three photos. Failures are made through `network.intercept`, and the
 * outcome is read from `world`, which holds the leads, the photos and the requests that got
 * through.
 */
import { expect, test } from 'vitest';
import { ApiJobPoolRepository } from '~/data/api/ApiJobPoolRepository';
import { signIn } from '~/testing/session';
import { LeadPosting } from './LeadPosting';

const pool = new ApiJobPoolRepository();
const photo = (content: string) => new Blob([content], { type: 'image/jpeg' });

async function start(vehicleId?: string) {
  const session = await signIn();
  const posting = new LeadPosting(vehicleId);
  posting.title.text = ' Kapı boyası ';
  for (const content of ['a', 'b', 'c']) posting.addPhoto(photo(content));
  // Only the last part of each path, in order. Reads are left out, so looking up the draft again
  // on a second try does not show.
  const sent = () =>
    session.world.requests.filter(({ method }) => method !== 'GET').map(({ path }) => path.split('/').at(-1));
  return { ...session, posting, sent };
}

test('after a failure it goes on where it has stopped, with what was added meanwhile', async () => {
  const { posting, network, world, sent } = await start();
  let uploads = 0;
  // Only uploads are counted, and only the second is refused. Undefined lets a request pass, so
  // the same intercept can stay for the second try.
  network.intercept = ({ url }) =>
    url.endsWith('/photos') && ++uploads === 2 ? new Response('{}', { status: 500 }) : undefined;
  await expect(posting.publish(pool)).rejects.toThrow('İşlem tamamlanamadı');
  // The draft exists by now and photo a is in it. Uploading goes on by count, so taking one away
  // would shift the rest and skip a photo.
  expect(posting.removePhoto(0)).toBe(false);
  posting.addPhoto(photo('d'));
  // This still counts after the draft was made, because circleFirst is sent with the publishing
  // and not with the draft.
  posting.choose({ circleFirst: true });
  await posting.publish(pool);
  // The refused upload was answered by the intercept and never reached the world, so the four
  // photos are a, b, c and d.
  expect(sent()).toEqual(['leads', 'photos', 'photos', 'photos', 'photos', 'publish']);
  const lead = world.poolLeads.at(-1)!;
  expect([lead.title, lead.status, Boolean(lead.circle_until)]).toEqual(['Kapı boyası', 'open', true]);
  const photos = world.poolPhotos.filter(({ lead_id }) => lead_id === lead.id);
  expect(await Promise.all(photos.map(({ file }) => file!.text()))).toEqual(['a', 'b', 'c', 'd']);
});

test('no photo is there twice, and no lead published twice, because a reply was lost', async () => {
  const { posting, network, world, backend } = await start();
  /** From its reply on, the line is down. */
  const loseReplyTo = (end: string) => {
    // The line was cut by the round before, and has to be up again for the next request to arrive.
    network.down = false;
    const lost = async (request: Request) => {
      network.down = true;
      // The server does its work before the error is thrown, so it has the photo or the published
      // lead while the posting only sees a failure.
      await backend.fetch(request);
      throw new TypeError('Failed to fetch');
    };
    network.intercept = (request) => (request.url.endsWith(end) ? lost(request) : undefined);
  };
  // The first round stores photo a but does not hear of it. The second learns from the draft's
  // photoCount that one is there, sends b and c, and loses the reply to the publishing. The last
  // try then finds the lead open with all three photos and returns early.
  for (const end of ['/photos', '/publish']) {
    loseReplyTo(end);
    await expect(posting.publish(pool)).rejects.toThrow();
  }
  network.intercept = undefined;
  network.down = false;
  await posting.publish(pool);
  const leads = world.poolLeads.filter(({ title }) => title === 'Kapı boyası');
  expect([leads.length, world.poolPhotos.filter(({ lead_id }) => lead_id === leads[0]!.id).length]).toEqual([1, 3]);
});

test.each([
  [undefined, undefined],
  ['1', 1],
  ['x', null],
])('of the vehicle "%s" the server hears %s', async (vehicleId, expected) => {
  const { posting, world } = await start(vehicleId);
  // How the publishing ends does not matter here, as only the body of the draft request is looked
  // at.
  await posting.publish(pool).catch(() => {});
  const draft = world.requests.find(({ path }) => path.endsWith('/leads'))!;
  expect((draft.body as { source_vehicle_id?: unknown }).source_vehicle_id).toBe(expected);
});
