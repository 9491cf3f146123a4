/*
 * Plays, in a real browser, what becomes of half-filled forms when the phone ends the app, the
 * session changes hands or time passes. Most tests start the app at a page, enter something,
 * restart it through restartApp, which hands on the phone and the backend's world, and then look
 * at the fields or at what lies in the secure store and among the kept files. Time is moved by
 * replacing AppClock, which must be put back after the test. Absence can be judged only once the
 * app is at rest, because an empty field or a missing notice is also what a page shows before its
 * form has come back. The last table opens no page and checks by a session alone which stored
 * records survive.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { AppClock } from '~/core/utils/AppClock';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { restartApp, startApp } from '~/testing/app';
import { type SessionOptions, startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { demoWorld } from '../../../backend/world';
import { keptFormsProvider } from './KeptForms';
// Their code is there before the first test begins to wait for it.
import '~/features/customer_app/activity/presentation/BookingScreen';
import '~/features/customer_app/business_application/presentation/BusinessApplicationScreen';
import '~/features/customer_app/quotes/presentation/NewQuoteScreen';
import '~/features/marketplace/presentation/MarketplaceScreen';
import '~/features/photos/presentation/PhotoCaptureScreen';
import '~/features/service_orders/presentation/DeliveryScreen';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Given to the start and to the restart alike, so that the same member comes back. The const
 * assertion keeps the literal types, from which FormCase builds its union.
 */
const OWNER = { as: 'owner' } as const;
const CUSTOMER = { mode: 'customer', customer: 1 } as const;
/**
 * Without quotes or backslashes, so that it reads the same inside a record that is JSON within
 * JSON. Searching the store for it as plain text works for that reason.
 */
const TYPED = 'Sağ kapı çizik, boyası da atmış.';

/** As earlier versions wrote it down. */
const FORMER = JSON.stringify({
  address: '/customers/new',
  forms: { '["","/customers/new","1@1"]': { 'Ad Soyad *': { before: '""', value: 'Aliye Ak' } } },
});

/**
 * The exact name keeps 'Çek' from also matching 'Fotoğraf Çek / Ekle'; for a regular expression it
 * has no effect. Of several matches the last in the document is taken, which is the one on a page
 * or sheet added on top.
 */
const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
/**
 * A name given as text matches as a part too, so 'Not' would also find 'Notlar'. The locator is
 * looked up anew at each use and may therefore be held across a restart.
 */
const field = (label: string) => page.getByRole('textbox', { name: label }).last();
/**
 * Random content makes any two pictures differ. The bytes are text and no real image, whatever
 * their type says.
 */
const picture = () => URL.createObjectURL(new Blob([crypto.randomUUID()], { type: 'image/jpeg' }));

/**
 * Gives back a function and presses nothing yet, so that it can stand in a table of cases and be
 * run more than once. For use on the spot it needs a second pair of brackets.
 */
const openFrom = (button: string | RegExp, option: string) => async () => {
  await tap(button);
  await tap(option);
};

/**
 * One page on which a camera can be opened from a form. Where keepsPhotos is set, a photo is taken
 * before the app ends and has to come back along with the text.
 */
interface FormCase {
  readonly start: typeof OWNER | typeof CUSTOMER;
  readonly at: string;
  readonly label: string;
  readonly openCamera: () => Promise<void>;
  readonly keepsPhotos?: boolean;
}

const quote = {
  at: '/m/teklifler/yeni',
  label: 'Derdini anlat',
  openCamera: openFrom('Fotoğraf ekle', 'Kamerayla çek'),
};
const booking = { at: '/m/isletme/aydin-oto-servis/randevu', label: 'Not', openCamera: () => tap('Çek') };
const caption = { at: '/photos/capture?vehicleId=1', label: 'Açıklama', openCamera: () => tap('Kamera') };
const showcase = { at: '/marketplace', label: 'Hakkında', openCamera: openFrom('Fotoğraf ekle', 'Kamera') };

/**
 * Here the camera is opened to fill in the form itself, and two later tests use the same page for
 * a form whose stored values can change beneath it.
 */
const vehicle = { at: '/vehicles/1/edit', label: 'Notlar', openCamera: openFrom('Fotoğrafla doldur', 'İzin ver') };

test.each<FormCase>([
  { start: CUSTOMER, ...quote, keepsPhotos: true },
  { start: CUSTOMER, ...booking, keepsPhotos: true },
  { start: OWNER, ...caption },
  { start: OWNER, ...showcase },
  { start: OWNER, ...vehicle },
])('a phone that ends the app behind its camera costs nothing of $at', async (form) => {
  const { start, at, label, openCamera, keepsPhotos } = form;
  const app = await startApp({ ...start, at });
  // The first visit to the camera succeeds with the queued picture, so that a finished photo lies
  // in the form before the second visit is cut short.
  if (keepsPhotos) {
    app.phone.pictures.push(picture());
    await openCamera();
  }
  await field(label).fill(TYPED);
  // From here on the chooser does not return, so the restart comes while the page is still waiting
  // for its picture.
  app.phone.chooser.staysOpen = true;
  await openCamera();
  const { phone, router } = await restartApp(app, start);
  await expect.element(field(label)).toHaveValue(TYPED);
  if (keepsPhotos) await expect.element(page.getByRole('button', { name: /kaldır$/i })).toBeVisible();
  // They go from the phone with the form.
  expect(phone.keptFiles.files.size).toBe(keepsPhotos ? 1 : 0);
  // The record lies in the secure store, so the one file counted above is the photo itself. With
  // the page taken off the stack its form is given up, and the count has to fall from 1 to 0 in
  // the two cases with photos. The deletion runs on after the call, hence the poll.
  router.remove(router.stack.state.at(-1)!.id);
  await expect.poll(() => phone.keptFiles.files.size).toBe(0);
});

