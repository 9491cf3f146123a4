/*
 * Drives the photo fill through the whole app against a demo world and a simulated phone. Each
 * test opens a page with openForm, queues pictures, presses the fill button and then checks the
 * screen, the stored consent and the recorded requests. The recognition answer sits on the world
 * object, so a test can swap it between two presses. Consent starts out unset, and tests that are
 * not about asking for it write 'granted' into the preferences first.
 */
import { expect, test } from 'vitest';
import { installPlatform, platform } from '~/platform';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/**
 * The preferences key under which the answer is stored; tests both seed it and read it back.
 */
const CONSENT = 'vehicle_ai_consent.1.1';

/** Opens the form of a vehicle of which only the plate is known, or another page, on a phone that takes photos. */
async function openForm(
  recognizedVehicle: Readonly<Record<string, unknown>>,
  at = '/vehicles/1/edit',
  tours: 'due' | 'seen' = 'seen',
) {
  const world = demoWorld();
  // Leaves the first vehicle with its plate but none of the details a photo could fill in.
  Object.assign(world.vehicles[0]!, { brand: '', model: '', year: null, color: null });
  world.recognizedVehicle = recognizedVehicle;
  const app = await startApp({ as: 'owner', at, world, tours });
  const canvas = new OffscreenCanvas(800, 600);
  // Nothing is drawn, but some browsers refuse convertToBlob on a canvas that has no rendering
  // context.
  canvas.getContext('2d');
  const photo = await canvas.convertToBlob({ type: 'image/jpeg' });
  const photos = async (count: number) => {
    // Every queued picture is written as a temporary file of its own, so a test queues as many as
    // it expects to be taken.
    for (let i = 0; i < count; i++) app.phone.pictures.push(await platform.temporaryFiles.write(photo));
  };
  // Counts at the moment of the call, so it can be asked again after each step.
  const sent = () => world.requests.filter(({ path }) => path.endsWith('/vehicles/recognize')).length;
  return { ...app, photos, sent, fill: app.screen.getByRole('button', { name: 'Fotoğrafla doldur' }) };
}

test('no photo is sent before the member agrees; then it fills the form, which is saved with it', async () => {
  const { screen, phone, world, photos, sent, fill } = await openForm({
    is_vehicle: true,
    brand: 'Renault',
    model: 'Clio',
    confidence: 'low',
    candidates: [
      { brand: 'Renault', model: 'Clio' },
      { brand: 'Dacia', model: 'Sandero' },
    ],
  });
  // One picture is enough for two presses, because the first press ends at the refusal.
  await photos(1);
  await fill.click();
  await screen.getByRole('button', { name: 'Aydınlatma metnini oku' }).click();
  await expect.element(screen.getByRole('heading', { name: 'Aydınlatma Metni' }).first()).toBeVisible();
  await screen.getByRole('button', { name: 'Geri' }).click();
  await screen.getByRole('button', { name: 'Elle gireceğim' }).click();
  // The refusal is stored, yet the next press asks again: only a granted consent skips the dialog.
  await expect.poll(() => phone.preferences.entries.get(CONSENT)).toBe('denied');

  await fill.click();
  await screen.getByRole('button', { name: 'İzin ver' }).click();
  await expect.element(screen.getByText('Emin değilim, kontrol edin')).toBeVisible();
  // One request after both presses shows that the refused one sent nothing.
  expect([phone.preferences.entries.get(CONSENT), sent()]).toEqual(['granted', 1]);
  await screen.getByRole('button', { name: 'Dacia Sandero' }).click();
  await expect.element(screen.getByLabelText('Marka')).toHaveValue('Dacia');
  // The unsure label is on two marks even after a candidate was picked, as low confidence holds
  // for the whole recognition.
  await expect.element(screen.getByRole('img', { name: 'Emin değilim, kontrol edin' })).toHaveLength(2);

  await screen.getByRole('button', { name: 'Güncelle' }).click();
  await expect.element(screen.getByText('Araç güncellendi.')).toBeVisible();
  const { body } = world.requests.findLast(({ method }) => method === 'PUT')!;
  expect(body).toMatchObject({ brand: 'Dacia', model: 'Sandero', recognition_id: expect.any(Number) });
});

