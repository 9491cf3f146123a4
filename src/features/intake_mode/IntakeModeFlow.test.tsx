/*
 * Drives the guided intake as its user does: camera, summary, saving. `walk` starts the app, opens
 * an intake for the first order and returns the helpers that the tests share; what the order
 * received is read from the demo world. By replacing `network.intercept`, tests delay, lose or
 * refuse requests, to show that photos are neither doubled nor dropped and that saving outlives
 * its page.
 */
import { expect, test } from 'vitest';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { startApp } from '~/testing/app';
import { guidedIntakesProvider } from './guidedIntakesProvider';
import { IntakeModeFlow } from './IntakeModeFlow';

/**
 * The owner walks round the car of an order with the camera. On his photos the server sees what the demo world says.
 */
async function walk(vehicleArrives?: Promise<void>) {
  const app = await startApp({ as: 'owner', at: '/settings' });
  const { container, router, screen, world, phone, network, backend } = app;
  // Holds back the request for the vehicle until the given promise resolves. Undefined lets a
  // request take its normal way. A test that sets its own intercept replaces this one.
  network.intercept = (request) =>
    /\/vehicles\/\d+$/.test(request.url) ? vehicleArrives?.then(() => backend.fetch(request)) : undefined;
  const order = world.serviceOrders[0]!;
  // The demo world may have photos already, so `photos` leaves out those up to here.
  const before = world.photos.length;
  const context = { container, router, messenger: container.read(snackMessengerProvider), mounted: true };
  const open = () =>
    IntakeModeFlow.openForOrder(context, { id: String(order.id), vehicleId: String(order.vehicle_id) });
  const saved = open();
  // The intake is read from the provider right after this, so the flow must have got as far as its
  // camera.
  await expect.poll(() => phone.cameras.length).toBe(1);
  const { session } = container.read(guidedIntakesProvider)[0]!;
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  return {
    ...app,
    saved,
    open,
    button,
    text: (text: string) => expect.element(screen.getByText(text, { exact: false })),
    async shoot(times: number) {
      // Waits until each photo is counted before the next click, so that no click is lost on a
      // busy shutter. The goal is relative: after one photo, `shoot(2)` ends at 3.
      for (const last = session.state.shotCount + times; session.state.shotCount < last; ) {
        const taken = session.state.shotCount;
        await button('Fotoğraf çek').click();
        await expect.poll(() => session.state.shotCount).toBe(taken + 1);
      }
      // Photos are counted before they are fully processed; the labels that the tests look for are
      // there once this has ended.
      await expect.poll(() => session.processing).toBe(false);
    },
    /** What the order has been given. */
    photos: () => world.photos.slice(before).map(({ category, caption }) => `${category}: ${caption}`),
    checklist: () => world.intakeChecklists.find(({ service_order_id }) => service_order_id === order.id),
  };
}

test('a walk round the car ends with its photos and its checklist in the order', async () => {
  const { button, shoot, screen, saved, photos, checklist } = await walk();
  await shoot(6);
  await button('Onayla').click();
  await button('Bitti (6)').click();
  // Typed with a Turkish thousands dot, filed below as 84500.
  await screen.getByLabelText('Kilometre').fill('84.500');
  await screen.getByLabelText('Müşteri onayı').click();
  await button('Kabulü tamamla').click();
  expect(await saved).toBe(true);
  // Sorted, because the test does not depend on the order in which uploads arrive.
  expect(photos().sort()).toEqual([
    'damage: Hasar: Sağ ön kapı',
    'front: Ön',
    'left_side: Sol',
    'mileage: Gösterge',
    'rear: Arka',
    'right_side: Sağ',
  ]);
  // The mark's 0.47 and 0.18 are the place of the zone 'Sağ ön kapı' in `intakeDamageZones`, and
  // its `photo_id` ties it to an uploaded photo.
  expect(checklist()).toMatchObject({
    answers: [
      { label: 'Kilometre', value: '84500' },
      { label: 'Yanan lambalar', value: 'Motor arıza' },
      { label: 'Hasar', value: 'Sağ ön kapı' },
      { label: 'Kabul fotoğrafları', value: '6 fotoğraf (Ön 1, Sağ 1, Arka 1, Sol 1, Gösterge 1, Hasar 1)' },
    ],
    damage_sketch: [{ x: 0.47, y: 0.18, type: 'damage', note: 'Sağ ön kapı', photo_id: expect.any(Number) }],
    customer_signed: true,
  });
});

test('the camera opens before the vehicle is there, which the summary then names', async () => {
  // Stays unresolved until the summary is open, so the camera and the photo have to manage without
  // the vehicle.
  const line = Promise.withResolvers<void>();
  const { button, shoot, text, world } = await walk(line.promise);
  await shoot(1);
  await button('Bitti (1)').click();
  line.resolve();
  const { plate_display: plate } = world.vehicles.find(({ id }) => id === world.serviceOrders[0]!.vehicle_id)!;
  await text(String(plate)).toBeVisible();
});

