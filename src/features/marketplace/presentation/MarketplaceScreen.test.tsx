/*
 * Runs the showcase screen as the owner against a demo backend and checks both what is shown and
 * what the backend holds afterwards. Tests bend the network through an intercept, which answers a
 * request itself or returns undefined to let it pass, and through switches that lose replies or
 * cut the connection. Pictures are queued on the phone before the gallery is opened.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Repetition } from '~/core/network/repeatLost';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './MarketplaceScreen';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Reads are left out, so what remains is what the screen tried to change.
 */
const written = ({ world }: App, path = '/marketplace/') =>
  world.requests.filter((request) => request.method !== 'GET' && request.path.includes(path));

test('what is typed is saved whole, and is still there after a refusal', async () => {
  const world = demoWorld();
  const app = await startApp({ as: 'owner', at: '/marketplace', world });
  const { screen, network } = app;
  const about = screen.getByRole('textbox', { name: 'Hakkında' });
  await about.fill('Her marka, aynı gün.');
  await screen.getByRole('textbox', { name: 'Başka hizmet ekle' }).fill('Klasik araç');
  // The dot in 1.250 separates thousands, so 1250 is saved. 12.5 can't be read as a price; that
  // line is the one the message counts below, and it is missing from the saved prices.
  await screen.getByRole('textbox', { name: /^Diğer hizmetler/ }).fill('Rot ayarı = 1.250\nBalans = 12.5');
  await screen.getByRole('textbox', { name: 'Blok', exact: true }).fill('C Blok');

  // Refuses each save until the intercept is taken away. The error is keyed by the field's name,
  // which is how it finds its place on the form.
  network.intercept = (request) =>
    request.method === 'PUT'
      ? Response.json({ message: 'x', errors: { address_block: ['Blok bulunamadı.'] } }, { status: 422 })
      : undefined;
  const save = screen.getByRole('button', { name: 'Profili Kaydet' });
  const year = screen.getByRole('textbox', { name: 'Kuruluş yılı' });
  // 12 is no founding year, so the save ends with the focus in that field. It has to be emptied
  // before the server's refusal can be seen.
  await year.fill('12');
  await save.click();
  await expect.element(year).toHaveFocus();
  await year.fill('');
  await save.click();
  const refusal = screen.getByText('Blok bulunamadı.');
  await expect.element(refusal.first()).toBeVisible();
  await screen.getByRole('textbox', { name: 'Blok', exact: true }).fill('D Blok');
  network.intercept = undefined;

  // A colleague has been there in the meantime.
  world.showcase.warranty_text = '3 yıl garanti';
  // Two quick taps must make one write.
  await save.dblClick();
  await expect.element(screen.getByText(/güncellendi\. 1 fiyat satırı/)).toBeVisible();
  // The refused save was answered by the intercept and does not count among the backend's
  // requests, so this one is the double tap's.
  expect(written(app)).toHaveLength(1);
  // The warranty text was changed behind the screen's back and must survive: a save may not write
  // back an old value for a field nobody touched here.
  expect(world.showcase).toMatchObject({
    about: 'Her marka, aynı gün.',
    address_block: 'D Blok',
    warranty_text: '3 yıl garanti',
    services: expect.arrayContaining(['Motor mekaniği', 'Klasik araç']),
    working_hours: { pazartesi: '09:00-18:30' },
  });
  expect(world.showcase.service_prices.map(({ service, from_try }) => [service, from_try])).toEqual([
    ['Yağ ve filtre', 1850],
    ['Ön fren balatası', 1400],
    ['Rot ayarı', 1250],
  ]);
  await expect.element(about).toHaveValue('Her marka, aynı gün.');
});

