/*
 * Plays a customer's visits to the account settings on a started app, clicking and typing as a
 * person would, then checks the text on the page and what `world` holds. Each test gets its own
 * app from `start`, signed in as customer 1. Failures are brought about on purpose:
 * `network.intercept` answers requests itself, `network.down` and `network.deaf` break the
 * connection, and emptying `world.customerTokens` ends the session. These switches stay as set
 * until a test changes them back.
 */
import { expect, test } from 'vitest';
import { installPlatform } from '~/platform';
import { restartApp, startApp } from '~/testing/app';

/**
 * `press` and `type` take the last match, because a dialog repeats words of the page beneath it:
 * "Ad soyad" names both a tile and the field it opens.
 */
async function start(customer?: number) {
  const app = await startApp({ mode: 'customer', customer, at: '/m/hesap/ayarlar' });
  const { screen } = app;
  const press = (name: string | RegExp) => screen.getByRole('button', { name }).last().click();
  const type = (label: string, text: string) => screen.getByLabelText(label, { exact: true }).last().fill(text);
  const see = (text: string | RegExp) => expect.element(screen.getByText(text)).toBeVisible();
  return { ...app, press, type, see };
}

test('name and phone change everywhere; a refusal stays in the dialog with what was typed', async () => {
  const { press, type, see, network, world, screen } = await start(1);
  await press(/^Ad soyad/);
  // Trimmed, this is the single letter "Z", below the two that a name needs, so the dialog turns
  // it down before anything is sent.
  await type('Ad soyad', ' Z ');
  await press('Kaydet');
  await see('Adını yaz.');
  // The dialog is expected to show the text under `errors`, not the general `message`.
  const refusal = { message: 'x', errors: { name: ['Bu ad kullanılamıyor.'], phone: ['Bu ad kullanılamıyor.'] } };
  network.intercept = ({ method }) => (method === 'PATCH' ? Response.json(refusal, { status: 422 }) : undefined);
  await type('Ad soyad', 'Zeynep Kaya');
  await press('Kaydet');
  await see('Bu ad kullanılamıyor.');
  network.intercept = undefined;
  // Nothing is typed again before this press, so the save can only succeed with the new name if
  // the dialog kept it after the refusal.
  await press('Kaydet');
  await see('Adın güncellendi.');
  await expect.element(screen.getByRole('button', { name: 'Ad soyad Zeynep Kaya' })).toBeVisible();

  await press(/^Telefon/);
  await type('Telefon', '');
  await press('Kaydet');
  await see('Telefonun kaldırıldı.');
  // An emptied phone field ends up as null in the account, not as an empty string.
  expect(world.customerAccounts[0]).toMatchObject({ name: 'Zeynep Kaya', phone: null });
});

test('an e-mail switch shows the wish at once, and after a failure what the server has', async () => {
  const { screen, see, world, network } = await start(1);
  const campaigns = screen.getByRole('switch', { name: /^Kampanyalar/ });
  await campaigns.click();
  await expect.poll(() => world.customerAccounts[0]?.mailsOff).toEqual(['campaigns']);
  await expect.element(campaigns).not.toBeChecked();
  // The switch is disabled until its save and the refresh after it are done. Waiting here keeps
  // the second click from landing on a disabled switch, and the network from failing during the
  // first change.
  await expect.element(campaigns).toBeEnabled();
  network.down = true;
  await campaigns.click();
  await see(/^Sunucuya ulaşılamadı/);
  // The second click wished for on, but the server still has off from the first one, so off is
  // what must come back.
  await expect.element(campaigns).not.toBeChecked();
});

test('the address changes with a code from both; a reply that is lost on the way does not ask for new ones', async () => {
  const { screen, press, type, see, world, router, network } = await start(1);
  await press(/^E-posta zeynep/);
  await type('Yeni e-posta', 'yeni@example.com');
  await type('Şifren', 'ravelo123');
  await press('Kod gönder');
  // Five digits, one short of the six that the form asks for.
  await type('Yeni adrese gelen kod', '11111');
  await press('Onayla');
  await see('Yeni adrese gelen 6 haneli kodu yaz.');
  await press('Kodları yeniden gönder');
  await see('Yeni kodlar istendi. Önceki kodlar artık geçmez.');
  await expect.element(screen.getByLabelText('Yeni adrese gelen kod')).toHaveValue('');
  // The codes are read only now, after the resend, since it made the earlier ones void.
  await type('Yeni adrese gelen kod', world.mailedCodes.get('new-email:yeni@example.com')!);
  await type('Şu anki adrese gelen kod', world.mailedCodes.get('old-email:zeynep@example.com')!);
  // From here replies get lost, so the page reports a failure although the change may have gone
  // through. Pressing again with the same codes must then end in success.
  network.deaf = true;
  await press('Onayla');
  await see(/^Sunucuya ulaşılamadı/);
  network.deaf = false;
  await press('Onayla');
  await see('E-posta adresin değişti.');
  await expect.poll(() => router.current?.path).toBe('/m/hesap/ayarlar');
  await see('yeni@example.com');
});

test('who asks for new codes after the phone has ended the app is led to the password, which they take', async () => {
  const app = await start(1);
  await app.press(/^E-posta zeynep/);
  await app.type('Yeni e-posta', 'yeni@example.com');
  await app.type('Şifren', 'ravelo123');
  await app.press('Kod gönder');
  await app.see(/^Yeni adresine ve şu anki adresine/);
  // The helpers in `app` are bound to the screen from before the restart, so the rest works on the
  // new `screen`. The typed password did not outlive the restart, which is why a resend has to ask
  // for it.
  const { screen } = await restartApp(app, { mode: 'customer', customer: 1 });
  await screen.getByRole('button', { name: 'Kodları yeniden gönder' }).click();
  await expect.element(screen.getByText('Şifreni yaz.')).toBeVisible();
  await screen.getByLabelText('Şifren').fill('ravelo123');
  await screen.getByRole('button', { name: 'Kod gönder' }).click();
  await expect.element(screen.getByLabelText('Yeni adrese gelen kod')).toBeVisible();
});

test('a copy of the records is shared, or saved where the phone shares no files', async () => {
  const { press, type, phone } = await start(1);
  const exportRecords = async () => {
    await press(/^Verilerimin kopyasını al/);
    await type('Şifren', 'ravelo123');
    await press('Hazırla');
  };
  await exportRecords();
  await press(/^Paylaş$/);
  await expect.poll(() => phone.shared[0]?.file?.name).toBe('ravelo-verilerim.json');
  expect(JSON.parse(await phone.shared[0]!.file!.text()).account.email).toBe('zeynep@example.com');

  // With a share that rejects, the file has to arrive among the saved ones under the same name,
  // and no "Paylaş" is pressed this time.
  installPlatform({ shareSheet: { share: () => Promise.reject(new Error('no files')) } });
  await exportRecords();
  await expect.poll(() => phone.saved[0]?.name).toBe('ravelo-verilerim.json');
});

test('a session that the server has ended asks to sign in', async () => {
  const { press, type, see, world } = await start(1);
  await press(/^Şifre değiştir/);
  // The session ends while the dialog is already open, so it is the save that finds out. Closing
  // the dialog then uncovers the sign-in prompt that has taken the place of the settings.
  world.customerTokens.clear();
  await type('Şu anki şifre', 'ravelo123');
  await type('Yeni şifre', 'yepyeni99');
  await press('Kaydet');
  await press('Vazgeç');
  await see('Giriş yapman gerekiyor');
});
