import { expect, onTestFinished, test } from 'vitest';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { AppClock } from '~/core/utils/AppClock';
import { errorText } from '~/core/utils/errorText';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { startSession } from '~/testing/session';
import type { World } from '../../../backend/world';
import type { PhotoUpload } from './PhotoUpload';
import { photoQueueProvider, photoUploadsProvider } from './photoUploadsProvider';

const taken = (uuid: string): PhotoUpload => ({
  uuid,
  photo: {
    ...VehiclePhoto.fromJson({ id: uuid, vehicle_id: 1, service_order_id: 100, category: 'damage', caption: 'Çizik' }),
    localPath: URL.createObjectURL(new Blob([uuid], { type: 'image/jpeg' })),
    isShareable: true,
  },
});

/** The app as it is started on a phone on which these files were left. */
async function start(files: ReadonlyMap<string, Blob> = new Map(), world?: World) {
  const session = startSession({ as: 'owner', world });
  for (const [name, file] of files) session.phone.keptFiles.files.set(name, file);
  await expect.poll(() => session.container.read(authControllerProvider).user).toBeDefined();
  const uploads = session.container.read(photoUploadsProvider.controller);
  await uploads.loaded;
  return { ...session, uploads, kept: session.phone.keptFiles.files };
}

test('photos that waited or were on their way when the app was closed arrive once after the next start', async () => {
  const { uploads, kept, network, world } = await start();
  const before = world.photos.length;
  network.deaf = true;
  await expect(uploads.send(taken('written'))).rejects.toThrow();
  expect(world.photos).toHaveLength(before + 1);
  for (const uuid of ['a', 'b', 'c', 'd']) uploads.keep(taken(uuid));
  await expect.poll(() => kept.size).toBe(10);

  const next = await start(new Map(kept), world);
  await expect.poll(() => next.kept.size).toBe(0);
  const arrived = world.photos.slice(before);
  expect(arrived).toHaveLength(5);
  const fields = { service_order_id: 100, category: 'damage', caption: 'Çizik', is_shareable: true };
  for (const photo of arrived) expect(photo).toMatchObject(fields);
});

test('who closed the app before a chosen file was read is told after the next start, and no more', async () => {
  const { uploads, kept, world } = await start();
  const { uuid, photo } = taken('a');
  uploads.keep({ uuid, photo: { ...photo, localPath: undefined }, reading: new Promise(() => {}) });
  await expect.poll(() => kept.size).toBe(1);

  const { container, kept: left } = await start(new Map(kept), world);
  const { queue } = container.read(photoQueueProvider);
  await expect.poll(() => errorText(queue.items[0]?.error)).toMatch(/^Fotoğraf okunmadan uygulama kapandı/);
  expect(container.read(snackMessengerProvider).state).toBeDefined();
  await expect.poll(() => left.size).toBe(0);
});

test('a film that was chosen as a photo is not brought up again by the next start', async () => {
  const { uploads, kept } = await start();
  const { uuid, photo } = taken('a');
  const reading = Promise.reject<string>(new Error('no picture'));
  reading.catch(() => {});
  const film = { uuid, photo: { ...photo, localPath: undefined }, reading };
  await uploads.keep(film);
  expect(kept.size).toBe(1);
  await expect(uploads.send(film)).rejects.toThrow('no picture');
  expect(kept.size).toBe(0);
});

test('photos that met the end of the session arrive once their member has signed in again', async () => {
  const { uploads, container, world } = await start();
  const before = world.photos.length;
  const { queue } = container.read(photoQueueProvider);
  world.tokens.clear();
  uploads.keep(taken('a'));
  queue.enqueue(uploads.state);
  await expect.poll(() => queue.failedCount).toBe(1);
  await container.read(authControllerProvider.controller).login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(() => world.photos).toHaveLength(before + 1);
});

test('photos from before a long holiday wait for their member, whoever is here meanwhile', async () => {
  const { uploads, kept, world, network } = await start();
  const before = world.photos.length;
  network.down = true;
  uploads.keep(taken('a'));
  await expect.poll(() => kept.size).toBe(2);

  const now = AppClock.now().add({ hours: 9 * 24 });
  onTestFinished(AppClock.replace(() => now));
  const { container, phone } = startSession({ as: 'owner', world, files: kept });
  world.tokens.clear();
  const auth = container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state.initializing).toBe(false);
  await auth.login('mustafa@aydinoto.example', 'ravelo123');
  const others = container.read(photoUploadsProvider.controller);
  await others.loaded;
  expect(others.state).toEqual([]);
  await auth.logout();
  expect(world.photos).toHaveLength(before);

  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(() => world.photos).toHaveLength(before + 1);
  await expect.poll(() => phone.keptFiles.files.size).toBe(0);
});

test('photos that are on their way in one window go with a member who signs out in another', async () => {
  const { uploads, kept, container, world, network, phone, atRest } = await start();
  const before = world.photos.length;
  const isOut = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => (method === 'GET' ? undefined : isOut.promise);
  const sent = uploads.send(taken('a')).catch(() => {});
  uploads.keep(taken('b'));
  await expect.poll(() => kept.size).toBe(4);
  // As that window leaves the phone, and the server.
  world.tokens.clear();
  phone.secureStore.entries.delete('ravelo_api_token');
  kept.clear();
  isOut.resolve(undefined);
  phone.otherWindows.receive({ kind: 'session', left: '1@1' });
  await sent;
  await atRest();
  expect(kept.size).toBe(0);
  await container.read(authControllerProvider.controller).login('kemal@aydinoto.example', 'ravelo123');
  await container.read(photoUploadsProvider.controller).loaded;
  await atRest();
  expect([world.photos.length, kept.size]).toEqual([before, 0]);
});

test('whoever signs out leaves no photos, and none goes on in the name of the next', async () => {
  const { uploads, kept, container, world } = await start();
  const before = world.photos.length;
  uploads.keep(taken('a'));
  await expect.poll(() => kept.size).toBe(2);
  const leaving = container.read(authControllerProvider.controller).logout();
  uploads.keep(taken('b'));
  await leaving;
  await expect.poll(() => kept.size).toBe(0);
  await uploads.keep(taken('c'));
  expect(kept.size).toBe(0);
  await expect(uploads.send(taken('d'))).rejects.toThrow();
  expect(world.photos).toHaveLength(before);
});