test('the tour of the suggestions waits until there are some', async () => {
  // Passing undefined keeps the default page while the tours are set to due.
  const { screen, world, phone, photos, fill, atRest } = await openForm({ is_vehicle: false }, undefined, 'due');
  phone.preferences.entries.set(CONSENT, 'granted');
  await photos(2);
  await fill.click();
  await expect.element(screen.getByText('Fotoğrafta araç bulunamadı')).toBeVisible();
  // Absence proves something only once the app has settled; checked earlier, the card might merely
  // not be there yet.
  await atRest();
  expect(document.querySelector('[data-key="tour-card"]')).toBeNull();
  // A brand is now filled in, which gives the tour something to point at, so the second press
  // brings it up.
  world.recognizedVehicle = { is_vehicle: true, brand: 'Renault' };
  await fill.click();
  await expect.element(screen.getByText(/^Aracın fotoğrafını çek/)).toBeVisible();
});

test('consent is taken back in the settings; where the phone does not store that, the switch says so', async () => {
  const { screen, phone, router, photos, sent, fill } = await openForm({ is_vehicle: true, brand: 'Renault' });
  phone.preferences.entries.set(CONSENT, 'granted');
  void router.push('/settings');
  const consent = screen.getByRole('switch', { name: 'Fotoğrafla araç tanıma' });
  await expect.element(consent).toBeChecked();

  const { preferences } = platform;
  const full = () => Promise.reject(new Error('The phone is full'));
  installPlatform({ preferences: Object.assign(Object.create(preferences), { set: full }) });
  await consent.click();
  await expect.element(screen.getByText('Kaydedilemedi. Tekrar deneyin.')).toBeVisible();
  await expect.element(consent).toBeChecked();
  // All the same, no photo goes out unasked.
  void router.push('/vehicles/1/edit');
  await photos(1);
  await fill.click();
  // The dialog comes up although 'granted' is still what the phone has stored: the failed
  // withdrawal counts until the app ends.
  await expect.element(screen.getByRole('dialog', { name: 'Fotoğrafla araç tanıma' })).toBeVisible();
  await screen.getByRole('button', { name: 'Elle gireceğim' }).click();

  installPlatform({ preferences });
  void router.push('/settings');
  await consent.click();
  await expect.element(consent).not.toBeChecked();
  // Two visits to the settings and one declined dialog later, no recognition request has gone out.
  expect([phone.preferences.entries.get(CONSENT), sent()]).toEqual(['denied', 0]);
});

test('in an intake, the plate on the photo is looked up at once, and a new vehicle knows its recognition', async () => {
  const { screen, phone, world, photos, fill } = await openForm({ is_vehicle: true, brand: 'Renault' }, '/intake');
  phone.preferences.entries.set(CONSENT, 'granted');
  await photos(1);
  // The plate reaches the form as text found on the picture; the recognition answer holds only a
  // brand.
  phone.textOnPictures.push({ text: '34 ABC 123', box: { left: 100, top: 400, right: 300, bottom: 440 } });
  await fill.click();
  await expect.element(screen.getByText('Yeni plaka — araç ve müşteri birlikte kaydedilir.')).toBeVisible();
  await expect.element(screen.getByLabelText('Marka')).toHaveValue('Renault');

  await screen.getByRole('checkbox', { name: /KVKK/ }).click();
  await screen.getByRole('button', { name: 'Kaydet ve iş emri aç' }).click();
  // Polled, because the request follows the click only after some asynchronous work.
  await expect
    .poll(() => world.requests.find(({ method, path }) => method === 'POST' && path === '/api/vehicles'))
    .toMatchObject({
      body: { plate: '34 ABC 123', brand: 'Renault', recognition_id: expect.any(Number) },
    });
});
