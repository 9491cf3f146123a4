/*
 * Runs the photo capture page inside the whole app, against a demo world and with a phone and a
 * network that the tests control. Pictures are queued on the phone, a tap takes them from there,
 * and the test then looks at the screen, the queue of uploads or world.photos. Where a photo has
 * to be on its way for a while, the network waits for a promise named line, which the test settles
 * when the moment has come.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { installPlatform, platform } from '~/platform';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
import { photoUploadsProvider } from '../photoUploadsProvider';

type App = Awaited<ReturnType<typeof startApp>>;

const ORDER = 162;
/**
 * The random content makes each picture differ from the others.
 */
const picture = () => URL.createObjectURL(new Blob([crypto.randomUUID()], { type: 'image/jpeg' }));
/**
 * The last match is the one in a sheet or dialog when the page behind has a button of the same
 * name, as with "Tümünü göster". The exact name keeps "Galeri" apart from "Galeriden Toplu Yükle",
 * and "Fotoğrafı sil" from "Fotoğrafı Sil".
 */
const tap = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).last().click();

/** The page of an order that has no photos yet. */
async function open({ as = 'owner' }: { as?: 'owner' | 'accounting' } = {}) {
  const world = demoWorld();
  world.photos = [];
  const { vehicle_id } = world.serviceOrders.find(({ id }) => id === ORDER)!;
  const at = `/photos/capture?vehicleId=${vehicle_id}&orderId=${ORDER}`;
  const app = await startApp({ as, at, world });
  // Waits for the loaded page, so that a test does not tap too early.
  await expect.element(app.screen.getByText('Henüz fotoğraf eklenmedi.')).toBeVisible();
  return { ...app, at };
}

test('before the first vehicle is taken in, the page leads there', async () => {
  const world = demoWorld();
  world.vehicles = [];
  const { screen, router } = await startApp({ as: 'owner', at: '/photos/capture', world });
  await expect.element(screen.getByText('önce aracı kabul edin', { exact: false })).toBeVisible();
  await screen.getByRole('button', { name: 'Aracı Kabul Et' }).click();
  // NoVehicleYet pushes an address with a query, which is not part of path.
  await expect.poll(() => router.current?.path).toBe('/intake');
});

test('photos are sent with what was chosen before, then sorted and deleted', async () => {
  const app = await open();
  const { screen, phone, world } = app;
  // Sharing, kind and caption are all set before the picture is taken, since they are to go with
  // it.
  await screen.getByRole('switch', { name: /takip sayfasında/ }).click();
  await tap(app, 'Parça');
  await screen.getByLabelText('Açıklama (opsiyonel)').fill(' Sağ kapı çizik ');
  phone.pictures.push(picture());
  await tap(app, 'Kamera');
  await expect.element(screen.getByText('1 fotoğraf yüklendi.')).toBeVisible();
  // The caption belonged to that one photo; left in the field, it would go with the next one too.
  await expect.element(screen.getByLabelText('Açıklama (opsiyonel)')).toHaveValue('');
  // The spaces typed around the caption are gone, and the array must hold exactly this one photo.
  expect(world.photos).toMatchObject([{ category: 'part', caption: 'Sağ kapı çizik', is_shareable: true }]);

  await tap(app, 'Fotoğraf türünü değiştir: Parça');
  await tap(app, 'Tümünü göster');
  await tap(app, 'Ruhsat/Belge');
  // The photo was shared until now; changing it to this kind ends that, and the message has to say
  // so.
  const told = 'Fotoğraf türü: Ruhsat/Belge. Müşteriyle paylaşım kapatıldı.';
  await expect.element(screen.getByText(told)).toBeVisible();
  await tap(app, 'Fotoğrafı sil');
  await tap(app, 'Fotoğrafı Sil');
  await expect.element(screen.getByText('Henüz fotoğraf eklenmedi.')).toBeVisible();
});

