/*
 * Runs the garage in the whole customer app against a simulated backend and looks at both the
 * screen and the stored world. Most of the cases are about replies that go missing, come late or
 * come with an error, and about what must survive them. A test steers the network through deaf and
 * intercept, where an interceptor that gives undefined lets the request through. Changes made
 * straight in world stand for what happens on the server without the app knowing.
 */
import { expect, onTestFinished, test } from 'vitest';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { installPlatform, platform } from '~/platform';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../../backend/world';
import { customerSessionProvider } from '../../session/customerSessionProvider';

/**
 * Signs in as customer 1, so the tests start past the login unless they end the session
 * themselves.
 */
const open = (at: string) => startApp({ mode: 'customer', customer: 1, at });

// The plate is first refused as a duplicate, then changed, sent, and sent again after a lost
// reply. The second sending must update the vehicle that the first has made, not add another or be
// refused as a duplicate.
test('a vehicle whose reply was lost is there once, as it was typed last', async () => {
  const { screen, world, network, router } = await open('/m/garaj');
  await screen.getByRole('button', { name: 'Araç ekle' }).click();
  const plate = screen.getByLabelText('Plaka');
  await plate.fill('34 zyn 415');
  const save = screen.getByRole('button', { name: 'Kaydet', exact: true });
  await save.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Bu plaka zaten araçlarında var.');
  await expect.element(plate).toBeInvalid();
  await plate.fill('06 abc 12');
  await expect.element(plate).toBeValid();
  // Stands for a lost reply: the form sees an unreachable server although the vehicle may have
  // been saved.
  network.deaf = true;
  await save.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Sunucuya ulaşılamadı');
  network.deaf = false;
  await screen.getByLabelText('Takma ad (isteğe bağlı)').fill('Yeni');
  await save.click();
  await expect.poll(() => router.current?.path).toBe('/m/garaj');
  await expect.element(screen.getByText('06 ABC 12')).toBeVisible();
  // toMatchObject also compares the length of arrays, so a second vehicle with this plate would
  // fail here. The nickname shows that the later input won.
  expect(world.garage.filter(({ plate_display }) => plate_display === '06 ABC 12')).toMatchObject([
    { nickname: 'Yeni' },
  ]);
});

// A retry must not blank the page: while it runs, the button is disabled and the old failure stays
// readable.
test('why the garage could not be loaded stands there until the next answer', async () => {
  const { screen, network, router } = await open('/m');
  const isGarage = ({ url }: Request) => url.endsWith('/garage');
  network.intercept = (request) => (isGarage(request) ? Response.json({}, { status: 500 }) : undefined);
  router.go('/m/garaj');
  await expect.element(screen.getByText('Araçlar yüklenemedi')).toBeVisible();
  // The promise's executor runs at once and replaces this empty function, so answer is the real
  // one by the time it is called.
  let answer = () => {};
  const held = new Promise<undefined>((resolve) => {
    answer = () => resolve(undefined);
  });
  // The request hangs on held, and once that resolves to undefined it goes on to the backend as
  // usual.
  network.intercept = (request) => (isGarage(request) ? held : undefined);
  const retry = screen.getByRole('button', { name: 'Tekrar dene' });
  await retry.click();
  await expect.element(retry).toBeDisabled();
  await expect.element(screen.getByText('Araçlar yüklenemedi')).toBeVisible();
  answer();
  await expect.element(screen.getByText('Kırmızı')).toBeVisible();
});

// The missing retry button matters as much as the accept button, since trying again can't help
// before the terms are accepted. Accepting must then bring up the vehicle's page without further
// steps.
test('while new terms wait, a vehicle offers nothing but to accept them', async () => {
  const { screen, world, router } = await open('/m/garaj');
  await expect.element(screen.getByText('Kırmızı')).toBeVisible();
  // Set after the garage has loaded, so the app learns of the new terms only from a later request.
  world.customerAccounts.find(({ id }) => id === 1)!.pending = ['terms'];
  router.go('/m/garaj/1');
  const accept = screen.getByRole('button', { name: 'Okudum, onaylıyorum' });
  await expect.element(accept).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Tekrar dene' })).not.toBeInTheDocument();
  await accept.click();
  await expect.element(screen.getByText('Servis geçmişi', { exact: true })).toBeVisible();
});

// A 504 doesn't tell whether the change arrived. Here it did, and the page has to show the new
// nickname and not a failure.
test('what was saved although a gateway has given up counts as saved', async () => {
  const { screen, network, backend } = await open('/m/garaj/1');
  await screen.getByRole('button', { name: 'Düzenle' }).click();
  await screen.getByLabelText('Takma ad (isteğe bağlı)').fill('Kiraz');
  network.intercept = async (request) => {
    if (request.method !== 'PATCH') return undefined;
    // The backend really carries out the change; only its answer is thrown away and replaced by
    // the 504.
    await backend.fetch(request);
    return new Response(undefined, { status: 504 });
  };
  await screen.getByRole('button', { name: 'Değişiklikleri kaydet' }).click();
  await expect.element(screen.getByText('Kiraz')).toBeVisible();
});

