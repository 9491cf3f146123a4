/*
 * Runs the order page inside a started app whose backend works on a demo world that the tests hold
 * in their hands. A test can change a row there directly, as a colleague would, and then make the
 * page look again with bumpDataVersionRef or phone.resume. What the app sent is read from the
 * world's requests, and network.intercept can answer, refuse or hold back a request on the way.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { installPlatform, platform } from '~/platform';
import { startApp } from '~/testing/app';
import type { DEMO_USERS } from '~/testing/session';
import { demoWorld } from '../../../../backend/world';

/** The page of an order in this status, with whatever else the test wants to be so. */
async function openOrder(
  status: string,
  {
    as = 'owner',
    query = '',
    ...fields
  }: { as?: keyof typeof DEMO_USERS; query?: string; [field: string]: unknown } = {},
) {
  const world = demoWorld();
  // The row in the world is changed in place and returned, so the order a test gets is the live
  // one and later shows what the backend wrote. Fields carry the backend's names, such as
  // paid_amount. A status that no row has makes Object.assign throw here.
  const order = Object.assign(world.serviceOrders.find((row) => row.status === status)!, fields);
  const app = await startApp({ as, at: `/orders/${order.id}${query}`, world });
  const { screen } = app;
  // Waits until the page is drawn, which lets tests count elements right afterwards.
  await expect.element(screen.getByText('Durum Akışı')).toBeVisible();
  return {
    ...app,
    order,
    button: (name: string) => screen.getByRole('button', { name, exact: true }),
    // Paths in the order they were sent. Reads are left out, so an empty list means that nothing
    // was changed.
    writes: () => world.requests.filter(({ method }) => method !== 'GET').map(({ path }) => path),
  };
}

/**
 * A refusal as the backend words it; the message turns up on the screen behind "Kaydedilemedi."
 */
const refused = (message: string) => Response.json({ message }, { status: 422 });

// One case offers the link, and the other three each spoil one condition: the exact value 1 in the
// query, the role, and an order that is not canceled.
test.each([
  ['received', 'owner', '?takip=1', true],
  ['received', 'owner', '?takip=true', false],
  ['received', 'employee', '?takip=1', false],
  ['canceled', 'owner', '?takip=1', false],
] as const)(
  'the tracking link of an order that is %s is offered to %s at "%s": %s',
  async (status, as, query, isOffered) => {
    const { screen } = await openOrder(status, { as, query });
    expect(screen.getByText('Müşteriye takip linki gönderin').elements()).toHaveLength(isOffered ? 1 : 0);
  },
);

// Opening the order takes the place of the intake page in the history, so going back once lands on
// the vehicle and not on a form that has already been sent.
test('a vehicle that has been taken in leads to its order, and the way back past the intake', async () => {
  const { screen, world, router } = await startApp({ as: 'owner', at: '/vehicles/1' });
  void router.push(`/intake?plate=${world.vehicles[0]!.plate_normalized}`);
  await screen.getByRole('button', { name: 'Bu araç, iş emri aç' }).click();
  await expect.element(screen.getByText('Müşteriye takip linki gönderin')).toBeVisible();
  // New orders are added at the end of the world's list, so the last one is the one just opened.
  expect(router.current?.path).toBe(`/orders/${world.serviceOrders.at(-1)!.id}`);
  router.back();
  expect(router.current?.path).toBe('/vehicles/1');
});

test('amounts, the shared history and a change of status need their rights', async () => {
  const { screen } = await openOrder('in_progress', { as: 'employee' });
  // The name comes from the timeline's tap area: an employee can change the status here, yet sees
  // neither amounts nor the shared history.
  await expect.element(screen.getByRole('button', { name: /^Durum: İşlemde\. Durum güncellemek/ })).toBeVisible();
  for (const title of ['Ödeme Özeti', 'Ortak Araç Geçmişi']) {
    await expect.element(screen.getByText(title)).not.toBeInTheDocument();
  }
});