test('the kind chosen for a photo counts, though one that came meanwhile has moved it to the next row', async () => {
  const app = await open();
  const { screen, phone, network } = app;
  phone.pictures.push(...Array.from({ length: 6 }, picture));
  await tap(app, 'Galeriden Toplu Yükle');
  await expect.element(screen.getByText('6 fotoğraf yüklendi.')).toBeVisible();
  const line = Promise.withResolvers<undefined>();
  // Holds back what is sent but lets other requests pass: undefined means that the network answers
  // as usual.
  network.intercept = async ({ method }) => (method === 'POST' ? line.promise : undefined);
  phone.pictures.push(picture());
  await tap(app, 'Kamera');
  // The sheet is opened for the third tile while a seventh photo is on its way. Its arrival moves
  // that tile to the next row under the open sheet, and the choice must still reach the same
  // photo.
  const lastOfRow = screen.getByRole('listitem').nth(2);
  await lastOfRow.getByRole('button', { name: /türünü/ }).click();
  line.resolve(undefined);
  await expect.element(screen.getByText('1 fotoğraf yüklendi.')).toBeVisible();
  await tap(app, 'Motor');
  await expect.element(screen.getByText('Fotoğraf türü: Motor.')).toBeVisible();
});

test('a tap that was on its way when another photo came does not go to the one that is there now', async () => {
  const app = await open();
  const { screen, phone, atRest } = app;
  phone.pictures.push(picture(), picture());
  await tap(app, 'Kamera');
  const remove = screen.getByRole('button', { name: 'Fotoğrafı sil' });
  await expect.element(remove).toBeVisible();
  // Looks the button up anew at each call, so the tap hits whatever photo is first at that moment.
  const tapFirst = () =>
    remove
      .first()
      .element()
      .dispatchEvent(new PointerEvent('click', { pointerType: 'touch', bubbles: true }));
  // The observer runs right after the list has changed, sooner than a person could react to the
  // new photo. A tap at that moment was meant for the photo that stood there before.
  new MutationObserver(tapFirst).observe(remove.element().closest('ul')!, { childList: true });
  await tap(app, 'Kamera');
  await expect.poll(() => remove.elements()).toHaveLength(2);
  // The question could still be on its way when the second photo appears; checked at once, its
  // absence would prove nothing.
  await atRest();
  await expect.element(screen.getByText('Fotoğraf silinsin mi?')).not.toBeInTheDocument();
});

test('who leaves all the same has given up what could not be sent, but not what is still on its way', async () => {
  const app = await open();
  const { screen, phone, network, world, router, at, atRest } = app;
  network.down = true;
  // The camera takes one picture for each tap, so the second stays on the phone for the next tap.
  phone.pictures.push(picture(), picture());
  await tap(app, 'Kamera');
  await expect.element(screen.getByText(/^1 fotoğraf yüklenemedi: İnternet bağlantısı yok/)).toBeVisible();
  network.down = false;
  const line = Promise.withResolvers<undefined>();
  // Sending waits for the line and then fails with the error that fetch gives when there is no
  // connection.
  network.intercept = async ({ method }) => {
    if (method !== 'POST') return undefined;
    await line.promise;
    throw new TypeError('Failed to fetch');
  };
  await tap(app, 'Kamera');
  router.back();
  // The question counts both kinds apart: one photo is on its way, the other has failed.
  await expect
    .element(screen.getByText(/^1 fotoğraf hâlâ.* 1 fotoğraf yüklenemedi; çıkarsanız gönderilmez\.$/))
    .toBeVisible();
  // The second photo fails too while the question is still open.
  line.resolve(undefined);
  await expect.element(screen.getByText(/^2 fotoğraf yüklenemedi: /)).toBeInTheDocument();
  network.intercept = undefined;
  await tap(app, 'Yine de Çık');
  // Both had failed when the button was tapped, yet one still arrives: leaving gives up no more
  // than the question had named.
  await expect.poll(() => world.photos).toHaveLength(1);
  void router.push(at);
  // Coming back must not revive the photo that was given up.
  await atRest();
  expect(world.photos).toHaveLength(1);
  await tap(app, 'İş Emrine Dön');
  await expect.poll(() => router.current?.path).toBe(`/orders/${ORDER}`);
});

