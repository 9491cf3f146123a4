/*
 * Takes the customer form through the running app, from typing to the rows that the demo backend
 * ends up with. The tests make the network lose replies, fail or wait, and compare what the page
 * says with what was sent, which `writes` picks from the request log. Where a test needs a
 * particular customer, it changes the row before the start; id 25 stands at index 24.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Keeps the bodies in the order of the log and leaves out the reads, so comparing the whole list
 * also shows that nothing was sent twice.
 */
const writes = ({ world }: App) =>
  world.requests
    .filter(({ method, path }) => method !== 'GET' && path.includes('/customers'))
    .map(({ body }) => body as Record<string, unknown>);

test('a new customer is checked, sent once and found in the list', async () => {
  const app = await startApp({ as: 'owner', at: '/customers' });
  const { screen } = app;
  await screen.getByRole('button', { name: 'Yeni Müşteri' }).click();
  const save = screen.getByRole('button', { name: 'Müşteriyi Kaydet' });
  // Each value fails narrowly: the name has two letters without its spaces, and the phone has ten
  // digits but only nine after the leading zero.
  await screen.getByLabelText('Ad Soyad *').fill(' Al ');
  await screen.getByLabelText('Telefon *').fill('0532 111 22 3');
  await screen.getByRole('textbox', { name: 'E-posta' }).fill('aliye@posta');
  await save.click();
  // All three messages come from one click, so the check does not stop at the first field that
  // fails.
  for (const error of ['Ad soyad girin', 'Geçerli telefon girin', 'Geçerli e-posta girin']) {
    await expect.element(screen.getByText(error)).toBeVisible();
  }

  await screen.getByLabelText('Ad Soyad *').fill(' Aliye Ak ');
  await screen.getByLabelText('Telefon *').fill('0532 111 22 33');
  await screen.getByRole('textbox', { name: 'E-posta' }).fill(' ');
  // The second click falls into the save that the first one started. The list of writes below must
  // still have a single entry.
  await save.dblClick();
  await expect.element(screen.getByText('Müşteri kaydedildi.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Aliye Ak 0532 111 22 33' })).toBeVisible();
  // The names arrive trimmed, and the optional fields left blank arrive as null.
  expect(writes(app)).toEqual([
    {
      full_name: 'Aliye Ak',
      phone: '0532 111 22 33',
      secondary_phone: null,
      email: null,
      note: null,
      kvkk_consent: false,
      marketing_consent: false,
    },
  ]);
});

test('a new customer whose reply was lost is not made twice, and takes over what was corrected since', async () => {
  const { screen, network, world } = await startApp({ as: 'owner', at: '/customers' });
  const before = world.customers.length;
  await screen.getByRole('button', { name: 'Yeni Müşteri' }).click();
  const name = screen.getByLabelText('Ad Soyad *');
  const save = screen.getByRole('button', { name: 'Müşteriyi Kaydet' });
  await name.fill('Alye Ak');
  await screen.getByLabelText('Telefon *').fill('0532 111 22 33');
  await screen.getByRole('textbox', { name: 'Not' }).fill('Sabah aransın.');
  // The server still carries out the request, but its reply does not arrive. That is why the form
  // reports a failure while the number of customers has grown by one.
  network.deaf = true;
  await save.click();
  await expect.element(screen.getByText(/^Kaydedilemedi\. /)).toBeVisible();
  expect(world.customers).toHaveLength(before + 1);

  network.deaf = false;
  // Only the name changes, not the phone. `newCustomer` takes the input for another person only
  // when both differ, so this save updates the row already made.
  await name.fill('Aliye Ak');
  await screen.getByRole('textbox', { name: 'Not' }).fill('');
  await save.click();
  await expect.element(screen.getByRole('button', { name: 'Aliye Ak 0532 111 22 33' })).toBeVisible();
  // Null and an empty text both count as a cleared note here.
  const made = world.customers.slice(before).map(({ full_name, note }) => [full_name, note || 'none']);
  expect(made).toEqual([['Aliye Ak', 'none']]);
});

