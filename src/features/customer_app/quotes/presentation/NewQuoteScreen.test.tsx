/*
 * Drives the running app through a browser page, against the world that startApp hands back, and
 * checks requests from the form to what the world holds afterwards. The tests steer three things
 * besides the page: the world's records, the network through intercept, and the phone's pictures.
 * An intercept that gives undefined lets the request go on as usual. Waiting is done by polling or
 * by atRest, since much of the work goes on after a click has returned.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { AppClock } from '~/core/utils/AppClock';
import { startApp } from '~/testing/app';
import { customerCityProvider } from '../../place/CustomerCityController';
// Their code is there before the first test begins to wait for it.
import './NewQuoteScreen';
import './QuoteDetailScreen';
import './QuotesScreen';

const start = (at: string) => startApp({ mode: 'customer', customer: 1, at });

/**
 * Takes the last match in document order, as a page and a layer over it can hold buttons of the
 * same name. exact has no effect on a regular expression, so /^İlçe/ also matches a button whose
 * name goes on with the chosen value.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

/**
 * A locator is looked up anew at each use, so this constant also finds a field that has been drawn
 * again.
 */
const description = page.getByLabelText('Derdini anlat');

const readsPrivacy = () => page.getByRole('checkbox', { name: 'Aydınlatma metnini okudum.' }).click();

test('what was typed is there after the legal text, and after signing in again where a session had run out', async () => {
  const { world, router } = await start('/m/teklifler/yeni?isletme=aydin-oto-servis');
  // Sent empty on purpose: the form has to bring the complaint about the description into view.
  await button('Talebi gönder').click();
  await expect.element(page.getByText('Derdini en az 20 karakterle anlat.')).toBeInViewport();
  await description.fill('Fren pedalı yumuşadı, geç tutuyor.');
  await page.getByLabelText('Plaka').fill('34 ZYN 415');
  await readsPrivacy();
  await button('Aydınlatma Metni').click();
  await expect.poll(() => router.current?.path).toBe('/legal-docs/customer_privacy_notice');
  router.back();

  await button(/^Ne yaptıracaksın/).click();
  await button('Mekanik Servis').click();
  // Ends the session in the world while the app still shows the form, so it is the next send that
  // runs into it. Signing in with the same account has to bring back the same quote.
  world.customerTokens.clear();
  await button('Talebi gönder').click();
  await button('Giriş yap').click();
  await page.getByLabelText('E-posta', { exact: true }).last().fill('zeynep@example.com');
  await page.getByLabelText('Şifre', { exact: true }).last().fill('ravelo123');
  await button('Giriş yap').click();
  await expect.element(description).toHaveValue('Fren pedalı yumuşadı, geç tutuyor.');
  // The second click must not make a second request. toMatchObject compares the length of arrays
  // too, so two targeted requests would fail the check below.
  await button('Talebi gönder').dblClick();
  await expect.element(page.getByText('Fiyat sorduğun işletme: Aydın Oto Servis')).toBeVisible();
  const made = world.customerQuotes.filter(({ mode }) => mode === 'targeted');
  expect(made).toMatchObject([{ status: 'open', plate: '34 ZYN 415', trade_key: 'mekanik' }]);
});

test('a draft is gone on with, and its page follows once it is sent', async () => {
  const { world, router, phone } = await start('/m/teklifler');
  const photograph = () => URL.createObjectURL(new Blob(['rot'], { type: 'image/jpeg' }));
  // Two pictures and the one the draft already has make the three that the form asks for.
  phone.pictures.push(photograph(), photograph());
  await button('Devam et').click();
  await expect.element(description).toHaveValue('Dört mevsim lastik değişimi, rot ve balans ayarı.');
  await readsPrivacy();
  await button('Talebi gönder').click();
  await expect.element(page.getByText('En az 3 fotoğraf ekle.')).toBeInViewport();
  await button('Fotoğraf ekle').click();
  await expect.element(page.getByRole('dialog', { name: 'Fotoğraf ekle' })).toBeVisible();
  await button(/^Galeriden seç/).click();
  await expect.element(page.getByText('Fotoğraflar (3-6): 3/6')).toBeVisible();
  await button('Talebi gönder').click();
  await expect.poll(() => router.current?.path).toBe('/m/teklifler/2');
  // The draft's own photograph keeps its id and its first place; the two new ones follow it.
  expect(world.customerQuotes.find(({ id }) => id === 2)).toMatchObject({
    status: 'open',
    photos: [{ id: 2 }, {}, {}],
  });
  // A single step back reaches the list, so the form must not be left in between.
  router.back();
  expect(router.current?.path).toBe('/m/teklifler');
});