test('who leaves the photos of one vehicle gives up none of another', async () => {
  const app = await open();
  const { screen, phone, network, router, container, atRest } = app;
  // Names the vehicle of each photo that has yet to arrive, in the order of the queue.
  const waiting = () => container.read(photoUploadsProvider.controller).state.map(({ photo }) => photo.vehicleId);
  const own = new URLSearchParams(app.at.split('?')[1]).get('vehicleId');
  network.down = true;
  phone.pictures.push(picture(), picture());
  await tap(app, 'Kamera');
  await expect.element(screen.getByText(/^1 fotoğraf yüklenemedi: /)).toBeVisible();
  // This way out raises no question, unlike back, so the failed photo stays in the queue.
  router.go('/dashboard');
  void router.push('/photos/capture?vehicleId=1');
  await tap(app, 'Kamera');
  await expect.element(screen.getByText(/^1 fotoğraf yüklenemedi: /)).toBeVisible();
  router.back();
  await screen.getByRole('dialog').getByRole('button', { name: 'Vazgeç' }).click();
  await atRest();
  // Declining the question gives up nothing, not even the photo of the vehicle on this page.
  expect(waiting()).toEqual([own, '1']);
  router.back();
  await tap(app, 'Yine de Çık');
  // Only the photo of vehicle 1 is given up, as that was the page being left.
  await expect.poll(waiting).toEqual([own]);
  // It is tried again, which must not go on in the next test.
  await atRest();
});

test('a photo of another vehicle that is on its way holds nobody back', async () => {
  const app = await open();
  const { screen, phone, network, router } = app;
  const line = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => (method === 'POST' ? line.promise : undefined);
  phone.pictures.push(picture());
  await tap(app, 'Kamera');
  await expect.element(screen.getByText('1 fotoğraf gönderiliyor…')).toBeVisible();
  router.go('/dashboard');
  void router.push('/photos/capture?vehicleId=1');
  await expect.element(screen.getByRole('button', { name: 'Kamera', exact: true })).toBeVisible();
  router.back();
  // No button is tapped here: back has to lead out without a question, though a photo of the first
  // vehicle is still being sent.
  await expect.poll(() => router.current?.path).toBe('/dashboard');
  // Lets the held request end, so that it does not outlive the test.
  line.resolve(undefined);
});

test('a photo that can neither be sent nor stored asks for the app to stay open', async () => {
  const app = await open();
  const { screen, phone, network } = app;
  const request = screen.getByText('Telefona da kaydedilemedi: gönderilene kadar uygulamayı kapatmayın.');
  network.down = true;
  phone.pictures.push(picture(), picture());
  await tap(app, 'Kamera');
  await expect.element(screen.getByText(/^1 fotoğraf yüklenemedi: /)).toBeVisible();
  // The counterpart: without a connection but with room on the phone, the photo is stored and the
  // request would be wrong.
  await expect.element(request).not.toBeInTheDocument();
  // From here on the phone can store nothing, so the second photo exists only in the running app.
  phone.fill();
  await tap(app, 'Kamera');
  await expect.element(request).toBeVisible();
});

test('a photo whose order is gone can be given up on any page for photos', async () => {
  const app = await open();
  const { screen, phone, network, world, container, router } = app;
  const line = Promise.withResolvers<undefined>();
  network.intercept = ({ method }) => (method === 'POST' ? line.promise : undefined);
  phone.pictures.push(picture());
  await tap(app, 'Kamera');
  router.back();
  await tap(app, 'Yine de Çık');
  // The request is held until the order has been removed, so the photo reaches a backend that no
  // longer knows its order.
  world.serviceOrders = world.serviceOrders.filter(({ id }) => id !== ORDER);
  network.intercept = undefined;
  line.resolve(undefined);
  await expect.element(screen.getByText(/^Bazı fotoğraflar yüklenemedi; bu telefonda duruyor/)).toBeVisible();
  // The page of a different vehicle shows the failure as well; otherwise nobody could give the
  // photo up, as its own order is gone.
  void router.push('/photos/capture?vehicleId=1');
  await expect.element(screen.getByText(/^1 fotoğraf yüklenemedi: /)).toBeVisible();
  await tap(app, 'Vazgeç');
  expect(container.read(photoUploadsProvider.controller).state).toEqual([]);
});