test('what is cleared in the form is cleared at the server', async () => {
  const world = demoWorld();
  // Gives the form a note to clear.
  Object.assign(world.customers[24]!, { note: 'Sabah aransın.' });
  const app = await startApp({ as: 'owner', at: '/customers/25/edit', world });
  // A space stands for an emptied field, since `entered` trims before it sends.
  for (const name of ['İkinci Telefon', 'E-posta', 'Not']) await app.screen.getByRole('textbox', { name }).fill(' ');
  await app.screen.getByRole('button', { name: 'Güncelle' }).click();
  await expect.element(app.screen.getByText('Müşteri güncellendi.')).toBeVisible();
  // The second phone and the note must go out as empty strings: left out, they would not tell the
  // server to clear anything. The consent was not touched and stays as it was.
  expect(writes(app)).toMatchObject([{ secondary_phone: '', email: null, note: '', kvkk_consent: true }]);
});

test('a withdrawn marketing consent comes back only with a word that it was given again', async () => {
  const app = await startApp({ as: 'owner', at: '/customers/6/edit' });
  const { screen } = app;
  const marketing = screen.getByRole('switch', { name: 'Yorum ricası ve kampanya onayı alındı' });
  const again = screen.getByRole('checkbox', { name: 'Müşteriden yeniden izin aldım' });
  const save = screen.getByRole('button', { name: 'Güncelle' });
  const note = 'Müşteri bu izni 4 Kasım 2025 tarihinde e-postadaki bağlantıyla geri aldı.';
  await expect.element(screen.getByText(note)).toBeVisible();
  // The note about the withdrawal is there from the start, but the checkbox waits until the switch
  // is turned on.
  await expect.element(again).not.toBeInTheDocument();

  // Switches on, ticks, switches off and on again. The tick from the first round must be gone by
  // the second.
  await marketing.click();
  await again.click();
  await marketing.click();
  await expect.element(again).not.toBeInTheDocument();
  await marketing.click();
  await expect.element(again).not.toBeChecked();
  await save.click();
  // Without the tick the save is refused, and the form stays open for another try.
  await expect.element(screen.getByText(/^Kaydedilemedi\. Müşteri bu izni geri almıştı/)).toBeVisible();
  await screen.getByRole('button', { name: 'Kapat' }).click();

  await again.click();
  await save.click();
  await expect.element(screen.getByText('Müşteri güncellendi.')).toBeVisible();
  const [refused, accepted] = writes(app);
  expect(refused).toMatchObject({ marketing_consent: true });
  // The unconfirmed request leaves the property out altogether instead of sending false.
  expect(refused).not.toHaveProperty('marketing_consent_reobtained');
  expect(accepted).toMatchObject({ marketing_consent: true, marketing_consent_reobtained: true });
});

test('whoever may not edit customers corrects the contact of their own new one, and nothing of others', async () => {
  const world = demoWorld();
  // A note that this user's form does not show, to see whether saving loses it.
  Object.assign(world.customers[29]!, { note: 'Kapıda bekler.' });
  const app = await startApp({ as: 'employee', at: '/customers/30/edit', world });
  const { screen, router } = app;
  await expect.element(screen.getByText(/^Kendi açtığınız müşterinin/)).toBeVisible();
  await expect.element(screen.getByLabelText('Not')).not.toBeInTheDocument();
  await screen.getByLabelText('Ad Soyad *').fill('Burcu Sarıca');
  await screen.getByRole('button', { name: 'Güncelle' }).click();
  await expect.element(screen.getByText('Müşteri güncellendi.')).toBeVisible();
  // The hidden note and consent travel with the new name. Had the form sent blanks for the fields
  // it hides, they would have been wiped.
  expect(writes(app)).toMatchObject([{ full_name: 'Burcu Sarıca', note: 'Kapıda bekler.', kvkk_consent: true }]);
  // Nobody has shown it to them.
  expect(world.customers[29]!.phone).toBe('05445550130');

  // Customer 1 is not one that this user has just entered, so the page offers no field at all.
  router.go('/customers/1/edit');
  await expect.element(screen.getByText('Yetkiniz yok')).toBeVisible();
  await expect.element(screen.getByRole('textbox')).not.toBeInTheDocument();
});

