/*
 * Drives the settings page in a running app, found by its Turkish labels as a user would find it,
 * and looks at the demo server's data or the phone's storage where the screen can't tell. Each
 * test starts an app of its own, so no test depends on another. Locators search anew each time
 * they are used, which is why one made before a sign-out still works after the next sign-in.
 * Expectations on elements and polls repeat until they hold or time out.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { AppClock } from '~/core/utils/AppClock';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { photoUploadsProvider } from '~/features/photos/photoUploadsProvider';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Needs the login page to be open and ends on the settings page. The exact match matters for the
 * password: otherwise a label that merely contains the word would match as well.
 */
async function signInAt({ screen }: App, loginName: string) {
  await screen.getByLabelText('E-posta veya Telefon').fill(loginName);
  await screen.getByLabelText('Şifre', { exact: true }).fill('ravelo123');
  await screen.getByRole('button', { name: 'Giriş Yap' }).click();
  await screen.getByRole('button', { name: 'Ayarlar' }).click();
}

test('two people who share a phone each find their own theme again, and no word to the other', async () => {
  const app = await startApp({ as: 'owner', at: '/settings' });
  const dark = app.screen.getByRole('radio', { name: 'Koyu' });
  const signOut = app.screen.getByRole('button', { name: 'Çıkış Yap' });
  await dark.click();
  // Puts up a message about the first member's work, which must be gone after the sign-out and not
  // greet the next person.
  app.container.read(snackMessengerProvider).show({ content: 'Yeni Müşteri: Kaydedilemedi.' });
  await signOut.click();
  await expect.element(app.screen.getByText('Yeni Müşteri: Kaydedilemedi.')).not.toBeInTheDocument();
  await signInAt(app, 'emre@aydinoto.example');
  await app.screen.getByRole('radio', { name: 'Sistem' }).click();
  await signOut.click();
  await signInAt(app, 'kemal@aydinoto.example');
  // Holds only if the choice is kept by member: one theme for the whole phone would now be Sistem,
  // the second member's.
  await expect.element(dark).toBeChecked();
});

test('what waits of a member is counted before a sign-out throws it away; a colleague loses nothing', async () => {
  const keptAt = AppClock.now();
  const left = (member: string) => {
    const forms = { '': { entered: { 'Ad Soyad *': { value: 'Aliye Ak' } } } };
    // Turned into JSON twice: the record is already a text when the object around it becomes one.
    const stored = {
      keptAt: keptAt.epochMilliseconds,
      record: JSON.stringify({ page: { location: '/customers/new' }, forms }),
    };
    return [`open_forms.${member}.run`, JSON.stringify(stored)] as const;
  };
  // Both members have a form waiting, and 2@1 a photo record too. The one who signs in is 1@1, so
  // nothing of 2@1 may be counted or deleted.
  const { screen, container, router, phone } = await startApp({
    as: 'owner',
    at: '/settings',
    stored: ['1@1', '2@1'].map(left),
    files: [['photo-uploads/2@1/c/record', new Blob([JSON.stringify({ keptAt })])]],
  });
  const uploads = container.read(photoUploadsProvider.controller);
  // With the one form of 1@1, these two photos make the "2 fotoğraf, 1 form" of the question
  // below.
  for (const uuid of ['a', 'b']) void uploads.keep({ uuid, photo: VehiclePhoto.fromJson({ id: uuid, vehicle_id: 1 }) });
  const signOut = screen.getByRole('button', { name: 'Çıkış Yap' });
  const question = screen.getByText('2 fotoğraf, 1 form henüz gönderilmedi. Çıkış yaparsanız silinir.');
  await signOut.click();
  await expect.element(question).toBeVisible();
  await screen.getByRole('button', { name: 'Vazgeç' }).click();
  // Whoever declines must be able to sign out later and must still have both photos.
  await expect.element(signOut).toBeEnabled();
  expect(uploads.unsent).toHaveLength(2);

  await signOut.click();
  await screen.getByRole('button', { name: 'Yine de Çık' }).click();
  // Polled one after the other, as files and forms may still be going when the login page is
  // already there. What remains in the end is the colleague's alone.
  await expect.poll(() => router.current?.path).toBe('/login');
  await expect.poll(() => [...phone.keptFiles.files.keys()]).toEqual(['photo-uploads/2@1/c/record']);
  const forms = () => [...phone.secureStore.entries.keys()].filter((key) => key.startsWith('open_forms.'));
  await expect.poll(forms).toEqual(['open_forms.2@1.run']);
});

test('glove mode makes room for gloves at once', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/settings' });
  // A function, so that each poll measures the button anew; a height read once would stay that of
  // the time before the switch.
  const height = () => screen.getByRole('button', { name: 'Çıkış Yap' }).element().getBoundingClientRect().height;
  await screen.getByRole('switch', { name: 'Eldiven Modu' }).click();
  await expect.poll(height).toBeGreaterThanOrEqual(64);
});