test('a photo that another window has sent is not said to have failed', async () => {
  const app = await open();
  const { screen, phone, network, container } = app;
  network.down = true;
  phone.pictures.push(picture());
  await tap(app, 'Kamera');
  const failure = screen.getByText(/^1 fotoğraf yüklenemedi: /);
  await expect.element(failure).toBeVisible();
  const [upload] = container.read(photoUploadsProvider.controller).state;
  // Another window reports that the work with this uuid is done. The network is still down, so
  // this message alone must clear the failure.
  phone.otherWindows.receive({ kind: 'workOver', uuid: upload!.uuid });
  await expect.element(failure).not.toBeInTheDocument();
});

test('files that are still being read when the page is left arrive; one that is no picture is told', async () => {
  const app = await open();
  const { screen, phone, network, world, router, at } = app;
  // Each file is a promise that the test settles by hand, so all five are unread when the page is
  // left.
  const files = Array.from({ length: 5 }, () => Promise.withResolvers<string>());
  const unread = files.map((file) => async () => file.promise);
  // splice removes what it hands out: the camera gets the first file, the gallery the other four.
  const choose = async (source: string) => unread.splice(0, source === 'several' ? 4 : 1);
  installPlatform({ picturePicker: { ...platform.picturePicker, choose } });
  const line = Promise.withResolvers<undefined>();
  network.intercept = async ({ method }) => (method === 'POST' ? line.promise : undefined);
  const caption = screen.getByLabelText('Açıklama (opsiyonel)');
  await caption.fill('Sağ far');
  await tap(app, 'Kamera');
  await expect.element(caption).toHaveValue('');
  // Typed before four photos are chosen together; the check at the end finds it on none of them.
  await caption.fill('Sol far');
  await tap(app, 'Galeriden Toplu Yükle');
  await expect.element(screen.getByText('5 fotoğraf gönderiliyor…')).toBeVisible();
  router.back();
  await tap(app, 'Yine de Çık');

  // The last file, one of the four from the gallery, is the one that cannot be read.
  const noPicture = files.pop()!;
  for (const { resolve } of files) resolve(picture());
  const keptPictures = () => [...phone.keptFiles.files.keys()].filter((name) => name.endsWith('/picture'));
  // The four good pictures have to be kept on the phone while sending is still blocked, with the
  // page already left.
  await expect.poll(keptPictures).toHaveLength(4);
  noPicture.reject(new MessageError('Bu dosya fotoğraf olarak açılamadı.'));
  line.resolve(undefined);
  await expect.element(screen.getByText(/^Bazı fotoğraflar okunamadı/)).toBeVisible();
  await expect.poll(() => world.photos).toHaveLength(4);
  expect(world.photos.filter(({ caption }) => caption)).toMatchObject([{ caption: 'Sağ far' }]);
  // The message elsewhere in the app is general; the reason for the failed file is told on its own
  // page.
  void router.push(at);
  await expect.element(screen.getByText(/^1 fotoğraf yüklenemedi: Bu dosya/)).toBeVisible();
});

test('photos stay in their place while others are sent', async () => {
  const app = await open();
  const { screen, phone, network } = app;
  const top = () => screen.getByText('Eklenen Fotoğraflar').element().getBoundingClientRect().top;
  const before = top();
  // A promise that never settles keeps the notice of sending on the page while the position is
  // measured.
  network.intercept = ({ method }) => (method === 'POST' ? new Promise<Response>(() => {}) : undefined);
  phone.pictures.push(picture(), picture());
  await tap(app, 'Galeriden Toplu Yükle');
  await expect.element(screen.getByText('2 fotoğraf gönderiliyor…')).toBeVisible();
  // The notice must take no extra room, or the photos would jump under a finger.
  expect(top()).toBe(before);
});

test('no camera opens before a vehicle was chosen', async () => {
  const app = await startApp({ as: 'owner', at: '/photos/capture' });
  app.phone.pictures.push(picture());
  for (const name of ['Kamera', 'Galeriden Toplu Yükle']) {
    await tap(app, name);
    await expect.element(app.screen.getByText('Önce araç seçin.')).toBeVisible();
  }
  // The picture is still in the queue, so neither button got as far as the camera or the gallery.
  expect(app.phone.pictures).toHaveLength(1);
});