test('photos whose replies were lost are not sent twice, also when the saving was called off in between', async () => {
  const { button, shoot, saved, photos, checklist, text, network, backend } = await walk();
  await shoot(5);
  await button('Bitti (5)').click();
  let reached = 0;
  network.intercept = async (request) => {
    // Counts just the uploads of photos, as `&&` skips the increment for other requests. Uploads 1
    // to 4 lose their replies, though 2 to 4 are stored; the fifth gets through, which gives the
    // four failures named below.
    const isLost = request.url.endsWith('/photos') && ++reached <= 4;
    // The first does not even arrive.
    const reply = reached === 1 ? undefined : await backend.fetch(request);
    if (isLost || !reply) throw new TypeError('Failed to fetch');
    return reply;
  };
  await button('Kabulü tamamla').click();
  await text('4 fotoğraf yüklenemedi.').toBeVisible();
  await button('Vazgeç').click();
  // The server has this one already.
  await button('Sağ').click();
  await button('Arka').last().click();
  await button('Kabulü tamamla').click();
  expect(await saved).toBe(true);
  // Five photos for five shots: none is doubled. The one relabelled after it had been stored now
  // counts as a second 'rear', and no 'right_side' is left over.
  expect(
    photos()
      .map((photo) => photo.split(':')[0])
      .sort(),
  ).toEqual(['front', 'left_side', 'mileage', 'rear', 'rear']);
  // No kilometres were typed and there is no photo of damage, so two of the first walk's four
  // answers are missing.
  expect(checklist()?.answers).toHaveLength(2);
});

test('once the checklist is being written there is no way back; whoever goes on without photos gets it at once', async () => {
  const { button, shoot, saved, photos, checklist, text, network, backend, router } = await walk();
  await shoot(2);
  await button('Bitti (2)').click();
  // Keeps the checklist's reply pending until the test lets it go, so that going back can be tried
  // in the middle of the writing.
  const waiting: (() => void)[] = [];
  network.intercept = (request) => {
    if (request.url.endsWith('/photos')) return Response.json({}, { status: 500 });
    if (request.method === 'POST' && request.url.endsWith('/intake-checklist')) {
      return new Promise((resolve) => waiting.push(() => resolve(backend.fetch(request))));
    }
    return undefined;
  };
  await button('Kabulü tamamla').click();
  await button('Fotoğrafsız devam et').click();
  await text('Kabul formu yazılıyor…').toBeVisible();
  router.back();
  await text('Kabul formu yazılıyor…').toBeVisible();
  // The request must have come in before it can be released, and going back must not have sent a
  // second.
  await expect.poll(() => waiting.length).toBe(1);
  waiting[0]!();
  expect(await saved).toBe(true);
  // The false also proves that a checklist was filed; without one it would be undefined.
  expect([photos(), checklist()?.customer_signed]).toEqual([[], false]);
});

test('the saving goes on when another page has swept the summary away', async () => {
  const { button, shoot, saved, photos, text, network, backend, router } = await walk();
  await shoot(4);
  await button('Bitti (4)').click();
  const line = Promise.withResolvers<void>();
  // Holds back each request, so the upload is surely unfinished when the page changes.
  network.intercept = (request) => line.promise.then(() => backend.fetch(request));
  await button('Kabulü tamamla').click();
  await text('Fotoğraflar yükleniyor: 0/4').toBeVisible();
  router.go('/vehicles');
  // The promise tells that the flow was left, not that saving failed: the message and the four
  // photos follow afterwards.
  expect(await saved).toBe(false);
  line.resolve();
  await text('Kabul kaydedildi.').toBeVisible();
  expect(photos()).toHaveLength(4);
});

test('the camera is off in the background, and photos are only given up on purpose', async () => {
  const { button, shoot, saved, open, phone, text, router, world } = await walk();
  await shoot(1);
  phone.hide();
  expect(phone.cameras[0]!.closed).toBe(true);
  phone.resume();
  await expect.poll(() => phone.cameras.length).toBe(2);
  await shoot(1);
  router.go('/vehicles');
  // Leaving by navigation ends the flow and closes the second camera, but the two photos stay, as
  // the button on the order's page shows.
  expect([await saved, phone.cameras[1]!.closed]).toEqual([false, true]);
  router.go(`/orders/${world.serviceOrders[0]!.id}/intake`);
  await expect.element(button('Kabul modu: 2 fotoğraf bekliyor')).toBeVisible();

  // Takes up the same intake, so 'Bitti' counts two photos without a new shot.
  const again = open();
  await button('Bitti (2)').click();
  await button('Geri').first().click();
  router.back();
  // The first attempt to leave is cancelled and must keep the photos; the second is confirmed with
  // 'Çık' and gives them up.
  await text('Çekilen 2 fotoğraf kaydedilmez.').toBeVisible();
  await button('Vazgeç').click();
  await button('Kapat').click();
  await button('Çık').click();
  expect(await again).toBe(false);
  // Opens a fresh intake, whose 'Bitti' has no count and is disabled. Its promise is left alone,
  // as the test ends with the camera open.
  void open();
  await expect.element(button('Bitti')).toBeDisabled();
});