test.each([
  ['/orders/162/delivery', 'Teslim Notu', 'Teslim Fotoğrafı Ekle'],
  ['/orders/167/intake', 'Kilometre *', 'Fotoğraf Çek / Ekle'],
])('what was typed in %s before its photos were taken is there once it is opened', async (at, label, takePhotos) => {
  const app = await startApp({ ...OWNER, at });
  // The intake page has its fields once a template is chosen; the delivery page has no such step.
  if (at.endsWith('intake')) await openFrom(/^Kabul şablonu/, 'Araç kabul (standart)')();
  await field(label).fill('118400');
  await tap(takePhotos);
  app.phone.chooser.staysOpen = true;
  await tap('Kamera');
  const { router } = await restartApp(app, OWNER);
  // The restart opens the page that was on top, which is the camera's and not the form's. What was
  // typed beneath must wait until its own page is opened again.
  await expect.poll(() => router.current?.path).toBe('/photos/capture');
  void router.push(at);
  await expect.element(field(label)).toHaveValue('118400');
});

test('what a colleague has changed meanwhile is not written over by a form that comes back', async () => {
  const app = await startApp({ ...OWNER, at: vehicle.at });
  await field(vehicle.label).fill(TYPED);
  app.phone.chooser.staysOpen = true;
  await vehicle.openCamera();
  const stored = app.world.vehicles.find(({ id }) => id === 1)!;
  // Changed directly in the backend's world, after the form was kept and before it comes back. A
  // form that restored all its fields would bring the old colour with it.
  stored.color = 'Mor';
  await restartApp(app, OWNER);
  await expect.element(field(vehicle.label)).toHaveValue(TYPED);
  // The two fields now have different sources: the notes come from the kept form, the colour from
  // the server.
  await expect.element(page.getByLabelText('Renk')).toHaveValue('Mor');
  await tap('Güncelle');
  await expect.element(page.getByText('Araç güncellendi.')).toBeVisible();
  // This is the object that was looked up before the restart, so it shows the saved values because
  // the backend changes its vehicles in place.
  expect(stored).toMatchObject({ notes: TYPED, color: 'Mor' });
});