test('an ad that would go dark is asked about before the showcase is', async () => {
  const app = await startApp({ as: 'owner', at: '/marketplace' });
  const { screen, world, network } = app;
  // Gives the workshop a live ad with a minute left, which is what makes the screen ask before
  // unpublishing.
  network.intercept = (request) =>
    request.url.endsWith('/my-boosts/summary')
      ? Response.json({ data: { live: [{ boost_type: 'homepage_featured', remaining_seconds: 60 }] } })
      : undefined;
  const published = screen.getByRole('switch', { name: /^Vitrin yayında/ });
  await published.click();
  await screen.getByRole('button', { name: 'Vazgeç' }).click();
  // A write sent in spite of the cancelling might still be under way; the check for none means
  // something only once the app has come to rest.
  await app.atRest();
  expect(written(app)).toEqual([]);
  await published.click();
  await screen.getByRole('button', { name: 'Yayından kaldır' }).click();
  await expect.element(screen.getByText('Vitrin yayında değil')).toBeVisible();
  expect(world.showcase.is_published).toBe(false);
});

test('photos: one that fails does not hold up the others; the second becomes the cover', async () => {
  const { screen, phone, world, network } = await startApp({ as: 'owner', at: '/marketplace' });
  const picture = () => URL.createObjectURL(new Blob(['x'], { type: 'image/jpeg' }));
  phone.pictures.push(picture(), picture(), picture());
  let sent = 0;
  // The count goes up for uploads alone, because && stops at other addresses. The second of three
  // fails, the first and third arrive.
  network.intercept = (request) =>
    request.url.endsWith('/profile/photos') && ++sent === 2 ? Response.json({}, { status: 500 }) : undefined;
  await screen.getByRole('button', { name: 'Fotoğraf ekle' }).click();
  await screen.getByRole('button', { name: /^Galeri/ }).click();
  await expect.element(screen.getByText('2 fotoğraf eklendi, 1 yüklenemedi.')).toBeVisible();

  // These are the two photos that arrived, so second is the third picture chosen. The cover is the
  // first in the list, hence the turned order at the end.
  const [first, second] = world.showcasePhotos.map(({ id }) => id);
  await screen.getByRole('button', { name: 'Fotoğraf 2' }).click();
  await screen.getByRole('button', { name: 'Kapak yap' }).click();
  await expect.element(screen.getByText('Kapak fotoğrafı değişti.')).toBeVisible();
  expect(world.showcasePhotos.map(({ id }) => id)).toEqual([second, first]);
});

test('photos for which there is no room left are counted', async () => {
  const world = demoWorld();
  // Ten of the twelve places are taken, so of five more pictures two fit and three are left over.
  for (let id = 1; id <= 10; id++) world.showcasePhotos.push({ id, business_id: 1 });
  const { screen, phone } = await startApp({ as: 'owner', at: '/marketplace', world });
  // Each picture gets its own bytes, because a picture is known by its content and not by its
  // address.
  const picture = (what: string) => URL.createObjectURL(new Blob([what], { type: 'image/jpeg' }));
  phone.pictures.push(...['a', 'b', 'c', 'd', 'e'].map(picture));
  await screen.getByRole('button', { name: 'Fotoğraf ekle' }).click();
  await screen.getByRole('button', { name: /^Galeri/ }).click();
  await expect.element(screen.getByText(/^2 fotoğraf eklendi.* 3 fotoğrafa yer kalmadı\.$/)).toBeVisible();
});

