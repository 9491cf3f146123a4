/*
 * Drives the approvals page of an order in a browser against a demo backend, from making a request
 * to sharing, cancelling and approving it by phone. Each test opens the page through
 * `openApprovals`, acts as a user would, and then checks both the page and the rows in the
 * backend's world. Lost connections are played by `network.intercept`, and a colleague or customer
 * acting meanwhile by changing the world directly.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Repetition } from '~/core/network/repeatLost';
import { installPlatform, platform } from '~/platform';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/**
 * Opens the approvals of the first order with the given status, which the demo world must contain.
 * The names travel as the route's `extra`, typed unknown because a test also hands over something
 * that is no name.
 */
async function openApprovals(status: string, suggestedNames?: unknown) {
  const world = demoWorld();
  const order = world.serviceOrders.find((row) => row.status === status)!;
  // A function, not a list: it filters the world anew at each call, so requests made later in a
  // test are seen.
  const approvals = () => world.approvals.filter(({ service_order_id }) => service_order_id === order.id);
  const app = await startApp({ as: 'owner', at: '/settings', world });
  const { screen, router } = app;
  void router.push(`/orders/${order.id}/approvals`, { extra: suggestedNames });
  await expect.element(screen.getByText('Yeni Onay Talebi')).toBeVisible();
  return { ...app, approvals, button: (name: string) => screen.getByRole('button', { name, exact: true }) };
}

test('what a form suggests is priced and sent to the customer, who then has one request to answer', async () => {
  // The 5 is no text and must be dropped, which leaves two rows.
  const { screen, phone, approvals, button } = await openApprovals('waiting_customer_approval', ['Keçe', 5, 'Conta']);
  const [former] = approvals();
  const amount = (row: number) => screen.getByLabelText('Tutar (TL) *').nth(row);
  // Counted from 0, this would be a third row.
  await expect.element(amount(2)).not.toBeInTheDocument();
  await amount(0).fill('1.250');
  // The second row has a name but no amount, so nothing may be sent yet.
  await button('Onay Talebi Oluştur').click();
  await expect.element(screen.getByText('Her kalem için ad ve geçerli bir tutar girin.')).toBeVisible();

  await button('Kalem Ekle').click();
  // Typed without touching a field first: the row just added must have taken the focus.
  await userEvent.keyboard('Rulman');
  await amount(2).fill('99,5');
  // Removes "Conta", the second of three, so "Rulman" moves up to become the second item with its
  // amount of 99,5.
  await button('Kalemi sil').nth(1).click();
  await expect.element(screen.getByLabelText('Kalem 2 *')).toHaveValue('Rulman');
  await expect.element(screen.getByText('Toplam: ₺1.349,50')).toBeVisible();
  // A double tap must still make a single request, which the list of one near the end confirms.
  await button('Onay Talebi Oluştur').dblClick();

  const sheet = screen.getByRole('dialog', { name: 'Onay talebi oluşturuldu' });
  await sheet.getByRole('button', { name: "WhatsApp'tan gönder" }).click();
  const [, made] = approvals();
  const link = `${location.origin}/onay/${made!.public_token}`;
  const text = `Aracınız için ek işlem onayınızı bekliyoruz: ₺1.349,50. Onaylamak ya da reddetmek için: ${link}`;
  await expect.poll(() => phone.launched.map((url) => new URL(url).searchParams.get('text'))).toEqual([text]);

  // The clipboard refuses once. The sheet has to stay open, for the copy is tried again from it
  // after `restore`.
  const restore = installPlatform({ clipboard: { ...platform.clipboard, write: () => Promise.reject(new Error()) } });
  await button('Bağlantıyı kopyala').click();
  await expect.element(screen.getByText('Bağlantı kopyalanamadı.')).toBeVisible();
  restore();
  await button('Bağlantıyı kopyala').click();
  await expect.element(screen.getByText('Bağlantı kopyalandı.')).toBeVisible();
  await expect.element(sheet).not.toBeInTheDocument();
  expect(phone.copied).toEqual([link]);
  expect(former!.status).toBe('canceled');
  // The former request comes first, so what is left after `slice(1)` is what this test made. The
  // description was left blank and is built from the item names.
  expect(approvals().slice(1)).toMatchObject([{ description: 'Keçe, Rulman', amount: 1349.5, status: 'pending' }]);
  await expect.element(screen.getByLabelText('Kalem 1 *')).toHaveValue('');
});

test('what a form suggests is still asked for after the phone has ended the app', async () => {
  const app = await openApprovals('in_progress', ['Keçe', 'Conta', 'Rulman']);
  // Just the second of three amounts is filled, which shows that each text returns to its own row.
  await app.screen.getByLabelText('Tutar (TL) *').nth(1).fill('4.000');
  // Nobody hands the names over this time, so they have to come from what the page remembered.
  const { screen } = await restartApp(app, { as: 'owner' });
  for (const [i, name] of ['Keçe', 'Conta', 'Rulman'].entries()) {
    await expect.element(screen.getByLabelText(`Kalem ${i + 1} *`)).toHaveValue(name);
  }
  await expect.element(screen.getByLabelText('Tutar (TL) *').nth(1)).toHaveValue('4.000');
});