// The amounts come to 100 + 50 - 200 = -50, which has to be shown as 0 for both total and
// remainder.
test('what an order costs is never less than nothing, and blank texts have no section', async () => {
  const { screen } = await openOrder('in_progress', {
    labor_amount: 100,
    parts_amount: 50,
    discount_amount: 200,
    paid_amount: 0,
    customer_complaint: '',
    problem_description: null,
    initial_inspection_notes: 'Sağ far kırık.',
    internal_notes: 'Anahtar bankoda.',
  });
  await expect.element(screen.getByText('Anahtar bankoda.')).toBeVisible();
  const page = screen.container;
  // The text content of neighbouring elements runs together without spaces, so this pattern also
  // fixes the order of the rows.
  expect(page).toHaveTextContent(/İndirim-₺200Toplam₺0Ödenen₺0Kalan₺0/);
  expect(page).toHaveTextContent(/İç Notlar \(müşteriye gösterilmez\)Anahtar bankoda\./);
  // The inspection notes are filled in, but without a complaint or a problem their card does not
  // appear.
  expect(page).not.toHaveTextContent(/Problem \/ Şikayet|Sağ far/);
});

// Goes through three answers that must not be confused: a failed refresh keeps the page, an order
// that could not be loaded reports the connection, and only a reply without the order says that it
// is missing.
test('without a connection an order is not said to be missing, and one on the screen stays', async () => {
  const { screen, router, network, phone, container, world } = await openOrder('received');
  network.down = true;
  // Makes the page read again while the network is down; without it the lost connection might go
  // unnoticed.
  bumpDataVersionRef(container);
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  await expect.element(screen.getByText('Durum Akışı')).toBeVisible();

  // A colleague's, which no list on the phone holds yet.
  const other = { ...world.serviceOrders.find(({ status }) => status === 'ready')!, id: 9001 };
  world.serviceOrders.push(other);
  router.go(`/orders/${other.id}`);
  await expect.element(screen.getByText('Bağlantı yok')).toBeVisible();
  network.down = false;
  phone.resume();
  await expect.element(screen.getByText('Durum Akışı')).toBeVisible();

  // The network is back by now, so the empty world is a real answer and the order counts as not
  // found.
  world.serviceOrders = [];
  bumpDataVersionRef(container);
  await expect.element(screen.getByText('İş emri bulunamadı')).toBeVisible();
});

test('hiding a job writes nothing else, and springs back when it is refused', async () => {
  const { screen, order, network, writes } = await openOrder('in_progress');
  const hidden = screen.getByRole('switch', { name: /Bu işi ortak geçmişte gizle/ });
  // Refuses the PUT alone; returning undefined lets other requests through to the backend.
  network.intercept = ({ method }) => (method === 'PUT' ? refused('Paketinizde yok.') : undefined);
  await hidden.click();
  await expect.element(screen.getByText('Kaydedilemedi. Paketinizde yok.')).toBeVisible();
  await expect.element(hidden).not.toBeChecked();

  network.intercept = undefined;
  // Meanwhile a colleague goes on with the order.
  Object.assign(order, { status: 'ready', paid_amount: 750, internal_notes: 'Hazır.' });
  // The page still holds the older order at this point. If the switch sent the whole record, the
  // colleague's status, payment and note would be overwritten.
  await hidden.click();
  await expect.element(screen.getByText('Bu iş ortak geçmişte görünmez.')).toBeVisible();
  await expect.element(hidden).toBeChecked();
  expect(order).toMatchObject({ status: 'ready', paid_amount: 750, internal_notes: 'Hazır.' });
  // One path for two taps: the refused PUT was answered by the interceptor and did not reach the
  // world's requests.
  expect(writes()).toEqual([`/api/service-orders/${order.id}/shared-history`]);
});

test('a job that was shown by mistake is hidden again before the page has heard of the first change', async () => {
  const { screen, order, network, writes } = await openOrder('in_progress', { shared_history_excluded: true });
  // Counts the reads of this order since the last PUT. The first is let through, and the second is
  // left hanging, which keeps the page on its old data.
  let reads = 0;
  network.intercept = ({ method, url }) => {
    if (method === 'PUT') reads = 0;
    // The one after the write's own is the page's. It takes for ever.
    else if (url.endsWith(`/service-orders/${order.id}`) && ++reads === 2) return new Promise(() => {});
    return undefined;
  };
  const hidden = screen.getByRole('switch', { name: /Bu işi ortak geçmişte gizle/ });
  await hidden.click();
  await expect.element(screen.getByText(/anonim olarak ortak geçmişe katılır/)).toBeVisible();
  // The second tap has to start from the state just saved, not from the order the page still
  // holds. Otherwise it would ask for the same change again, and the job would stay visible.
  await hidden.click();
  await expect.element(screen.getByText('Bu iş ortak geçmişte görünmez.')).toBeVisible();
  expect(writes()).toHaveLength(2);
  expect(order).toMatchObject({ shared_history_excluded: true });
});