// Walks through one page in a single session, so each step starts from what the one before has
// left.
test("a vehicle's page: a date, a lower reading, a reminder sent twice, a link that the clipboard refuses", async () => {
  const { screen, world, network } = await open('/m/garaj/1');
  await screen.getByRole('button', { name: 'Kasko tarihini sil' }).click();
  await expect.element(screen.getByText('Tarih silindi.')).toBeVisible();
  await expect.element(screen.getByText('Tarih girilmedi')).toBeVisible();

  await screen.getByRole('button', { name: 'Güncelle', exact: true }).click();
  // Lower than the last reading, so the first save only raises the question. The same number
  // passes once it is marked as a correction.
  await screen.getByLabelText('Göstergedeki km').fill('80000');
  await screen.getByRole('button', { name: 'Kaydet', exact: true }).click();
  await expect.element(screen.getByText(/^Bu, son kayıttan düşük\. Son kayıt: [\d.]+ km$/)).toBeVisible();
  await screen.getByText('Düzeltme (önceki kayıt yanlıştı)').click();
  await screen.getByRole('button', { name: 'Kaydet', exact: true }).click();
  await expect.element(screen.getByText('80.000 km')).toBeVisible();

  await screen.getByRole('button', { name: 'Hatırlatma ekle', exact: true }).click();
  await screen.getByRole('button', { name: 'Lastik değişimi', exact: true }).click();
  // 95000 is sent but its reply is lost, then 96000 is sent from the same form. The stored list
  // must end as 90,000 and 96,000, without a 95,000 between them.
  await screen.getByLabelText('Km', { exact: true }).fill('95000');
  network.deaf = true;
  await screen.getByRole('button', { name: 'Kaydet', exact: true }).click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Sunucuya ulaşılamadı');
  network.deaf = false;
  await screen.getByLabelText('Km', { exact: true }).fill('96000');
  await screen.getByRole('button', { name: 'Kaydet', exact: true }).click();
  await expect.element(screen.getByText(/96\.000 km/)).toBeVisible();
  expect(world.garageReminders.map(({ due_km }) => due_km)).toEqual([90_000, 96_000]);

  // What installPlatform returns runs when the test has finished, so the refusing clipboard
  // doesn't leak into other tests. The rest of the clipboard is kept as it was.
  onTestFinished(installPlatform({ clipboard: { ...platform.clipboard, write: () => Promise.reject(new Error()) } }));
  await screen.getByRole('button', { name: 'Paylaşım bağlantısı oluştur' }).click();
  await screen.getByRole('button', { name: 'Oluştur', exact: true }).click();
  await expect.element(screen.getByText('Paylaşım bağlantısı oluşturuldu.')).toBeVisible();
  // The empty object matches the share that was there before; the second is the new one, with
  // photos off because the dialog starts that way.
  expect(world.garageShares).toMatchObject([{}, { include_photos: false }]);
});

// 90000 is lower than the 900000 whose reply was lost, which would normally raise the question
// about a lower reading. As the form is only correcting its own unanswered entry, it must save
// straight away.
test('a mistyped reading whose reply was lost is corrected without a question', async () => {
  const { screen, network, world } = await open('/m/garaj/1');
  await screen.getByRole('button', { name: 'Güncelle', exact: true }).click();
  const km = screen.getByLabelText('Göstergedeki km');
  const save = screen.getByRole('button', { name: 'Kaydet', exact: true });
  await km.fill('900000');
  network.deaf = true;
  await save.click();
  await expect.element(screen.getByText(/^Sunucuya ulaşılamadı\./)).toBeVisible();
  network.deaf = false;
  await km.fill('90000');
  await save.click();
  await expect.element(screen.getByText('Km kaydedildi.')).toBeVisible();
  expect(world.garage.find(({ id }) => id === 1)?.odometer?.km).toBe(90_000);
});

// What was typed before the session ended has to wait for its owner. Another account that signs in
// on the same page finds no such vehicle, and the first one gets its text back and can save it.
test('a session that runs out takes nothing that was typed, and shows the next vehicle owner none of it', async () => {
  const { screen, world, container } = await open('/m/garaj/1/duzenle');
  const [zeynep] = world.customerAccounts;
  // The copy differs in id, email and name only, so signIn can use one password for both accounts.
  world.customerAccounts.push({ ...zeynep!, id: 99, email: 'ali@example.com', name: 'Ali' });
  const signIn = async (email: string) => {
    const session = await container.read(customerAccountRepositoryProvider).login(email, 'ravelo123');
    await container.read(customerSessionProvider.controller).signIn(session);
  };
  const nickname = screen.getByLabelText('Takma ad (isteğe bağlı)');
  await nickname.fill('Kiraz');
  // Ends the session on the server alone; the app still believes in it until the next save is
  // turned down.
  world.customerTokens.clear();
  await screen.getByRole('button', { name: 'Değişiklikleri kaydet' }).click();
  await expect.element(screen.getByText('Araçlarını bir yerde tut')).toBeVisible();
  await signIn('ali@example.com');
  await expect.element(screen.getByText('Bu araç garajında yok')).toBeVisible();
  await signIn('zeynep@example.com');
  await expect.element(nickname).toHaveValue('Kiraz');
  await screen.getByRole('button', { name: 'Değişiklikleri kaydet' }).click();
  // Polled because the click returns before the save has reached the world.
  await expect.poll(() => world.garage[0]?.nickname).toBe('Kiraz');
});

// The terms are pending before the app starts, so the very first load of the garage meets them,
// not a later step as in the vehicle test above.
test('new terms are accepted where they hold somebody up', async () => {
  const world = demoWorld();
  world.customerAccounts[0]!.pending = ['terms'];
  const { screen } = await startApp({ mode: 'customer', customer: 1, world, at: '/m/garaj' });
  await screen.getByRole('button', { name: 'Okudum, onaylıyorum' }).click();
  await expect.element(screen.getByText('Kırmızı')).toBeVisible();
});