test('a request whose reply was lost is made once', async () => {
  const { screen, network, backend, approvals, button, atRest } = await openApprovals('received');
  await screen.getByLabelText('Kalem 1 *').fill('Keçe');
  await screen.getByLabelText('Tutar (TL) *').fill('900');
  network.intercept = async (request) => {
    // The request does reach the backend and is carried out; the app merely never hears of it.
    if (request.method === 'POST') await backend.fetch(request);
    throw new TypeError('Failed to fetch');
  };
  // Taken before the first attempt, so a request made by either tap would be counted.
  const count = approvals().length;
  await button('Onay Talebi Oluştur').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  network.intercept = undefined;
  await button('Onay Talebi Oluştur').click();
  await button('Sonra').click();
  // Comes before the count, so that a second request still under way would not be missed.
  await atRest();
  expect(approvals()).toHaveLength(count + 1);
});

test.each([
  ['that could not be sent', false],
  ['whose reply was lost', true],
])('consent by phone %s keeps its note until it is recorded', async (_, arrives) => {
  const { screen, network, backend, approvals, button } = await openApprovals('waiting_customer_approval');
  await button('Telefon Onayı').click();
  await screen.getByLabelText('Not (opsiyonel)').fill('Ahmet Bey');
  network.intercept = async (request) => {
    // In the second case the approval is already recorded when the user tries again, and the
    // outcome must be the same as if the first had never arrived.
    if (arrives && request.method === 'POST') await backend.fetch(request);
    throw new TypeError('Failed to fetch');
  };
  await button('Onayı Kaydet').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  network.intercept = undefined;
  await button('Onayı Kaydet').click();
  await expect.element(screen.getByText('Telefonla Onaylandı')).toBeVisible();
  // The note was typed once, before the failure, so finding it here shows that the form kept it.
  await expect.element(screen.getByText(/^Telefon onayı kaydedildi — Ahmet Bey \(/)).toBeVisible();
  await expect.element(button('Telefon Onayı')).not.toBeInTheDocument();
  expect(approvals()[0]!.status).toBe('phone_approved');
});

test('a request that was cancelled is said to be, although the reply was lost', async () => {
  const { screen, network, approvals, button } = await openApprovals('waiting_customer_approval');
  // A single pause of no length, so that the repeated request comes at once.
  Repetition.pausesMs = [0];
  network.intercept = ({ method }) => {
    // Switched for each request: the cancelling POST goes unheard, while the reads that follow get
    // their answers.
    network.deaf = method === 'POST';
    return undefined;
  };
  await button('İptal Et').click();
  await button('Talebi İptal Et').click();
  await expect.element(screen.getByText('Onay talebi iptal edildi.')).toBeVisible();
  expect(approvals()[0]!.status).toBe('canceled');
});

test('a link of a request that was answered meanwhile is not shared, and the page says how it stands', async () => {
  const { screen, approvals, button } = await openApprovals('waiting_customer_approval');
  // Changed behind the page's back, so the page still offers a link for a request that is no
  // longer pending.
  approvals()[0]!.status = 'rejected';
  await button('Bağlantıyı paylaş').click();
  await expect.element(screen.getByText('Bu onay talebi artık beklemiyor.')).toBeVisible();
  await expect.element(screen.getByText('Reddedildi')).toBeVisible();
  await expect.element(button('İptal Et')).not.toBeInTheDocument();
});

test('a request that a colleague has just made is neither cancelled unseen, nor its dead link sent', async () => {
  const { screen, approvals, button, world, network } = await openApprovals('waiting_customer_approval');
  const [former] = approvals();
  // Plays a colleague's new request, which cancels the earlier ones just as one from this form
  // would.
  const colleagueAsks = (id: number) => {
    for (const approval of approvals()) approval.status = 'canceled';
    world.approvals.push({ ...former!, id, title: `Talep ${id}`, status: 'pending' });
  };
  await screen.getByLabelText('Kalem 1 *').fill('Keçe');
  await screen.getByLabelText('Tutar (TL) *').fill('900');
  // The first attempt never arrives.
  network.intercept = ({ method }) =>
    method === 'POST' ? Promise.reject(new TypeError('Failed to fetch')) : undefined;
  await button('Onay Talebi Oluştur').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  network.intercept = undefined;
  // As the tap lands, for the page reads its list anew by itself once the line is back.
  addEventListener('click', () => colleagueAsks(901), { capture: true, once: true });
  await button('Onay Talebi Oluştur').click();
  await expect.element(screen.getByText(/az önce başka bir onay talebi açıldı/)).toBeVisible();
  await expect.element(screen.getByText('Talep 901')).toBeVisible();
  // The colleague's request is still the last and pending, so this tap neither cancelled it nor
  // made one of its own.
  expect(approvals().at(-1)).toMatchObject({ id: 901, status: 'pending' });

  // By now the page has shown "Talep 901", so the same tap may replace it.
  await button('Onay Talebi Oluştur').click();
  await expect.element(button("WhatsApp'tan gönder")).toBeVisible();
  // This time the colleague comes in while the sheet is open, so the link offered there is already
  // dead.
  colleagueAsks(902);
  await button("WhatsApp'tan gönder").click();
  await expect.element(screen.getByText('Bu onay talebi artık beklemiyor.')).toBeVisible();
  await expect.element(button("WhatsApp'tan gönder")).not.toBeInTheDocument();
});
