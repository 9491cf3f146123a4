/*
 * Drives the list and emergency screens in a running app, with the network answered by the test
 * and the clock held still. `openWith` starts the app, opens an address and records what the list
 * asked of the server, so that a case can check both what is seen and what was requested.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { startApp } from '~/testing/app';

const shop = (slug: string, more = {}) => ({ slug, name: `Dükkân ${slug}`, city: 'Ankara', ...more });

async function openWith(businesses: object[], at: string) {
  const app = await startApp({ mode: 'customer' });
  // 10:00 UTC on a Friday is 13:00 in Türkiye, so opening hours of 09:00-18:00 count as open.
  onTestFinished(AppClock.replace(() => Temporal.Instant.from('2025-03-14T10:00:00Z')));
  const asked: string[] = [];
  app.network.intercept = ({ url, headers }) => {
    const { pathname, searchParams } = new URL(url);
    // Only the list of workshops is answered here; other requests are passed over.
    if (!pathname.endsWith('/public/businesses')) return undefined;
    // The first page, which lies below, asks for emergency services.
    if (!searchParams.has('emergency')) asked.push(decodeURIComponent(String(searchParams)));
    // A repeated question that carries the ETag is told that nothing has changed and gets no body.
    // The last test depends on this.
    if (headers.has('If-None-Match')) return new Response(null, { status: 304 });
    return Response.json({ data: businesses }, { headers: { ETag: '"1"' } });
  };
  void app.router.push(at);
  return { ...app, asked };
}

test('nobody is left: the filters are taken off at once', async () => {
  // Neither workshop states its hours, so with `acik=1` none is left, though the server did send
  // two.
  const { screen } = await openWith([shop('a'), shop('b', { basic_listing: true })], '/m/liste?acik=1&il=Ankara');
  await expect.element(screen.getByText('Şu an açık dükkân yok')).toBeVisible();
  await screen.getByRole('button', { name: 'Süzgeci kaldır' }).click();
  await expect.element(screen.getByText('Dükkân a')).toBeVisible();
  await expect.element(screen.getByText('Rehberdeki diğer dükkânlar')).toBeVisible();
});

test('another province takes the district with it and asks anew', async () => {
  const { screen, asked } = await openWith([shop('a')], '/m/liste?il=Ankara&ilce=Mamak&kategori=aku');
  // Polled because the request goes out some time after the address is opened.
  await expect.poll(() => asked).toEqual(['il=Ankara&ilce=Mamak&kategori=aku']);
  await expect.element(screen.getByRole('heading', { name: 'Mamak · Akü' })).toBeVisible();
  // An exact name keeps out other buttons that merely contain "Ankara", which is also the city of
  // the workshop.
  await screen.getByRole('button', { name: 'Ankara', exact: true }).click();
  await screen.getByRole('dialog').getByRole('button', { name: 'Amasya' }).click();
  await expect.element(screen.getByRole('heading', { name: 'Amasya · Akü' })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Tüm ilçeler' })).toBeVisible();
  // Comparing the whole record also proves that no request went out with the new province and the
  // old district.
  await expect.poll(() => asked).toEqual(['il=Ankara&ilce=Mamak&kategori=aku', 'il=Amasya&kategori=aku']);
});

test('emergency services: who comes now, then those of whom nobody knows', async () => {
  const emergency = { emergency_service: true };
  // The server sends a first, yet b must come first on screen: it is open at 13:00, while a gives
  // no hours.
  const { screen } = await openWith(
    [shop('a', emergency), shop('b', { ...emergency, working_hours: { Cuma: '09:00-18:00' } })],
    '/m/acil?il=%20Ankara',
  );
  await expect.element(screen.getByRole('heading', { name: 'Ankara · Acil servis' })).toBeVisible();
  const list = screen.getByRole('list', { name: 'Dükkânlar' });
  // One pattern over the text of the whole list checks the order of headings and workshops
  // together.
  await expect
    .element(list)
    .toHaveTextContent(/Şu an acil hizmet verenler.*Dükkân b.*Şu an kapalı ya da saati bilinmeyenler.*Dükkân a/);
});

test('back after closing time, a list in which nothing has changed does not call the workshop open', async () => {
  const { screen, phone } = await openWith([shop('a', { working_hours: { Cuma: '09:00-18:00' } })], '/m/liste');
  const list = screen.getByRole('list', { name: 'Dükkânlar' });
  await expect.element(list).toHaveTextContent('Şu an açık');
  // 16:00 UTC is 19:00 in Türkiye, an hour after closing.
  onTestFinished(AppClock.replace(() => Temporal.Instant.from('2025-03-14T16:00:00Z')));
  phone.resume();
  // The data is the same as before, so the badge has to be worked out again from the new time.
  await expect.element(list).toHaveTextContent('Şu an kapalı');
});