test('a booking whose reply was lost before the phone ended the app is still one', async () => {
  const app = await startApp({ ...CUSTOMER, at: booking.at });
  const { world, network, phone } = app;
  const before = world.appointmentRequests.length;
  await tap(/^\d\d:\d\d$/);
  // The request arrives and is carried out, but its reply is lost. The app has to treat the
  // booking as failed although the server has it.
  network.deaf = true;
  await tap(/randevu al$/);
  await expect.element(page.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  network.deaf = false;
  phone.chooser.staysOpen = true;
  await booking.openCamera();
  const { router } = await restartApp(app, CUSTOMER);
  await tap(/randevu al$/);
  await expect.poll(() => router.current?.path).toBe('/m/randevular');
  // Sent twice, stored once: with 3 requests before, there must be 4 and not 5. The second sending
  // therefore has to be recognisable as the first one after a restart.
  expect(world.appointmentRequests).toHaveLength(before + 1);
});

test('a customer whose reply was lost before the phone ended the app is still one, as corrected since', async () => {
  const app = await startApp({ ...OWNER, at: '/customers/new' });
  const { world, network } = app;
  const before = world.customers.length;
  await field('Ad Soyad *').fill('Nuri Yaman');
  await field('Telefon *').fill('0532 111 22 33');
  network.deaf = true;
  await tap('Müşteriyi Kaydet');
  await expect.element(page.getByText(/^Kaydedilemedi/)).toBeVisible();
  network.deaf = false;
  await restartApp(app, OWNER);
  await expect.element(field('Ad Soyad *')).toHaveValue('Nuri Yaman');
  // The correction is made after the first sending has reached the server, so the second must
  // change that customer and not add another.
  await field('Ad Soyad *').fill('Nuri Yamaner');
  await tap('Müşteriyi Kaydet');
  // The slice leaves the customers added by this test. Matching against an array also compares its
  // length, so a second entry would fail as surely as the old name.
  await expect.poll(() => world.customers.slice(before)).toMatchObject([{ full_name: 'Nuri Yamaner' }]);
});

test('an application goes on at its last step, with its pictures and the proved number', async () => {
  const app = await startApp({ ...CUSTOMER, at: '/m/isletme-hesabi' });
  const { phone, world } = app;
  await field('TC kimlik no').fill('10000000146');
  await field('Dükkân adı').fill('Arslan Oto');
  await openFrom(/^Meslek/, 'Kaportacı')();
  await tap('Kod gönder');
  await expect.element(field('Telefona gelen kod')).toBeVisible();
  // A map keeps the order of insertion, so the last value is the code sent most recently.
  await field('Telefona gelen kod').fill([...world.sentCodes.values()].at(-1)!.code);
  await tap('Doğrula');
  await expect.element(page.getByRole('img', { name: 'Doğrulandı' })).toBeVisible();
  await tap('Devam');
  await tap('Konumumu al');
  await expect.element(page.getByText('Konumun alındı')).toBeVisible();
  await openFrom(/^İlçe/, 'Adalar')();
  await field('Açık adres').fill('Sanayi Caddesi 4');
  await tap('Devam');
  await field('Vergi no').fill('1234567890');
  await field('Vergi dairesi').fill('Kadıköy');
  phone.pictures.push(picture());
  // Several pictures can be taken on this step, so the first button is addressed here, while tap
  // further down takes the last one. The only queued picture goes to this first place.
  await page.getByRole('button', { name: 'Çek' }).first().click();
  await expect.element(page.getByRole('button', { name: 'Kaldır' })).toBeVisible();
  phone.chooser.staysOpen = true;
  await tap('Çek');

  await restartApp(app, CUSTOMER);
  await expect.element(page.getByRole('button', { name: 'Kaldır' })).toBeVisible();
  // Sent straight from the restored step, with neither the number proved again nor an earlier step
  // visited.
  await tap('Başvuruyu gönder');
  await expect.element(page.getByText('Ekibimiz inceliyor')).toBeVisible();
  // The name comes from the first step and the tax number from the last, so this shows that the
  // steps out of sight were restored as well.
  expect(world.customerAccounts[0]?.application?.sent).toMatchObject({ name: 'Arslan Oto', tax_no: '1234567890' });
});

test('a form waits for its member while the session runs out, a colleague comes and goes, and weeks pass', async () => {
  // The replaced clock reads this variable at each call, so assigning to it is enough to let time
  // pass. The function that replace gives back restores the clock when the test ends, also when it
  // fails.
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  const notes = field(vehicle.label);
  // Waits for rest after the field is visible, because a kept form may still be on its way.
  // Without that, the check for an empty field could succeed too early.
  const open = async ({ router, atRest }: App) => {
    void router.push(vehicle.at);
    await expect.element(notes).toBeVisible();
    await atRest();
  };
  const app = await startApp({ ...OWNER, at: vehicle.at });
  await notes.fill(TYPED);
  await app.atRest();

  // The server no longer knows the session. It has run out and nobody has signed out, which is why
  // the form must stay.
  app.world.tokens.clear();
  // An Instant takes no days, as their length depends on a time zone, so they are given in hours:
  // 24 * 40 = 960. That is below the 60 days after which a form counts as abandoned.
  now = now.add({ hours: 24 * 40 });
  const colleague = await restartApp(app, { as: 'manager', address: '/' });
  await open(colleague);
  await expect.element(notes).toHaveValue('');
  await notes.fill('Jant çizik');
  await colleague.atRest();
  const auth = colleague.container.read(authControllerProvider.controller);
  // Signing out removes what this member has left and must not touch the form of the first, which
  // lies in the same store under another owner.
  await auth.logout();
  const kept = () => JSON.stringify([...colleague.phone.secureStore.entries]);
  await expect.poll(kept).not.toContain('Jant çizik');

  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(() => colleague.router.current?.path).toBe('/dashboard');
  await open(colleague);
  await expect.element(notes).toHaveValue(TYPED);
});

// The form for a new customer comes back after 20 minutes from anywhere, but not after 900, which
// are 15 hours. If the app starts on the page itself, even 30,000 minutes, almost 21 days, do not
// matter. A negative number stands for a clock that was ahead when the form was kept.
test.each([
  { when: 'a while later', minutes: 20, address: '/', words: 'Aliye Ak' },
  { when: 'the next morning', minutes: 900, address: '/', words: '' },
  { when: 'once a clock is put right that was ahead', minutes: -900, address: '/', words: '' },
  { when: 'weeks later, where the app was ended', minutes: 30_000, address: '/customers/new', words: 'Aliye Ak' },
])('$when, the form for a new customer holds "$words" of the last one', async ({ minutes, address, words }) => {
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  const name = field('Ad Soyad *');
  const app = await startApp({ ...OWNER, at: '/customers/new' });
  await name.fill('Aliye Ak');
  await app.atRest();
  now = now.add({ minutes });
  const { router, atRest, phone } = await restartApp(app, { ...OWNER, address });
  // A restart at the form's own address has the page open already, and pushing it again would lay
  // a second one over it.
  if (router.current?.path !== '/customers/new') void router.push('/customers/new');
  await expect.element(name).toBeVisible();
  // Needed for the cases that expect an empty field, since the field is empty as well before
  // anything is restored.
  await atRest();
  await expect.element(name).toHaveValue(words);
  // What does not come back waits for nothing.
  expect(JSON.stringify([...phone.secureStore.entries]).includes('Aliye Ak')).toBe(words !== '');
});

/** For a test in which it goes on. */
function replaceClock() {
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  // The minutes add up from call to call: two calls with 6 make 12. Nothing else moves this clock,
  // so the time between two steps of a test is exactly what was passed.
  return (minutes: number) => {
    now = now.add({ minutes });
  };
}

/**
 * 'Kaydedilmemişti' and 'Kaydedildi mi' share their beginning, so one locator serves for work that
 * was not saved and for work of which that is unknown. Its query answers at once and does not
 * wait, so the app has to be at rest before null means anything.
 */
const notice = page.getByRole('status').filter({ hasText: /^(Kayded|Silindi)/ });

test('a sum of nine days ago says that it was never saved, and gives way to what is stored by now', async () => {
  const pass = replaceClock();
  const at = '/orders/156/payment';
  const paid = field('Ödenen');
  const app = await startApp({ ...OWNER, at });
  await paid.fill('4150');
  await app.atRest();
  const order = app.world.serviceOrders.find(({ id }) => id === 156)!;
  // The server's sum changes after 4150 was typed, so the field has two candidates: the unsaved
  // 4150 and the stored 500.
  order.paid_amount = 500;
  pass(9 * 24 * 60);
  const { router, atRest } = await restartApp(app, { ...OWNER, address: '/' });
  void router.push(at);
  await expect.element(paid).toHaveValue('4150');
  // The u flag is needed for \p{L}, which also matches letters such as the ğ in a Turkish month;
  // \w would not.
  await expect.element(notice).toHaveTextContent(/^Kaydedilmemişti: \d+ \p{L}+ \d\d:\d\d$/u);
  // Typed after the return, so it is no part of the old work. Discarding and undoing below must
  // move the sum between 500 and 4150 and leave this note alone.
  await field('Ödeme Notu').fill('Kalan teslimde');
  await tap('Sil');
  await expect.element(paid).toHaveValue('500');
  await expect.element(field('Ödeme Notu')).toHaveValue('Kalan teslimde');
  await tap('Geri al');
  await expect.element(paid).toHaveValue('4150');
  await tap('Sil');
  await expect.element(paid).toHaveValue('500');
  await tap('Ödemeyi Kaydet');
  await atRest();
  expect(order).toMatchObject({ paid_amount: 500, payment_note: 'Kalan teslimde' });
});

test('what is entered is announced ten minutes later, however often the phone ends the app meanwhile', async () => {
  const pass = replaceClock();
  let app = await startApp({ ...OWNER, at: vehicle.at });
  await field(vehicle.label).fill(TYPED);
  const seen: boolean[] = [];
  // Six minutes pass in each round. After the first the entry is 6 minutes old and not announced,
  // after the second it is 12. If a restart or a new writing began the count again, the second
  // round would be silent too.
  for (let run = 0; run < 2; run++) {
    await app.atRest();
    pass(6);
    app = await restartApp(app, OWNER);
    await expect.element(field(vehicle.label)).toHaveValue(TYPED);
    await app.atRest();
    seen.push(notice.query() !== null);
  }
  expect(seen).toEqual([false, true]);
  // A fresh change in another field must not make the older entry young again: one minute later
  // the notice is still expected.
  await page.getByLabelText('Renk').fill('Mor');
  await app.atRest();
  pass(1);
  await restartApp(app, OWNER);
  await expect.element(notice).toBeVisible();
});

// Two ways to return without a restart. In the first the page has stayed open all night, in the
// second it is left and opened anew.
test.each<[string, (app: App) => unknown]>([
  ['to an app that lay in the background', ({ phone }) => phone.resume()],
  [
    'to a page that he has left',
    ({ router }) => {
      router.go('/orders');
      return router.push(vehicle.at);
    },
  ],
])('who comes back after a night %s is told as well what he has not saved', async (_, comeBack) => {
  const pass = replaceClock();
  const app = await startApp({ ...OWNER, at: vehicle.at });
  const stored = field(vehicle.label);
  await stored.fill(TYPED);
  await app.atRest();
  pass(9 * 60);
  // Not awaited, because the check below tries again until the notice is there.
  void comeBack(app);
  await expect.element(notice).toBeVisible();
  await expect.element(stored).toHaveValue(TYPED);
  await tap('Sil');
  await expect.element(stored).toHaveValue('');
});

test('what is typed while the rest is being saved is no old work', async () => {
  const pass = replaceClock();
  const at = '/orders/156/payment';
  const app = await startApp({ ...OWNER, at });
  await field('Ödenen').fill('4150');
  await app.atRest();
  pass(20);
  const { network, atRest } = await restartApp(app, OWNER);
  const discard = page.getByRole('button', { name: 'Sil', exact: true });
  await expect.element(discard).toBeVisible();
  const line = Promise.withResolvers<undefined>();
  // Reading goes through at once, while any other request waits for the promise. Resolved with
  // undefined, it lets the request go on as usual, so the test decides when the saving ends.
  network.intercept = ({ method }) => (method === 'GET' ? undefined : line.promise);
  await tap('Ödemeyi Kaydet');
  await expect.element(discard).not.toBeInTheDocument();
  // Typed while the saving is under way, into a form whose first entry is 20 minutes old. The note
  // must stay in its field without inheriting that age, or the notice would return.
  await field('Ödeme Notu').fill('Kalan teslimde');
  line.resolve(undefined);
  await expect.element(notice).not.toBeInTheDocument();
  await atRest();
  await expect.element(field('Ödeme Notu')).toHaveValue('Kalan teslimde');
});

test.each([
  ['/customers/new', 'Ad Soyad *', 'Telefon *', 'Müşteriyi Kaydet'],
  [vehicle.at, 'Müşteri Adı Soyadı *', 'Müşteri Telefonu *', 'Güncelle'],
])('of a customer who was sent from %s and never answered, nobody can tell whether he is saved', async (...form) => {
  const [at, name, phone, save] = form;
  const pass = replaceClock();
  const app = await startApp({ ...OWNER, at });
  // On the page of a vehicle the fields for a customer's name and telephone belong to the choice
  // of a new customer.
  if (at === vehicle.at) await page.getByRole('radio', { name: 'Yeni Müşteri' }).click();
  await field(name).fill('Nuri Yaman');
  await field(phone).fill('0532 111 22 33');
  // The backend handles the request in full, and only then does the call fail with a TypeError, as
  // fetch does when the network breaks. The customer therefore exists while the app cannot know
  // it.
  app.network.intercept = (request) =>
    request.method === 'POST'
      ? app.backend.fetch(request).then(() => Promise.reject(new TypeError('Failed to fetch')))
      : undefined;
  await tap(save);
  await expect.element(page.getByText(/^(Kaydedilemedi|Kayıt yapılamadı)/)).toBeVisible();
  pass(20);
  const { world, router } = await restartApp(app, OWNER);
  // Counted after the first sending, so the customer is already included. The number is copied
  // here and does not grow with the list.
  const { length } = world.customers;
  await expect.element(notice).toHaveTextContent(/^Kaydedildi mi, bilinmiyor: /);
  // Discarding is not offered, since the entry may have been saved after all.
  await expect.element(page.getByRole('button', { name: 'Sil', exact: true })).not.toBeInTheDocument();
  await tap(save);
  await expect.poll(() => router.current?.path).not.toBe(at);
  expect(world.customers).toHaveLength(length);
});

test.each([
  [CUSTOMER, quote.at, 'Derdini anlat'],
  [CUSTOMER, booking.at, 'Not'],
  [OWNER, caption.at, 'Açıklama'],
])('who has entered nothing on $1 is told of nothing the next day', async (start, at, label) => {
  const pass = replaceClock();
  const app = await startApp({ ...start, at });
  await expect.element(field(label)).toBeVisible();
  // Putting the cursor into a field must not count as entering something.
  await field(label).click();
  await app.atRest();
  pass(24 * 60);
  const { atRest } = await restartApp(app, start);
  await expect.element(field(label)).toBeVisible();
  await atRest();
  expect(notice.query()).toBeNull();
});

test('a code that was sent is nothing that could be saved', async () => {
  const pass = replaceClock();
  const app = await startApp({ ...CUSTOMER, at: '/m/hesap/sil' });
  await tap('Onay kodu gönder');
  await expect.element(field('Kod')).toBeVisible();
  await app.atRest();
  pass(11);
  const { atRest } = await restartApp(app, CUSTOMER);
  // The field for the code appeared after the code was asked for, so seeing it here proves that
  // the form came back. The missing notice is thus not owed to a lost form.
  await expect.element(field('Kod')).toBeVisible();
  await atRest();
  expect(notice.query()).toBeNull();
});

// Each act changes the page by something other than unsaved words: a choice whose photo has
// arrived, a message already sent, a switch. The label names the field that is typed into
// afterwards.
test.each<[string, string, string, (app: App) => Promise<unknown>]>([
  [
    'the kind of a photo that has arrived',
    caption.at,
    caption.label,
    async ({ phone }) => {
      await tap('Parça');
      phone.pictures.push(picture());
      await tap('Kamera');
      await expect.element(page.getByText('1 fotoğraf yüklendi.')).toBeVisible();
    },
  ],
  [
    'a message that was sent',
    '/orders/162/notify',
    'Mesaj Önizleme',
    async ({ phone }) => {
      await field('Mesaj Önizleme').fill('Aracınız hazır.');
      await tap('WhatsApp ile Gönder');
      await expect.poll(() => phone.launched).toHaveLength(1);
    },
  ],
  [
    'a total that is entered elsewhere',
    '/orders/162/work-items',
    'Birim fiyat',
    () => page.getByRole('switch', { name: /^Toplamı elle gireceğim/ }).click(),
  ],
])('%s is not said to be unsaved, unlike what is typed then', async (_, at, label, act) => {
  const pass = replaceClock();
  const app = await startApp({ ...OWNER, at });
  // Eleven minutes are just beyond the ten after which unsaved work is announced, and resuming the
  // phone gives the app the occasion to look.
  const comeBack = async () => {
    await app.atRest();
    pass(11);
    app.phone.resume();
    await app.atRest();
  };
  await act(app);
  await comeBack();
  expect(notice.query()).toBeNull();
  await field(label).fill('123');
  await app.atRest();
  // The page has been open for eleven minutes, but the text is new. Its age has to count from the
  // typing, so the notice may come only after the next eleven.
  expect(notice.query()).toBeNull();
  await comeBack();
  await expect.element(notice).toBeVisible();
});

test('a message that was held back in the end is still said to be unsaved', async () => {
  const pass = replaceClock();
  const world = demoWorld();
  // Done before the app starts, so that the page meets customers without consent. Sending then
  // stops at a question, and declining it leaves the message unsent although the button was
  // pressed.
  for (const customer of world.customers) customer.kvkk_consent = false;
  const { phone, atRest } = await startApp({ ...OWNER, at: '/orders/162/notify', world });
  await field('Mesaj Önizleme').fill('Aracınız hazır.');
  await tap('WhatsApp ile Gönder');
  await tap('Vazgeç');
  await atRest();
  pass(11);
  phone.resume();
  await expect.element(notice).toBeVisible();
});

test('an application that has arrived is not said to be unsaved', async () => {
  const pass = replaceClock();
  const app = await startApp({ ...CUSTOMER, at: '/m/isletme-hesabi' });
  await field('Dükkân adı').fill('Arslan Oto');
  await app.atRest();
  // The phone has never heard of it.
  app.world.customerAccounts[0]!.application = { status: 'pending' };
  pass(11);
  const { atRest } = await restartApp(app, CUSTOMER);
  await expect.element(page.getByText('Ekibimiz inceliyor')).toBeVisible();
  await atRest();
  expect(notice.query()).toBeNull();
});

test('what is handed along begins anew, and nobody is asked about words that he has not typed', async () => {
  const at = '/orders/166/approvals';
  const { router, atRest, screen } = await startApp({ ...OWNER, at });
  await field('Kalem 1 *').fill('Keçe');
  await field('Tutar (TL) *').fill('4000');
  await atRest();
  router.go('/orders');
  // Items handed along fill the page themselves. The sum of 4000 kept from the earlier visit must
  // not be mixed into them.
  void router.push(at, { extra: ['Balata', 'Disk'] });
  await expect.element(field('Kalem 2 *')).toHaveValue('Disk');
  await atRest();
  await expect.element(field('Tutar (TL) *')).toHaveValue('');
  router.back();
  await expect.poll(() => router.current?.path).toBe('/orders');
  // Leaving asks no question, because the two items were handed over and not typed.
  expect(screen.getByRole('dialog').query()).toBeNull();
  // Opened without items, the page finds the earlier form. The visit in between has neither used
  // it up nor written over it.
  void router.push(at);
  await expect.element(field('Tutar (TL) *')).toHaveValue('4000');
});

test('what was taken off the phone behind an open page is there again with its member', async () => {
  const { phone, container, atRest } = await startApp({ ...OWNER, at: vehicle.at });
  await field(vehicle.label).fill(TYPED);
  await atRest();
  const { entries } = phone.secureStore;
  const kept = () => [...entries.keys()].filter((key) => key.startsWith('open_forms.'));
  expect(kept()).toHaveLength(1);
  // The keys are copied into an array by each call, so deleting from the map while looping skips
  // none.
  for (const key of kept()) entries.delete(key);
  const auth = container.read(authControllerProvider.controller);
  // OwnForms does not write a record equal to the last one it wrote. The entry can return only if
  // the sign-in does not rely on that memory, though nothing on the page has changed.
  auth.sessionExpired();
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(kept).toHaveLength(1);
});

test('a vehicle owner finds a form again from wherever the app is opened, and nobody else does', async () => {
  const { at, label } = quote;
  const app = await startApp({ ...CUSTOMER, at });
  await field(label).fill(TYPED);
  // The same phone with another customer. The page opens for him as well, but his form has to be
  // empty.
  const other = await restartApp(app, { ...CUSTOMER, customer: 2 });
  await expect.element(field(label)).toBeVisible();
  await other.atRest();
  await expect.element(field(label)).toHaveValue('');
  const { router, phone, container, world } = await restartApp(other, { ...CUSTOMER, address: '/' });
  void router.push(at);
  await expect.element(field(label)).toHaveValue(TYPED);
  const session = container.read(customerSessionProvider.controller);
  const isKept = () => JSON.stringify([...phone.secureStore.entries]).includes(TYPED);
  // Without its tokens the session ends on the server's side, and the refresh finds that out. The
  // account is gone then while the form stays, unlike after the deliberate signing out below.
  world.customerTokens.clear();
  await session.refresh();
  await settled();
  expect([session.state.account, isKept()]).toEqual([undefined, true]);
  await session.signIn(
    await container.read(customerAccountRepositoryProvider).login('zeynep@example.com', 'ravelo123'),
  );
  await session.signOut();
  await expect.poll(isKept).toBe(false);
});

test.each([
  ['/join', 'Ali Usta'],
  ['/', ''],
])('on a page that needs no sign-in, a start at %s finds "%s"', async (address, words) => {
  // Started without a member, so the form belongs to the common owner 'nobody'. Since that could
  // be anyone, it comes back at its own address and not from a start elsewhere.
  const app = await startApp({ at: '/join' });
  await field('Ad Soyad *').fill('Ali Usta');
  const { router, atRest } = await restartApp(app, { address });
  if (router.current?.path !== '/join') void router.push('/join');
  await expect.element(field('Ad Soyad *')).toBeVisible();
  await atRest();
  await expect.element(field('Ad Soyad *')).toHaveValue(words);
});

// Three older layouts with the same content. The key 'open_forms.run' yields the place 'run',
// which has no second part after a dot, so tidyForms divides the record whatever its age; a keptAt
// of 1 does no harm. Where the time is missing, the whole stored text serves as the record. The
// owner, 1@1, is the last element of the form's label.
test.each<[string, Pick<SessionOptions, 'stored' | 'files'>]>([
  ['a record for everybody', { stored: [['open_forms.run', JSON.stringify({ keptAt: 1, record: FORMER })]] }],
  ['the same without its time', { stored: [['open_forms.run', FORMER]] }],
  ['a file', { files: [['open-forms/record', new Blob([FORMER])]] }],
])('a form that an earlier version has kept in %s is there again, for its member', async (_, left) => {
  const { phone } = await startApp({ ...OWNER, ...left, at: '/customers/new' });
  await expect.element(field('Ad Soyad *')).toHaveValue('Aliye Ak');
  // Once divided, the old place is forgotten and the old file deleted, so that no later start
  // divides them again.
  expect([phone.secureStore.entries.has('open_forms.run'), phone.keptFiles.files.size]).toEqual([false, 0]);
});

test('a form that nobody has thought of is there again after a phone has ended the app in the background', async () => {
  const app = await startApp({ ...OWNER, at: '/customers/new' });
  await field('Ad Soyad *').fill('Aliye Ak');
  await page.getByRole('switch', { name: /KVKK/ }).click();
  await restartApp(app, OWNER);
  await expect.element(field('Ad Soyad *')).toHaveValue('Aliye Ak');
  await expect.element(page.getByRole('switch', { name: /KVKK/ })).toBeChecked();
  await expect.element(field('Telefon *')).toHaveValue('');
});

test('a vehicle owner finds the form again, though the page opens before it is known whose it is', async () => {
  const app = await startApp({ ...CUSTOMER, at: '/m/garaj/yeni' });
  await field('Takma ad').fill('Aile arabası');
  await restartApp(app, CUSTOMER);
  await expect.element(field('Takma ad')).toHaveValue('Aile arabası');
});

test('codes that were read in another app still have their fields', async () => {
  const app = await startApp({ ...CUSTOMER, at: '/m/hesap/e-posta' });
  const { mailedCodes, customerAccounts } = app.world;
  await field('Yeni e-posta').fill('yeni@example.com');
  await page.getByLabelText('Şifren').fill('ravelo123');
  await tap('Kod gönder');
  await expect.element(field('Yeni adrese gelen kod')).toBeVisible();
  await restartApp(app, CUSTOMER);
  // No new code is asked for after the restart, so these are the ones sent before it, one to each
  // address.
  await field('Yeni adrese gelen kod').fill(mailedCodes.get('new-email:yeni@example.com')!);
  await field('Şu anki adrese gelen kod').fill(mailedCodes.get('old-email:zeynep@example.com')!);
  await tap('Onayla');
  await expect.poll(() => customerAccounts[0]?.email).toBe('yeni@example.com');
});

test('several choices in one list are all there again', async () => {
  const app = await startApp({ ...OWNER, at: '/marketplace' });
  const chip = (name: string) => page.getByRole('button', { name, exact: true });
  const chosen = () =>
    ['Binek', 'Ticari', 'Motosiklet'].map((name) => chip(name).element().getAttribute('aria-pressed'));
  // Reading an attribute through element() does not wait and fails if the chip is missing, so its
  // presence is awaited first.
  await expect.element(chip('Motosiklet')).toBeVisible();
  const before = chosen();
  await chip('Binek').click();
  await chip('Motosiklet').click();
  const after = chosen();
  // Makes sure that the clicks changed something. Otherwise the comparison after the restart would
  // also succeed with a list that was merely at its default.
  expect(after).not.toEqual(before);
  await restartApp(app, OWNER);
  await expect.element(chip('Motosiklet')).toBeVisible();
  await expect.poll(chosen).toEqual(after);
});

test('each item of a request is there again, with its price', async () => {
  const app = await startApp({ ...OWNER, at: '/orders/166/approvals' });
  await field('Kalem 1 *').fill('Keçe');
  await field('Tutar (TL) *').fill('120');
  await tap('Kalem Ekle');
  await field('Kalem 2 *').fill('Yağ');
  // With a second item added, the last field of this name belongs to it, so the first price stays.
  // 120 and 80,5, written with a decimal comma, make the 200,50 expected below.
  await field('Tutar (TL) *').fill('80,5');
  await restartApp(app, OWNER);
  await expect.element(field('Kalem 2 *')).toHaveValue('Yağ');
  await expect.element(page.getByText('Toplam: ₺200,50')).toBeVisible();
});

test('the day of a reminder is there again beside its kilometres', async () => {
  const app = await startApp({ ...OWNER, at: '/vehicles/1/reminders' });
  await field('Kilometre (opsiyonel)').fill('120000');
  await tap('Tarih seç (opsiyonel)');
  // Takes the day that the calendar has already marked, so the test does not depend on the date on
  // which it runs.
  await page.getByRole('dialog').getByRole('button', { pressed: true }).click();
  const day = page.getByRole('button', { name: /^Tarih: / });
  await expect.element(day).toBeVisible();
  const chosen = day.element().textContent;
  await restartApp(app, OWNER);
  await expect.element(field('Kilometre (opsiyonel)')).toHaveValue('120000');
  await expect.element(day).toHaveTextContent(chosen!);
});

test('what was typed on a page that lies over a form without a name of its own does not take its place', async () => {
  const app = await startApp({ ...OWNER, at: vehicle.at });
  await field(vehicle.label).fill(TYPED);
  // A page put on the stack without an address. Its field shares its label with one on the
  // vehicle's form, so a mix-up would show as 5 in place of the stored 118400.
  void app.router.pushPage(<TextField controller={new TextController()} label="Kilometre" />);
  await expect.element(field(vehicle.label)).not.toBeInTheDocument();
  await field('Kilometre').fill('5');
  await restartApp(app, OWNER);
  await expect.element(field(vehicle.label)).toHaveValue(TYPED);
  await expect.element(field('Kilometre')).toHaveValue('118400');
});

test('a window that the phone has ended finds its form again, although another one was opened meanwhile', async () => {
  const app = await startApp({ ...OWNER, at: '/customers/new' });
  await field('Ad Soyad *').fill('Aliye Ak');
  // Begins another run at another address, which must leave the form of the first for the start
  // that follows.
  const other = await restartApp(app, { ...OWNER, address: '/orders' });
  await restartApp(other, { ...OWNER, address: '/customers/new' });
  await expect.element(field('Ad Soyad *')).toHaveValue('Aliye Ak');
});

// The cases lie close on both sides of the limits: 59 and 61 days around the 60 for a member, 23
// and 25 hours around the 24 for a page without a sign-in. The member who is here is 1@1, and 2@1
// is the colleague.
test.each([
  { what: 'of a member stays for weeks', owner: '1@1', hours: 59 * 24, isKept: true },
  { what: 'goes when nobody has come back for it', owner: '2@1', hours: 61 * 24, isKept: false },
  { what: 'stays while its member is here, whatever the clock has said', owner: '1@1', hours: 61 * 24, isKept: true },
  { what: 'stays as long as its window is open', owner: '2@1', hours: 61 * 24, isOpen: true, isKept: true },
  { what: 'goes when its member signs out', owner: '1@1', hours: 1, signsOut: true, isKept: false },
  { what: 'stays when a colleague signs out', owner: '2@1', hours: 1, signsOut: true, isKept: true },
  { what: 'of a page without a sign-in stays for a day', owner: 'nobody', hours: 23, isKept: true },
  { what: 'of such a page goes after that', owner: 'nobody', hours: 25, isKept: false },
])('a half-filled form $what', async ({ owner, hours, isOpen, signsOut, isKept }) => {
  const keptAt = AppClock.now().subtract({ hours }).epochMilliseconds;
  // Holds no forms, because it is the owner in the key and the time that matter here.
  const left = JSON.stringify({ keptAt, record: '{"address":"/orders/7"}' });
  const { container, phone, atRest } = startSession({ as: 'owner', stored: [[`open_forms.${owner}.run`, left]] });
  // Marks the folder as held by another window. The claim in tidyForms then fails, and the record
  // is passed over although it is 61 days old.
  if (isOpen) phone.keptFiles.taken.add(`open-forms/${owner}.run/`);
  await expect.poll(() => container.read(authControllerProvider).user).toBeDefined();
  // No page is opened in this test, so the provider is read by hand to set its work going, once
  // the member is known.
  container.read(keptFormsProvider);
  await atRest();
  if (signsOut) await container.read(authControllerProvider.controller).logout();
  // Forgetting goes on after the logout has returned, so the store is looked at when that has
  // settled.
  await settled();
  expect(phone.secureStore.entries.has(`open_forms.${owner}.run`)).toBe(isKept);
});