test('a customer without a phone, as an intake may leave one, can be changed all the same', async () => {
  const world = demoWorld();
  // `Object.assign` returns the row itself, so `row` shows what the backend writes to it later.
  const row = Object.assign(world.customers[0]!, { phone: null });
  const { screen } = await startApp({ as: 'owner', at: '/customers/1/edit', world });
  // The empty phone would fail as a new entry. It passes because it is what was stored, and it
  // must still be null afterwards.
  await screen.getByLabelText('Not').fill('Sabah aransın.');
  await screen.getByRole('button', { name: 'Güncelle' }).click();
  await expect.element(screen.getByText('Müşteri güncellendi.')).toBeVisible();
  expect(row).toMatchObject({ phone: null, note: 'Sabah aransın.' });
});

test('who gave no name has an empty field for it, and is called as before until somebody fills it in', async () => {
  const world = demoWorld();
  // A phone number in place of the name is what a customer is called who gave none.
  const row = Object.assign(world.customers[29]!, { full_name: '0544 555 01 30' });
  const { screen, router } = await startApp({ as: 'employee', at: '/customers/30', world });
  await expect.element(screen.getByRole('heading', { name: 'Müşteri', exact: true })).toBeVisible();
  // Opens the form anew for each round and expects the name field to be empty. The button going
  // away shows that the save has ended and the form has closed, so the row can be read after that.
  const save = async (name: string) => {
    router.go('/customers/30/edit');
    await expect.element(screen.getByLabelText('Ad Soyad')).toHaveValue('');
    await screen.getByLabelText('Ad Soyad').fill(name);
    await screen.getByRole('button', { name: 'Güncelle' }).click();
    await expect.element(screen.getByRole('button', { name: 'Güncelle' })).not.toBeInTheDocument();
  };
  // With nothing typed, `entered` falls back to the name the customer already had.
  await save('');
  expect(row.full_name).toBe('0544 555 01 30');
  await save('Burcu Sarı');
  expect(row.full_name).toBe('Burcu Sarı');
});

test('a save that fails keeps what was typed; one that ends after the form has closed still shows', async () => {
  const { screen, network, backend } = await startApp({ as: 'owner', at: '/customers/1' });
  await screen.getByRole('button', { name: 'Düzenle' }).click();
  const name = screen.getByLabelText('Ad Soyad *');
  const save = screen.getByRole('button', { name: 'Güncelle' });
  await name.fill('Ahmet Yıldız');
  // Here the request fails outright, and the typed name has to outlive the failure for the next
  // try.
  network.down = true;
  await save.click();
  await expect.element(screen.getByText(/^Kaydedilemedi\. .* bağlantı gelince yeniden kaydedin\.$/)).toBeVisible();
  await expect.element(name).toHaveValue('Ahmet Yıldız');
  await screen.getByRole('button', { name: 'Kapat' }).click();

  network.down = false;
  const delay = Promise.withResolvers<void>();
  // Holds back only the PUT until `delay` resolves and then passes it to the backend, so the form
  // can be left while the save is still under way.
  network.intercept = (request) =>
    request.method === 'PUT' ? delay.promise.then(() => backend.fetch(request)) : undefined;
  await save.click();
  await screen.getByRole('button', { name: 'Geri' }).click();
  // The old name shows that nothing is taken over before the server has answered; the new one
  // follows once the reply is let through.
  await expect.element(screen.getByRole('heading', { name: 'Ahmet Yılmaz' })).toBeVisible();
  delay.resolve();
  await expect.element(screen.getByRole('heading', { name: 'Ahmet Yıldız' })).toBeVisible();
  // Opened again, the form must start from the saved customer and not from the one it was first
  // opened with.
  await screen.getByRole('button', { name: 'Düzenle' }).click();
  await expect.element(name).toHaveValue('Ahmet Yıldız');
});

test('a customer that could not be loaded can be asked for again', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/customers/999/edit' });
  await expect.element(screen.getByText('Müşteri bulunamadı.')).toBeVisible();
  // The customer comes into being only after the first look, so the retry has to ask the server
  // again to find it.
  world.customers.push({ ...world.customers[0]!, id: 999 });
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByLabelText('Ad Soyad *')).toHaveValue('Ahmet Yılmaz');
});