test('a request goes on when its form is left; where its photographs fail, the draft is gone on with as it was', async () => {
  const { world, router, network, phone, atRest } = await start('/m/teklifler/yeni?isletme=aydin-oto-servis');
  // Holds the photo upload until the test has left the form, so that the failure arrives when the
  // form is no longer on the screen.
  const line = Promise.withResolvers<undefined>();
  network.intercept = async ({ url }) => {
    if (!url.endsWith('/photos')) return undefined;
    await line.promise;
    // A TypeError is what fetch rejects with when the network fails, as opposed to an answer with
    // an error status.
    throw new TypeError('Failed to fetch');
  };
  await button(/^Ne yaptıracaksın/).click();
  await button('Mekanik Servis').click();
  await description.fill('Fren pedalı yumuşadı, geç tutuyor.');
  await page.getByLabelText('Plaka').fill('34 ZYN 415');
  await readsPrivacy();
  phone.pictures.push(URL.createObjectURL(new Blob(['fren'], { type: 'image/jpeg' })));
  await button('Fotoğraf ekle').click();
  await button(/^Kamerayla çek/).click();
  await button('Talebi gönder').click();
  const made = () => world.customerQuotes.find(({ plate }) => plate === '34 ZYN 415');
  // Leaving has to wait until the request exists in the world; otherwise the test could go before
  // the upload is ever reached.
  await expect.poll(made).toBeDefined();
  router.go('/m');
  line.resolve(undefined);
  await expect.element(page.getByText(/^Fotoğrafla fiyat sor: /)).toBeVisible();

  network.intercept = undefined;
  // Not awaited, because the promise of push gives the result of the opened page and would hold
  // the test up until that page closes.
  void router.push(`/m/teklifler/yeni?taslak=${made()!.id}`);
  // The upload failed, so the picture can't have come from the world's record of the draft; the
  // app must have kept it.
  await expect.element(button('Fotoğraf 1: kaldır')).toBeVisible();
  await button('Talebi gönder').click();
  router.go('/m');
  await expect.poll(made).toMatchObject({ status: 'open', photos: [{}] });
  // Only when all work has ended does an empty list prove that no left form is still being kept.
  await atRest();
  expect(router.left.state).toEqual([]);
});

test('whoever gives a refused request up after a while, and begins another, still finds its draft', async () => {
  // The clock reads this variable at each call, so assigning to it moves the app's time without
  // any waiting.
  let now = AppClock.now();
  onTestFinished(AppClock.replace(() => now));
  const { world, router, network, phone, atRest } = await start('/m/teklifler/yeni?isletme=aydin-oto-servis');
  await button(/^Ne yaptıracaksın/).click();
  await button('Mekanik Servis').click();
  await description.fill('Fren pedalı yumuşadı, geç tutuyor.');
  await page.getByLabelText('Plaka').fill('34 ZYN 415');
  await readsPrivacy();
  // Refuses publishing alone. The draft is still made, which leaves a request in the world that
  // was never opened.
  network.intercept = async ({ url }) =>
    url.endsWith('/publish') ? new Response('{}', { status: 422 }) : (undefined as never);
  await button('Talebi gönder').click();
  const made = () => world.customerQuotes.find(({ plate }) => plate === '34 ZYN 415');
  await expect.poll(made).toBeDefined();
  await atRest();
  // Time has to move before the app resumes, so that whatever runs on resuming already sees the 11
  // minutes gone.
  now = now.add({ minutes: 11 });
  phone.resume();
  await button('Sil').click();
  await expect.element(description).toHaveValue('');
  await description.fill('Klima soğutmuyor.');
  router.go('/m');
  void router.push(`/m/teklifler/yeni?taslak=${made()!.id}`);
  // A role query passes over elements hidden from accessibility, which a label query doesn't. This
  // matters where a form that was left may still be in the document beside the opened one.
  const opened = page.getByRole('textbox', { name: 'Derdini anlat' });
  await expect.element(opened).toHaveValue('Fren pedalı yumuşadı, geç tutuyor.');
});

