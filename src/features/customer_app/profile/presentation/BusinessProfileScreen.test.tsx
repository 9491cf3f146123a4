/*
 * Runs the workshop page and its review page in the whole app, as a guest, as a customer and as
 * staff. Between them the tests cover what needs a sign-in, which events reach the server, how
 * failed requests are told and retried, and whether long text stays within the screen. Failures
 * are staged through `network`, and results are read from the screen, the phone and the test
 * world.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

const AT = '/m/isletme/aydin-oto-servis';

test('a guest sees all but the numbers, which are a sign-in away', async () => {
  const { screen, world, router } = await startApp({ mode: 'customer', at: AT });
  await expect.element(screen.getByRole('heading', { name: 'Aydın Oto Servis' })).toBeVisible();
  await expect.element(screen.getByText('Tüm yorumlar (39)')).toBeInTheDocument();
  await screen.getByRole('button', { name: 'WhatsApp' }).click();
  await expect.poll(() => router.current?.path).toBe('/m/giris');
  router.pop();
  await screen.getByRole('button', { name: 'Favorilere ekle' }).click();
  await expect.poll(() => router.current?.path).toBe('/m/giris');
  // Neither press got further than the sign-in page, so the visit leaves a view and no click on a
  // contact.
  expect(world.directoryEvents.map(({ type }) => type)).toEqual(['business_viewed']);
});

test('who is signed in calls, is shown the way, and keeps the workshop or lets it go', async () => {
  const { screen, world, phone, network } = await startApp({ mode: 'customer', customer: 1, at: AT });
  await screen.getByRole('button', { name: 'Ara', exact: true }).click();
  await screen.getByRole('button', { name: 'Yol tarifi' }).click();
  expect(phone.launched).toEqual(['tel:02125550101', expect.stringContaining('/maps/dir/?api=1&destination=41.0137,')]);
  // They are sent beside what the page does.
  const told = () => world.directoryEvents.map(({ type, channel }) => [type, channel]);
  // The order counts as well as the content, and the view comes first although it was never
  // pressed for. Only a contact click has a channel.
  await expect.poll(told).toEqual([
    ['business_viewed', undefined],
    ['contact_clicked', 'phone'],
    ['directions_clicked', undefined],
  ]);

  // The removal must fail visibly and leave the workshop a favourite: the second press below finds
  // the button under its old name.
  network.down = true;
  await screen.getByRole('button', { name: 'Favorilerden çıkar' }).click();
  await expect.element(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  network.down = false;
  await screen.getByRole('button', { name: 'Favorilerden çıkar' }).click();
  await expect.element(screen.getByText('Favorilerinden çıkarıldı.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Favorilere ekle' })).toBeVisible();
  expect(world.favorites.get(1)).toEqual([]);
});

test('whoever has new terms to accept does so here, and then reads the number', async () => {
  const { screen, world, router } = await startApp({ mode: 'customer', customer: 1, at: '/m' });
  // The terms become pending once the app is already running, so accepting them has to happen on
  // the way to the number, on this very page.
  world.customerAccounts.find(({ id }) => id === 1)!.pending = ['terms'];
  void router.push(AT);
  await screen.getByRole('button', { name: 'Okudum, onaylıyorum' }).click();
  await expect.element(screen.getByRole('button', { name: 'Ara', exact: true })).toBeVisible();
});

test('all reviews come page by page, each once, also for staff of a workshop', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', mode: 'customer', at: `${AT}/yorumlar` });
  const more = screen.getByRole('button', { name: 'Daha fazla yorum' });
  await expect.element(screen.getByText('39 yorum · en yeniden eskiye')).toBeVisible();
  // Only the first page may be fetched on opening; the next one waits for the button.
  expect(world.requests.filter(({ path }) => path.includes('/reviews'))).toHaveLength(1);
  // Fails the second page alone. For other requests the interceptor returns undefined, which lets
  // them through.
  network.intercept = ({ url }) => (url.includes('page=2') ? Response.json({}, { status: 500 }) : undefined);
  await more.click();
  await expect.element(screen.getByText('Devamı yüklenemedi.')).toBeVisible();
  // The ten reviews of the first page must outlast the failure. The retry then adds ten more,
  // which makes 20; a first page loaded again would show up in that number.
  expect(screen.getByRole('article').elements()).toHaveLength(10);
  network.intercept = undefined;
  await more.click();
  await expect.poll(() => screen.getByRole('article').elements().length).toBe(20);
});

test('a long link in what people write breaks, and is read to its end', async () => {
  // The part after the equals sign is eight characters repeated nine times, so 72 in a row without
  // a space or hyphen to break at.
  const link = `https://aydinoto.example/garanti?no=${'a1b2c3d4'.repeat(9)}`;
  const { screen, network, backend, router } = await startApp({ mode: 'customer' });
  // Takes the backend's real answer and replaces just the texts, so the rest of the page stays as
  // usual.
  network.intercept = async (request) => {
    if (!request.url.endsWith('/public/businesses/aydin-oto-servis')) return undefined;
    const { data } = await (await backend.fetch(request)).json();
    const words = { about: link, warranty_text: link, faq: [{ question: link, answer: link }] };
    const reviews = [{ ...data.reviews[0], comment: link, reply_text: link }];
    return Response.json({ data: { ...data, ...words, reviews } });
  };
  router.go(AT);
  const links = screen.getByText(link);
  // Six places show the link: the description, the warranty, the question, its answer, the review
  // and the reply.
  await expect.poll(() => links.elements().length).toBe(6);
  // Measures the text through a range, because words can run past the box of their element while
  // the box itself still fits.
  const ends = links.elements().map((shown) => {
    const words = document.createRange();
    words.selectNodeContents(shown);
    return words.getBoundingClientRect().right;
  });
  expect(Math.max(...ends)).toBeLessThan(window.innerWidth);
});
