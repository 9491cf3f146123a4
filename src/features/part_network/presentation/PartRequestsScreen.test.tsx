/*
 * Runs the part request page in the started app against a simulated world, and checks both what is
 * on the screen and what the world has stored. The tests cover a reload in the middle of typing,
 * the life of a request from opening to closing, a lost answer, and a role that may just read.
 * Most steps wait by `expect.element` or `expect.poll`, since answers arrive after the click has
 * returned.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';

test('while the page loads anew, what is typed stays, and an answer that is being written is sent', async () => {
  const { screen, world, container } = await startApp({ as: 'owner', at: '/part-requests' });
  const brand = screen.getByRole('textbox', { name: 'Marka *' });
  await brand.fill('Vespa');
  await screen.getByRole('button', { name: 'Bende var' }).click();
  await screen.getByRole('textbox', { name: 'Not (isteğe bağlı)' }).fill('Sıfır');
  const loads = () => world.requests.filter(({ method, path }) => method === 'GET' && path === '/api/part-requests');
  // Counted before the bump, so that the poll below proves a new load and doesn't pass on the
  // first one.
  const before = loads().length;
  bumpDataVersionRef(container);
  // The dialog is still open at this point; the reload has to begin before the answer is sent, or
  // the test would prove nothing.
  await expect.poll(() => loads().length).toBeGreaterThan(before);
  await screen.getByRole('button', { name: 'Yanıtla' }).click();
  await expect.element(screen.getByText('Yanıtınız ilan sahibine iletildi.')).toBeVisible();
  // `nth` counts from 0, so this needs two such pills: the new one beside one that was there from
  // the start.
  await expect.element(screen.getByText('“Bende var” dediniz').nth(1)).toBeVisible();
  await expect.element(brand).toHaveValue('Vespa');
  // The array has to match in length too, so a reply that was stored twice would fail here.
  expect(world.partRequests[0]!.replies).toMatchObject([{ note: 'Sıfır', business_id: 1 }]);
});

test('a request is opened, counted and closed; who has the part can be called', async () => {
  const { screen, world, phone } = await startApp({ as: 'owner', at: '/part-requests' });
  await screen.getByRole('textbox', { name: 'Marka *' }).fill('Vespa');
  const submit = screen.getByRole('button', { name: 'İlanı yayınla' });
  await submit.click();
  // The brand alone isn't enough: the missing part keeps the form from being sent.
  await expect.element(screen.getByText('Parça girin')).toBeVisible();
  await screen.getByRole('textbox', { name: 'Parça *' }).fill('Gaz teli');
  await submit.click();
  await expect.element(screen.getByText('Vespa · Gaz teli')).toBeVisible();
  await expect.element(screen.getByText(/Bugün 1\/3 ilan/)).toBeVisible();
  await screen.getByRole('button', { name: 'Bulundu, kapat' }).first().click();
  // The first close button belongs to the request just made, which the world keeps as its last.
  await expect.poll(() => world.partRequests.at(-1)!.status).toBe('closed');
  await screen
    .getByRole('button', { name: /^Ara: / })
    .first()
    .click();
  await expect.poll(() => phone.launched).toEqual(['tel:02165550303']);
});

test('a request whose reply was lost counts once; who asks again after it was closed gets another', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/part-requests' });
  // Requests that the world starts with are left out of `statuses`, which lists those made in this
  // test.
  const former = world.partRequests.length;
  const statuses = () => world.partRequests.slice(former).map(({ status }) => status);
  const submit = screen.getByRole('button', { name: 'İlanı yayınla' });
  const askUnheard = async () => {
    await screen.getByRole('textbox', { name: 'Marka *' }).fill('Vespa');
    await screen.getByRole('textbox', { name: 'Parça *' }).fill('Gaz teli');
    // While the network is deaf the request still reaches the world, but the page hears no answer
    // and reports a missing connection.
    network.deaf = true;
    await submit.click();
    await expect.element(screen.getByText(/^İnternet bağlantısı yok. Bağlantınızı/)).toBeVisible();
    network.deaf = false;
  };
  await askUnheard();
  await submit.click();
  await expect.element(screen.getByText('İlan yayına alındı.')).toBeVisible();
  // Two submits, one request: the second attempt finds the one whose answer was lost.
  expect(statuses()).toEqual(['open']);
  await askUnheard();
  // Closed in the world behind the page's back, between the unheard attempt and the next one.
  world.partRequests.at(-1)!.status = 'closed';
  await submit.click();
  await expect.element(screen.getByText(/^İlanınız yayında/)).toBeVisible();
  // The first request is open from before, the second was stored unheard and then closed, and the
  // last submit made the third.
  expect(statuses()).toEqual(['open', 'closed', 'open']);
});

test('who may not manage vehicles reads along', async () => {
  const { screen } = await startApp({ as: 'accounting', at: '/part-requests' });
  await expect.element(screen.getByText('İlan açmak ve yanıt vermek araç yönetimi yetkisi ister.')).toBeVisible();
  // Waits until a card is there; otherwise the buttons below would be missing simply because
  // nothing had loaded.
  await expect.element(screen.getByText('Honda PCX 125 · Varyatör kayışı')).toBeVisible();
  for (const name of ['Bende var', 'Bulundu, kapat']) {
    await expect.element(screen.getByRole('button', { name })).not.toBeInTheDocument();
  }
});