test('a reload in the middle of a draft goes on with that draft', async () => {
  const { world, router, screen } = await start('/m/teklifler');
  await button('Devam et').click();
  await expect.element(description).toHaveValue('Dört mevsim lastik değişimi, rot ve balans ayarı.');
  // Read before unmounting, while the router still has a current page. The query in it names the
  // draft.
  const address = router.current!.location;
  await screen.unmount();

  // Gives the draft its three photographs in the world alone, so the reloaded form can be sent
  // without picking any. The same world is passed on below, while the app itself starts afresh.
  world.customerQuotes.find(({ id }) => id === 2)!.photos = [2, 3, 4].map((id) => ({ id, file: null }));
  const reloaded = await startApp({ mode: 'customer', customer: 1, world, address });
  await expect.element(description).toHaveValue('Dört mevsim lastik değişimi, rot ve balans ayarı.');
  await readsPrivacy();
  await button('Talebi gönder').click();
  // Nobody awaits the id after a reload, so sending has to lead to the request's page by itself.
  await expect.poll(() => reloaded.router.current?.path).toBe('/m/teklifler/2');
  expect(world.customerQuotes.map(({ status }) => status)).not.toContain('draft');
});

test('a chosen district stays in its province, whichever one the customer looks at meanwhile', async () => {
  const { container, atRest } = await start('/m/teklifler/yeni');
  await button(/^İlçe/).click();
  await button('Ataşehir').click();
  await container.read(customerCityProvider.controller).set('Ankara');
  // Lets everything that follows the change of city finish; checked at once, the old province
  // could still be showing merely because nothing had reacted yet.
  await atRest();
  await expect.element(button(/^İl İstanbul/)).toBeVisible();
  await expect.element(button(/^İlçe.* Ataşehir/)).toBeVisible();
});

test('a workshop that takes no questions leads to all others', async () => {
  const { network, router } = await start('/m');
  // The answer has no acceptsQuotes, and since the gate wants exactly true, that counts as a
  // refusal.
  network.intercept = async (request) =>
    request.url.endsWith('/usta') ? Response.json({ data: { slug: 'usta', name: 'Usta Oto' } }) : (undefined as never);
  router.go('/m/teklifler/yeni?isletme=usta');
  await expect.element(page.getByText('Usta Oto şu an fiyat sorusu almıyor')).toBeVisible();
  await button('Ustalardan teklif iste').click();
  // The question of how long to collect offers shows that the form itself has been reached, and
  // not another gate.
  await expect.element(page.getByText('Teklifler ne kadar süre toplansın?')).toBeVisible();
});

test('rules that did not come are asked for again, and new terms are accepted without leaving the form', async () => {
  const { network, world, router } = await start('/m/teklifler/yeni?isletme=aydin-oto-servis');
  // Counts down on requests for the reach only, as && stops before it on others. The first finds 1
  // and is lost, leaving 0; the second finds 0, goes through and leaves -1. A value below 0
  // therefore proves that the rules were asked for again.
  let failures = 1;
  network.intercept = async (request) => {
    const isLost = request.url.includes('/reach') && failures-- > 0;
    return isLost ? new Response('<html>', { status: 502 }) : (undefined as never);
  };
  await button(/^Ne yaptıracaksın/).click();
  // Set before the trade is chosen, so that the retry's timer is a fake one. Only the timeouts are
  // replaced, and they still move along with real time, so the page's other waiting doesn't stall.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  await button('Mekanik Servis').click();
  await expect.element(page.getByText('Fotoğraflar (3-6): 0/6')).toBeVisible();
  // Each poll moves the timers on by five seconds, so the retry comes without the test knowing its
  // exact delay.
  await expect.poll(() => vi.advanceTimersByTimeAsync(5_000).then(() => failures)).toBeLessThan(0);
  vi.useRealTimers();
  await expect.element(page.getByText('Fotoğraflar (isteğe bağlı, en çok 6): 0/6')).toBeVisible();

  await description.fill('Fren pedalı yumuşadı, geç tutuyor.');
  await page.getByLabelText('Plaka').fill('34 ZYN 415');
  await readsPrivacy();
  // Set after the app has started, so the pending terms come to light on sending. The second send
  // has to work with the fields as they were filled in before.
  world.customerAccounts[0]!.pending = ['terms'];
  await button('Talebi gönder').click();
  await button('Okudum, onaylıyorum').click();
  await expect.element(button('Okudum, onaylıyorum')).not.toBeInTheDocument();
  await button('Talebi gönder').click();
  await expect.poll(() => router.current?.path).toMatch(/teklifler\/\d+$/);
});