// The parts page has its button on the order page itself, while adding a photo is found behind
// "Diğer işlemler" and takes both the vehicle and the order along in its query.
test('an action leads to its page, and back to the order', async () => {
  const { order, router, button, screen } = await openOrder('waiting_parts');
  await button('Parçalar').click();
  expect(router.current?.location).toBe(`/orders/${order.id}/parts`);
  router.back();
  await button('Diğer işlemler').click();
  await screen.getByRole('button', { name: /^Fotoğraf Ekle/ }).click();
  await expect
    .poll(() => router.current?.location)
    .toBe(`/photos/capture?vehicleId=${order.vehicle_id}&orderId=${order.id}`);
});

test('whoever looks at an order reads that its customer has refused more work', async () => {
  const { order, world, container, button } = await openOrder('waiting_customer_approval');
  await expect.element(button('Onaylar · Bekliyor')).toBeVisible();
  // This row is the world's own, so changing it below stands for the customer's answer.
  const asked = world.approvals.find(({ service_order_id }) => service_order_id === order.id)!;
  Object.assign(asked, { status: 'rejected', decided_at: '2025-03-01T09:00:00Z' });
  bumpDataVersionRef(container);
  await expect.element(button('Onaylar · Reddedildi')).toBeVisible();
  // Consent to something else, before that, is none to what nobody has answered.
  world.approvals.push({ ...asked, id: 9_001, status: 'approved', decided_at: '2025-02-01T09:00:00Z' });
  // The consent was decided on 1 February, before the 1 March of this request. The button must
  // therefore tell of the expired request and not of the older approval.
  asked.status = 'expired';
  bumpDataVersionRef(container);
  await expect.element(button('Onaylar · Süresi Doldu')).toBeVisible();
});

// Delivering a canceled order first asks for it to be reopened. Saying yes leads on to the
// delivery page but writes nothing yet, so whoever turns back there has changed nothing.
test('a canceled order is reopened before its vehicle is delivered', async () => {
  const { order, router, button, writes, atRest } = await openOrder('canceled');
  await button('Diğer işlemler').click();
  await button('Teslim Et').click();
  await button('Yeniden Aç').click();
  await expect.poll(() => router.current?.location).toBe(`/orders/${order.id}/delivery`);
  await atRest();
  expect(writes()).toEqual([]);
});

test('a tracking link that is copied, taken back, or missing in the reply', async () => {
  const { button, screen, phone, network, order } = await openOrder('in_progress');
  // Used three times, as the link is asked for anew from the menu after each round.
  const openLink = async () => {
    await button('Diğer işlemler').click();
    await button('Takip Linki').click();
  };
  await openLink();
  // Replaces the writing alone and keeps the rest of the clipboard. The returned function puts the
  // working one back, so the second press can succeed.
  const restore = installPlatform({ clipboard: { ...platform.clipboard, write: () => Promise.reject(new Error()) } });
  await button('Kopyala').click();
  await expect.element(screen.getByText('Takip linki kopyalanamadı.')).toBeVisible();
  restore();
  await button('Kopyala').click();
  await expect.element(screen.getByText('Takip linki panoya kopyalandı.')).toBeVisible();
  expect(phone.copied).toEqual([`https://ravelo.example/takip/${order.tracking_token}`]);

  await openLink();
  await button('Linki İptal Et').click();
  // Both the sheet and the question that follows have a button of this name; the last one is the
  // confirmation.
  await button('Linki İptal Et').last().click();
  await expect.element(screen.getByText('Takip linki iptal edildi.')).toBeVisible();
  expect(order.tracking_token).toBeNull();

  // The reply succeeds but holds no link, which must end in a message and not in a sheet with
  // nothing to copy.
  network.intercept = ({ url }) => (url.endsWith('tracking-link') ? Response.json({ data: {} }) : undefined);
  await openLink();
  await expect.element(screen.getByText('Takip linki oluşturulamadı. Tekrar deneyin.')).toBeVisible();
  await expect.element(screen.getByText('Müşteri Takip Linki')).not.toBeInTheDocument();
});

test('the page follows a colleague as soon as somebody looks at it again', async () => {
  const { order, phone, screen } = await openOrder('in_progress');
  order.status = 'ready';
  // No data version is bumped here: coming back to the app is by itself enough to read the order
  // again.
  phone.resume();
  await expect.element(screen.getByRole('button', { name: /^Durum: Teslime Hazır\./ })).toBeVisible();
});