test('the search finds settings by their section and by words in capitals, and the way out stays', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/settings' });
  const search = screen.getByRole('textbox');
  const workshop = screen.getByText('Aydın Oto Servis');
  const vibration = screen.getByRole('switch', { name: 'Titreşim' });

  // The label of the section that holds the vibration switch, in capitals; the workshop's card
  // lies in another section and has to go.
  await search.fill('UYGULAMA');
  await userEvent.keyboard('{Enter}');
  // Results follow the typing, so Enter has nothing to send and merely takes the focus off the
  // field.
  await expect.element(search).not.toHaveFocus();
  await expect.element(workshop).not.toBeInTheDocument();
  await expect.element(vibration).toBeVisible();

  // The dotted capital İ is the hard part: a plain toLowerCase turns it into an i with a combining
  // dot, which doesn't equal the i of "bilgileri".
  await search.fill('İŞLETME BİLGİLERİ');
  await expect.element(workshop).toBeVisible();
  await expect.element(vibration).not.toBeInTheDocument();

  // Matches nothing, so the empty notice shows, while the footer with the sign-out stays because
  // it isn't an entry.
  await search.fill('denizaltı');
  await expect.element(screen.getByText('Bu aramayla eşleşen ayar yok.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Çıkış Yap' })).toBeVisible();

  await screen.getByRole('button', { name: 'Temizle' }).click();
  await expect.element(workshop).toBeVisible();
});

test('a card is found by each of its tiles, also by one that is not for this workshop', async () => {
  const world = demoWorld();
  // Set before the start, so that the app never sees this workshop with its capabilities; without
  // them the tile Cihazlarım isn't drawn.
  world.businesses[0]!.platform_capabilities = {};
  const { screen } = await startApp({ as: 'owner', at: '/settings', world });
  const points = screen.getByRole('button', { name: /^Puanlarım/ });
  const contracts = screen.getByRole('button', { name: /^Sözleşmeler/ });
  const search = screen.getByRole('textbox');

  // The title of the hidden tile still finds its group: the neighbours appear and the tile itself
  // doesn't.
  await search.fill('cihazlarım');
  await expect.element(contracts).not.toBeInTheDocument();
  await expect.element(points).toBeVisible();
  await expect.element(screen.getByText('Cihazlarım')).not.toBeInTheDocument();

  await search.fill('sözleşmeler');
  await expect.element(points).not.toBeInTheDocument();
  await expect.element(contracts).toBeVisible();
});

test("the workshop's profile keeps what was typed until it is saved, and leaves a colleague's change alone", async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/settings' });
  await screen.getByRole('button', { name: /^Aydın Oto Servis/ }).click();
  // The blanks around the name are meant to go: the server must end up with the bare name.
  await screen.getByLabelText('İşletme Adı').fill(' Aydın Garaj ');
  // Changed on the server while the form is open. Saving the name must not write back the older
  // number that the form was opened with.
  world.businesses[0]!.phone = '02125550199';
  const save = screen.getByRole('button', { name: 'Kaydet' });
  network.down = true;
  await save.click();
  await expect.element(screen.getByText(/^İşletme bilgisi kaydedilemedi\. /)).toBeVisible();
  network.down = false;
  // Nothing is typed again after the failure, so this succeeds only if the form has kept the name.
  await save.click();
  // The colleague's number on the page shows that it follows the server's data and not just what
  // was typed here.
  await expect.element(screen.getByText('Ümraniye/İstanbul • 0212 555 01 99')).toBeVisible();
  await expect.element(save).not.toBeInTheDocument();
  expect(world.businesses[0]).toMatchObject({ name: 'Aydın Garaj', phone: '02125550199' });
});

test('an account goes with its password only, and the last words outlive the session', async () => {
  const { screen, world } = await startApp({ as: 'manager', at: '/settings' });
  await screen.getByRole('button', { name: 'Hesabımı Sil' }).click();
  const dialog = screen.getByRole('dialog');
  const remove = dialog.getByRole('button', { name: 'Hesabımı Sil' });
  const password = dialog.getByLabelText('Şifreniz');
  await expect.element(remove).toBeDisabled();
  await password.fill('yanlış');
  await remove.click();
  await expect.element(screen.getByText('Hesap silinemedi. Şifre hatalı.')).toBeVisible();
  // The refused password stays in the field, so a slip can be corrected instead of typed anew.
  await expect.element(password).toHaveValue('yanlış');
  await password.fill('ravelo123');
  await remove.click();
  // The message has to be visible although the session it came from has ended; the login field
  // below proves that it has.
  await expect.element(screen.getByText('Hesabınız silindi.')).toBeVisible();
  await expect.element(screen.getByLabelText('E-posta veya Telefon')).toBeVisible();
  expect(world.users).toHaveLength(3);
});