test('a photo whose reply was lost is there once, although it is chosen again', async () => {
  const { screen, phone, world, network } = await startApp({ as: 'owner', at: '/marketplace' });
  const former = world.showcasePhotos.length;
  const add = async (...shown: string[]) => {
    phone.pictures.push(...shown.map((what) => URL.createObjectURL(new Blob([what], { type: 'image/jpeg' }))));
    await screen.getByRole('button', { name: 'Fotoğraf ekle' }).click();
    await screen.getByRole('button', { name: /^Galeri/ }).click();
  };
  // The page has to be loaded before replies begin to get lost, or its own requests would suffer
  // too.
  await expect.element(screen.getByRole('button', { name: 'Fotoğraf ekle' })).toBeVisible();
  network.deaf = true;
  await add('the hall');
  await expect.element(screen.getByText(/^İnternet bağlantısı yok. Bağlantınızı/).last()).toBeVisible();
  network.deaf = false;
  // The hall comes second this time, yet is expected first below: it was stored on the first try
  // and is now recognised instead of being sent again. The message still counts both as added.
  await add('the lift', 'the hall');
  await expect.element(screen.getByText(/^2 fotoğraf eklendi/)).toBeVisible();
  const added = world.showcasePhotos.slice(former).map(({ file }) => file!.text());
  expect(await Promise.all(added)).toEqual(['the hall', 'the lift']);
});

test('what a switch or a deletion has done is shown at once, although a reply is lost and the page can not load anew', async () => {
  const world = demoWorld();
  world.showcasePhotos.push({ id: 1, business_id: 1 }, { id: 2, business_id: 1 });
  const { screen, network } = await startApp({ as: 'owner', at: '/marketplace', world });
  const emergency = screen.getByRole('switch', { name: /^Acil işlere bakıyorum/ });
  await expect.element(emergency).not.toBeChecked();
  // Repeats a lost request without a pause, so the test does not wait.
  Repetition.pausesMs = [0];
  let writes = 0;
  network.intercept = ({ method }) => {
    // Reads stay open for good, so whatever changes on screen from here on can come only from the
    // replies to writes.
    if (method === 'GET') return new Promise(() => {});
    // Only the first write loses its reply. That is the switch being turned on; its repetition is
    // the second write and gets through.
    network.deaf = writes++ === 0;
    return undefined;
  };
  await emergency.click();
  await expect.element(emergency).toBeChecked();
  await emergency.click();
  await expect.element(emergency).not.toBeChecked();
  expect(world.showcase.emergency_service).toBe(false);

  await screen.getByRole('button', { name: 'Kapak fotoğrafı' }).click();
  await screen.getByRole('button', { name: 'Sil' }).click();
  await screen.getByRole('dialog').getByRole('button', { name: 'Sil' }).click();
  // Two photos less the deleted one, out of twelve places.
  await expect.element(screen.getByText('1/12')).toBeVisible();

  await screen.getByRole('button', { name: /^Sanayi sitesi seçin/ }).click();
  await screen.getByText('Listede yok').click();
  await screen.getByRole('textbox', { name: 'Sanayi sitesinin adı' }).fill('Yeni Sanayi');
  await screen.getByRole('button', { name: 'Doğrulamaya gönder' }).click();
  await expect.element(screen.getByText('Talebiniz alındı; doğrulama bekliyor.')).toBeVisible();
  await screen.getByRole('button', { name: 'Talebi geri çek' }).click();
  await expect.element(screen.getByText('Talebiniz geri çekildi.')).toBeVisible();
  // The form is back although the membership can't be read again: the withdrawal itself has put
  // "none" in its place.
  await expect.element(screen.getByRole('button', { name: 'Doğrulamaya gönder' })).toBeVisible();
});

test('emergency hours survive a tap beside their sheet and a lost connection', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/marketplace' });
  await screen.getByRole('button', { name: /^Acil hizmet saatleri/ }).click();
  const sheet = screen.getByRole('dialog');
  await sheet.getByRole('switch', { name: 'Pazar', exact: true }).click();
  // Escape must not throw away the switched day; the same sheet is used again right after.
  await userEvent.keyboard('{Escape}');
  network.down = true;
  await sheet.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  network.down = false;
  await sheet.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText('Acil hizmet saatleri kaydedildi.')).toBeVisible();
  // Sunday was switched on without choosing times, which means the whole day. As one day has
  // hours, the others are written as closed instead of being left out.
  expect(world.showcase.emergency_hours).toMatchObject({ pazar: '00:00-00:00', pazartesi: 'kapalı' });
});
