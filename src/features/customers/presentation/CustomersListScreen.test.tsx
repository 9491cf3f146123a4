/*
 * Runs the customer list inside the started app against a demo world, and checks searching, scroll
 * position, letter headings and behaviour without a network. Tests that need particular names
 * change the world before startApp; the network test instead cuts and restores the line while the
 * app runs.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

test('customers are found by name and phone, with their vehicles and what is missing', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/customers' });
  const ahmet = screen.getByRole('button', { name: 'Ahmet Yılmaz' });
  const search = screen.getByRole('textbox');
  await expect.element(ahmet).toBeVisible();

  // The blanks around the number check that the search text is trimmed.
  await search.fill(' 0216 555 01 25 ');
  await expect
    .element(screen.getByRole('button', { name: 'Dudullu Nakliyat Ltd. Şti. 0216 555 01 25 3' }))
    .toBeVisible();
  // Checked after the match is visible, when the results have already changed.
  await expect.element(ahmet).not.toBeInTheDocument();

  await search.fill('xyz');
  await expect.element(screen.getByText('"xyz" için müşteri bulunamadı')).toBeVisible();
  await screen.getByRole('button', { name: 'Aramayı temizle' }).click();
  await expect.element(ahmet).toBeVisible();

  await search.fill('ramazan');
  await screen.getByRole('button', { name: 'Ramazan Polat 0534 555 01 15 KVKK onayı alınmadı 1' }).click();
  await expect.poll(() => router.current?.path).toBe('/customers/15');
});

test('what is found is shown from its beginning, however far down somebody was', async () => {
  const world = demoWorld();
  const [first] = world.customers;
  const names = Array.from({ length: 300 }, (_, i) => `Müşteri ${1_000 + i}`);
  // Each row copies the first customer but gets its own id, because the list is keyed by id. The
  // names run from 1000 to 1299.
  world.customers = names.map((full_name, i) => ({ ...first!, id: i + 1, full_name }));
  const { screen } = await startApp({ as: 'owner', at: '/customers', world });
  const named = (name: string) => screen.getByRole('button', { name });
  await expect.element(named('Müşteri 1000')).toBeVisible();
  screen.getByRole('list', { name: 'Müşteriler' }).element().scrollIntoView({ block: 'end' });
  // Proves that the list really stands at its end. Without this the last check could pass without
  // any scrolling back.
  await expect.element(named('Müşteri 1299')).toBeInViewport();
  await screen.getByRole('textbox').fill('Müşteri 11');
  await expect.element(named('Müşteri 1100')).toBeInViewport();
});

test('every run of names with the same letter has its heading', async () => {
  const world = demoWorld();
  // The first two names differ in dotted İ and dotless I, and İbrahim starts a second run of İ.
  // The small i of ilker belongs to that same run, so four names give three headings.
  const names = ['İsmail', 'Irmak', 'İbrahim', 'ilker'];
  world.customers = world.customers.slice(0, 4).map((row, i) => ({ ...row, full_name: names[i]! }));
  const { screen } = await startApp({ as: 'owner', at: '/customers', world });
  await expect.element(screen.getByRole('button', { name: 'Irmak' })).toBeVisible();
  // A function, so that each poll reads the headings afresh.
  const letters = () => screen.getByRole('heading', { level: 2 }).elements();
  await expect.poll(() => letters().map(({ textContent }) => textContent)).toEqual(['İ', 'I', 'İ']);
});

test('a failed first load is made good once the line is back, a failed reload leaves the list as it is', async () => {
  const { screen, network, phone, container } = await startApp({ as: 'owner', at: '/settings' });
  const ahmet = screen.getByRole('button', { name: 'Ahmet Yılmaz' });
  // The line is cut before the list is opened from the settings, so its first load is the one that
  // fails.
  network.down = true;
  await screen.getByRole('button', { name: 'Müşteriler' }).click();
  await expect.element(screen.getByRole('button', { name: 'Tekrar dene' })).toBeVisible();
  network.down = false;
  // Resuming the phone has to bring the customers by itself; the retry button is not pressed.
  phone.resume();
  await expect.element(ahmet).toBeVisible();

  network.down = true;
  // Raising the data version makes the list load again while it already has customers to show.
  bumpDataVersionRef(container);
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  await expect.element(ahmet).toBeVisible();
});
