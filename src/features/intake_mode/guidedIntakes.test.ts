/*
 * Plays through what becomes of a guided intake when the app is closed, the saving is interrupted
 * or the user signs out. A restart is a second start() that gets the files kept by the first and,
 * where the server has to remember, the same world. Replaced network handlers decide whether a
 * request is carried out and whether its reply comes back. Much of the work runs in the
 * background, so the tests poll for its results.
 */
import { expect, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { startSession } from '~/testing/session';
import type { World } from '../../../backend/world';
import { guidedIntakesProvider } from './guidedIntakesProvider';
import type { IntakeFrameProcessor } from './IntakeFrameProcessor';
import { IntakeSaveRun } from './IntakeSaveRun';
import { IntakeSessionController } from './IntakeSessionController';
import { giveUpIntake, intakeAt } from './intakeAt';

/**
 * Reading always fails here, so no shot gets a view by itself and no test depends on recognition.
 * The cast hides that only these two methods exist; calling another would throw.
 */
const processor = {
  prepare: async () => Promise.reject(new Error('too dark')),
  deleteFile: async () => {},
} as unknown as IntakeFrameProcessor;

const photo = () => URL.createObjectURL(new Blob(['a photo'], { type: 'image/jpeg' }));

/** The app as it is started on a phone on which these files were left. */
async function start(files: ReadonlyMap<string, Blob> = new Map(), world?: World) {
  const session = startSession({ as: 'owner', world });
  // The files have to lie on the phone before the intakes are first read below, as loading them is
  // what brings an intake back. Only the entries are copied, not the map itself.
  for (const [name, file] of files) session.phone.keptFiles.files.set(name, file);
  await expect.poll(() => session.container.read(authControllerProvider).user).toBeDefined();
  const intakes = session.container.read(guidedIntakesProvider.controller);
  await intakes.loaded;
  const { files: kept } = session.phone.keptFiles;
  return {
    ...session,
    intakes,
    kept,
    at: (place: string) => intakeAt(intakes, place, () => new IntakeSessionController(processor, 'car')),
  };
}

test('an intake goes on where it was when the app was closed', async () => {
  const { at, kept } = await start();
  const { session } = await at('order-100');
  for (const _ of [1, 2, 3]) session.addShot(photo());
  // Waits until the reading of all three has ended, so that it cannot interfere with the changes
  // made by hand below.
  await expect.poll(() => session.processing).toBe(false);
  session.confirmZone('k1', 'kaput');
  session.deleteShot('k2');
  session.setKm(84_500);
  const names = () => [...kept.keys()].map((name) => name.split('/').at(-1)).sort();
  // The photo of the deleted k2 goes too, while "record" holds what is known besides the photos.
  await expect.poll(names).toEqual(['k1', 'k3', 'record']);

  const next = await start(kept);
  expect((await next.at('order-101')).session.isEmpty).toBe(true);
  const restored = await next.at('order-100');
  // The count still includes the deleted shot. That is why the next one becomes k4: counting the
  // two that are left would give k3 a second time.
  expect(restored.session.state).toMatchObject({ km: 84_500, kmSource: 'user', shotCount: 3 });
  expect(restored.session.confirmedDamages.map(({ id }) => id)).toEqual(['k1']);
  expect(restored.session.addShot(photo())).toBe('k4');
  giveUpIntake(next.intakes, restored);
  expect((await next.at('order-100')).session.isEmpty).toBe(true);
});

test('what was being saved when the app was closed arrives after the next start, and nothing of it twice', async () => {
  const { at, intakes, kept, network, backend, world } = await start();
  const intake = await at('order-100');
  for (const _ of [1, 2, 3, 4]) intake.session.addShot(photo());
  let sent = 0;
  // The server carries the request out, but the reply never comes, so the app cannot know that the
  // photo has arrived.
  network.intercept = async (request) => {
    await backend.fetch(request);
    sent++;
    return new Promise<never>(() => {});
  };
  // Not awaited, since it hangs with its requests; the catch keeps a late failure from failing the
  // test run.
  intakes.send({ ...intake, order: { id: '100', vehicleId: '1' } }).catch(() => {});
  await expect.poll(() => sent).toBe(3);
  // Three of the four photos have arrived by now, so exactly one more may follow after the
  // restart.
  const before = world.photos.length;

  const next = await start(kept, world);
  await expect.poll(() => world.intakeChecklists.at(-1)?.service_order_id).toBe(100);
  expect(world.photos).toHaveLength(before + 1);
  // They may show faces and papers: nobody has said that the customer sees them.
  expect(world.photos.at(-1)).toMatchObject({ is_shareable: false });
  await expect.poll(() => [...next.phone.keptFiles.files.keys()]).toEqual([]);
});

test('a checklist of which nobody knows whether it has arrived is filed once, with what was noted by hand', async () => {
  const { at, intakes, kept, network, backend, world } = await start();
  const intake = await at('order-100');
  const answers = [{ label: 'Not', value: 'Ön tampon çizik' }];
  world.intakeChecklists.push({ ...world.intakeChecklists[0]!, id: 99, service_order_id: 100, answers });
  intake.session.addShot(photo());
  const checklists = () => world.intakeChecklists.filter(({ service_order_id }) => service_order_id === 100);
  // Counted after the handwritten checklist was added, so only what the intake files comes on top.
  const before = checklists().length;
  let sent = 0;
  network.intercept = async (request) => {
    const reply = await backend.fetch(request);
    // Everything but the sending of the checklist gets its reply, so the photos go through and
    // only the last step stays in doubt.
    if (request.method === 'GET' || !request.url.endsWith('/intake-checklist')) return reply;
    sent++;
    return new Promise<never>(() => {});
  };
  intakes.send({ ...intake, order: { id: '100', vehicleId: '1' } }).catch(() => {});
  await expect.poll(() => sent).toBe(1);

  const next = await start(kept, world);
  // Empty files show that the restarted app is through with the intake. Counting earlier could
  // miss a second checklist.
  await expect.poll(() => [...next.phone.keptFiles.files.keys()]).toEqual([]);
  expect(checklists()).toHaveLength(before + 1);
  expect(checklists().at(-1)?.answers).toEqual([
    ...answers,
    { label: 'Kabul fotoğrafları', value: expect.any(String) },
  ]);
});

test('who calls the saving off twice on a hanging line still has the intake', async () => {
  const { at, intakes, network, backend, world, atRest } = await start();
  const intake = await at('order-100');
  intake.session.addShot(photo());
  const waiting: (() => void)[] = [];
  network.intercept = async (request) => {
    // Held back before it reaches the server, unlike in the tests above, so nothing has been
    // carried out when the saving is called off.
    await new Promise<void>((resolve) => waiting.push(resolve));
    return backend.fetch(request);
  };
  const before = world.intakeChecklists.length;
  for (const _ of ['first', 'second']) {
    const save = new IntakeSaveRun(intakes, { ...intake, order: { id: '100', vehicleId: '1' } });
    // The list is never emptied: in the second round it still holds the request of the first, and
    // one more would make it two.
    await expect.poll(() => waiting.length).toBe(1);
    expect(save.cancel()).toBe(true);
    save.dispose();
  }
  network.intercept = undefined;
  // Lets the held request through after both attempts were called off; even then no checklist may
  // follow from it.
  waiting[0]!();
  await atRest();
  expect(world.intakeChecklists).toHaveLength(before);
  expect(intakes.find(intake.uuid)).toMatchObject({ sending: false });
  expect(intake.session.mounted).toBe(true);
});

test('whoever signs out takes his photos along, and begins anew when he is back', async () => {
  const { at, kept, container } = await start();
  const { session } = await at('order-100');
  session.addShot(photo());
  // The photo and the record.
  await expect.poll(() => kept.size).toBe(2);
  const auth = container.read(authControllerProvider.controller);
  await auth.logout();
  await expect.poll(() => kept.size).toBe(0);
  expect(session.mounted).toBe(false);
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  const intakes = container.read(guidedIntakesProvider.controller);
  await intakeAt(intakes, 'order-100', () => new IntakeSessionController(processor, 'car'));
  // Just the new one: nothing of the intake from before the sign-out has come back.
  expect(intakes.state).toHaveLength(1);
});
