import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { Repetition } from '~/core/network/repeatLost';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';
import { type installMemoryPlatform, memoryLauncher } from '~/testing/memoryPlatform';
import { demoWorld } from '../../../../backend/world';

type PhoneLocation = ReturnType<typeof installMemoryPlatform>['location'];

/** The page of a vehicle that stands outside, in a place with coordinates. */
async function openParking() {
  const world = demoWorld();
  const place = world.parkingPlaces.find(({ latitude, released_at }) => latitude !== null && !released_at)!;
  const app = await startApp({ as: 'employee', at: `/vehicles/${place.vehicle_id}/parking`, world });
  const { screen } = app;
  await expect.element(screen.getByText('Güncel Konum')).toBeVisible();
  const places = () => world.parkingPlaces.filter(({ vehicle_id }) => vehicle_id === place.vehicle_id);
  return { ...app, places, button: (name: string | RegExp) => screen.getByRole('button', { name }) };
}

test('a place is noted once, although the reply was lost, until the vehicle leaves it', async () => {
  const { screen, backend, network, places, button } = await openParking();
  const note = screen.getByLabelText('Not (opsiyonel)');
  const before = places().length;
  await note.fill('Anahtar üzerinde');
  await button('Konumu Kaydet').click();
  await expect.element(screen.getByText(/^Konum için park alanı seçin, adres girin/)).toBeVisible();

  await button(/^Park alanı/).click();
  await button('Yan sokak').click();
  await screen.getByLabelText('Adres / yer tarifi').fill('Duvar dibi');
  network.intercept = async (request) => {
    if (request.method === 'POST') await backend.fetch(request);
    return new Response('', { status: 502 });
  };
  await button('Konumu Kaydet').click();
  await expect.poll(places).toHaveLength(before + 1);
  await expect.element(button('Konumu Kaydet')).toBeEnabled();
  await expect.element(note).toHaveValue('Anahtar üzerinde');
  network.intercept = undefined;
  await button('Konumu Kaydet').dblClick();
  await expect.element(screen.getByText('Park konumu kaydedildi.')).toBeVisible();
  await expect.element(note).toHaveValue('');
  await expect.element(screen.getByText('Duvar dibi')).toBeVisible();
  await expect.element(button(/^Park alanı.*Alan seçilmedi/)).toBeVisible();
  expect(places().slice(before)).toMatchObject([{ parking_zone_id: 3, location_note: 'Anahtar üzerinde' }]);

  Repetition.pausesMs = [0];
  network.intercept = ({ method }) => {
    network.deaf = method === 'POST';
    return undefined;
  };
  await button('Aracı Park Yerinden Al').click();
  await expect.element(screen.getByText('Park kaydı kapatıldı.')).toBeVisible();
  await expect.element(screen.getByText('Aracın aktif park kaydı yok.')).toBeVisible();
  expect(places().every(({ released_at }) => released_at)).toBe(true);
});

test('the position of the phone is sent as it was taken, unless it is taken away again', async () => {
  const { screen, world, places, button } = await openParking();
  for (const step of ['Kabul et', undefined]) {
    await button('Konumumu Baz Al').click();
    if (step) await button(step).click();
    await expect.element(screen.getByText('GPS: 41.00820, 28.97840')).toBeVisible();
    if (step) await button('Kaldır').click();
  }
  await button('Konumu Kaydet').click();
  await expect.element(screen.getByText('Park konumu kaydedildi.')).toBeVisible();
  expect(places().at(-1)).toMatchObject({ latitude: 41.0082, longitude: 28.9784, parking_zone_id: null });
  expect(world.requests.findLast(({ method }) => method === 'POST')?.body).toEqual({
    latitude: 41.0082,
    longitude: 28.9784,
  });
});

test.each<[Partial<PhoneLocation>, answer: string | undefined, message: RegExp]>([
  [{ enabled: false }, undefined, /^Konum servisi kapalı/],
  [{ allowed: 'deniedForever' }, undefined, /^Konum izni kalıcı reddedilmiş/],
  [{}, 'Şimdi değil', /^Konum alınmadı; park yerini elle/],
  [{ answer: 'denied' }, 'Kabul et', /^Konum izni verilmedi/],
  [{ position: undefined }, 'Kabul et', /^Konum alınamadı\. Açık alanda/],
])('a phone with %j, and "%s" to the question', async (state, answer, message) => {
  const { screen, phone, button } = await openParking();
  Object.assign(phone.location, state);
  await button('Konumumu Baz Al').click();
  if (answer) await button(answer).click();
  await expect.element(screen.getByText(message)).toBeVisible();
  await expect.element(button('Konumumu Baz Al')).toBeEnabled();
});

test('the place is shown by a map application, else on the web', async () => {
  const { screen, phone, button } = await openParking();
  await button('Haritada Aç').click();
  expect(phone.launched).toEqual(['geo:41.0082,29.1587?q=41.0082,29.1587(Park%20Konumu)']);

  let takes = /^https:/;
  const opened: string[] = [];
  installPlatform({ urlLauncher: memoryLauncher(async (url) => takes.test(url) && opened.push(url) > 0) });
  await button('Haritada Aç').click();
  await expect.poll(() => opened).toEqual([expect.stringMatching(/\/maps\/search\/\?api=1&query=41\.0082,29\.1587$/)]);
  takes = /^$/;
  await button('Haritada Aç').click();
  await expect.element(screen.getByText('Harita uygulaması açılamadı.')).toBeVisible();
});

test('what is typed outlives a reload that fails, and a zone that is given up is not sent', async () => {
  const { screen, network, container, world, places, button } = await openParking();
  await button(/^Park alanı/).click();
  await button('Yan sokak').click();
  await screen.getByLabelText('Adres / yer tarifi').fill('Arka bahçe');
  network.down = true;
  bumpDataVersionRef(container);
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  network.down = false;
  world.parkingZones.pop();
  bumpDataVersionRef(container);
  await expect.element(button(/^Park alanı.*Alan seçilmedi/)).toBeVisible();
  await button('Konumu Kaydet').click();
  await expect.element(screen.getByText('Park konumu kaydedildi.')).toBeVisible();
  expect(places().at(-1)).toMatchObject({ parking_zone_id: null, address_text: 'Arka bahçe' });
});