// Restarted on the capture page, the app restores vehicle and caption. Restarted on the dashboard,
// a capture page opened afterwards begins empty.
test.each([
  ['comes back behind the camera', '/photos/capture', '34 CYR 215', 'Sol kapı çizik'],
  ['is not taken for the next one', '/dashboard', '', ''],
])('the vehicle that was chosen before the phone ended the app %s', async (_, address, plate, words) => {
  const caption = ({ screen }: App) => screen.getByLabelText('Açıklama (opsiyonel)');
  const first = await startApp({ as: 'owner', at: '/photos/capture' });
  await first.screen.getByLabelText('Araç *').click();
  await first.screen.getByRole('dialog').getByText('34 CYR 215').click();
  await caption(first).fill('Sol kapı çizik');
  const app = await restartApp(first, { as: 'owner', address });
  if (address === '/dashboard') void app.router.push('/photos/capture');
  await expect.element(caption(app)).toBeVisible();
  // Something restored late would slip past the second case, which expects empty fields.
  await app.atRest();
  // The plate "34 CYR 215" has ten characters; what the field shows after it is left out.
  await expect.poll(() => app.screen.getByLabelText('Araç *').element().textContent?.slice(0, 10)).toBe(plate);
  await expect.element(caption(app)).toHaveValue(words);
});

test('what was thrown away on a page that has stayed open can be had again, with its vehicle', async () => {
  const app = await startApp({ as: 'owner', at: '/dashboard' });
  const { screen, router, phone, atRest } = app;
  void router.push('/photos/capture');
  await screen.getByLabelText('Araç *').click();
  await screen.getByRole('dialog').getByText('34 CYR 215').click();
  const caption = screen.getByLabelText('Açıklama (opsiyonel)');
  await caption.fill('Sol kapı çizik');
  await atRest();
  const later = AppClock.now().add({ minutes: 15 });
  // The clock is replaced at once; what replace returns runs when the test ends and puts the old
  // clock back.
  onTestFinished(AppClock.replace(() => later));
  phone.resume();
  await expect.element(screen.getByText(/^Kaydedilmemişti/)).toBeVisible();
  // Discarding clears the form, and the undo after it must bring back the vehicle along with the
  // caption.
  await tap(app, 'Sil');
  await expect.element(caption).toHaveValue('');
  await tap(app, 'Geri al');
  await expect.element(caption).toHaveValue('Sol kapı çizik');
  await expect.element(screen.getByLabelText('Araç *')).toHaveTextContent('34 CYR 215');
});

test('who may not manage vehicles shares no photo with the customer', async () => {
  const app = await open({ as: 'accounting' });
  app.phone.pictures.push(picture());
  await tap(app, 'Galeri');
  await expect.element(app.screen.getByRole('button', { name: 'Fotoğraf türünü değiştir: Ön' })).toBeVisible();
  // The page offers no switch for sharing at all, and the photo is stored as not shared.
  expect(app.screen.getByRole('switch').elements()).toEqual([]);
  expect(app.world.photos).toMatchObject([{ is_shareable: false }]);
});

test.each([
  ['camera_access_denied', 'Kamera', /^Kamera izni verilmedi/],
  ['photo_access_denied', 'Galeri', /^Galeri izni verilmedi/],
  ['', 'Kamera', /^Kamera\/galeri açılamadı/],
  ['', 'Galeriden Toplu Yükle', /^Galeri kullanılamıyor/],
])('a phone that gives no picture (%s, %s) is told', async (code, name, says) => {
  const app = await open();
  // An error with an empty message, so that the code alone can decide what is said.
  const refuse = () => Promise.reject(Object.assign(new Error(), { code }));
  // Both ways to a picture refuse, whichever the button uses. The last case expects words that
  // pickFailureText does not have, so choosing several has a text of its own.
  installPlatform({ picturePicker: { pick: refuse, choose: refuse } });
  await tap(app, name);
  await expect.element(app.screen.getByText(says)).toBeVisible();
});
