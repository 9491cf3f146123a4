/*
 * Runs the tasks page against a demo backend whose answers can be replaced, refused or held back.
 * Besides the ordinary life of a task, the tests pin down what the entry form keeps: its contents
 * survive a refusal, a failed reload and a save that finishes while the next task is being typed.
 * The helper starts on the settings page and moves to the tasks only after the network has been
 * prepared.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** `failing` is part of an address that the server fails to answer at. */
async function openTasks({ failing }: { failing?: string } = {}) {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status }) => status === 'received')!;
  const app = await startApp({ as: 'owner', at: '/settings', world });
  const { screen, router, network } = app;
  // Set after the start and before the move to the tasks, so a failure meets the requests of this
  // page and not the start of the app. Returning undefined lets a request through to the backend.
  network.intercept = ({ url }) => (failing && url.includes(failing) ? new Response('', { status: 500 }) : undefined);
  router.go(`/orders/${order.id}/tasks`);
  await expect.element(screen.getByText('Görev Listesi')).toBeVisible();
  const tasks = () => world.orderTasks.filter(({ service_order_id }) => service_order_id === order.id);
  return { ...app, tasks, button: (name: string | RegExp) => screen.getByRole('button', { name }) };
}

test('a task goes once to somebody who still works here, and moves on to its end', async () => {
  const { screen, container, world, tasks, button } = await openTasks();
  await button('Görev Oluştur').click();
  await expect.element(screen.getByText('Görev başlığı girin.')).toBeVisible();

  await screen.getByLabelText('Görev başlığı').fill(' Yol testi ');
  await button(/^Atanan kişi/).click();
  await button('Emre Yıldız (Çalışan)').click();
  await button(/^Öncelik/).click();
  await button('Acil').click();
  // The person already chosen leaves the workshop. The reload on the next line has to drop that
  // choice, or the task would go to somebody who is no longer active.
  world.memberships.find(({ user_id }) => user_id === 3)!.is_active = false;
  bumpDataVersionRef(container);
  await expect.element(button(/^Atanan kişi.*Atanmadı/)).toBeVisible();
  await button('Görev Oluştur').dblClick();
  await expect.element(screen.getByText('Görev oluşturuldu.')).toBeVisible();
  await expect.element(button(/^Öncelik Normal/)).toBeVisible();
  // The order has one task from the start, so the rest must be exactly one despite the double
  // click. The title has lost the spaces around it, and the priority is still the one chosen
  // before the form went back to normal.
  expect(tasks().slice(1)).toMatchObject([{ title: 'Yol testi', priority: 'urgent', status: 'pending' }]);
  expect(tasks()[1]!.assigned_user_id).toBeUndefined();

  const tile = screen.getByRole('listitem').filter({ hasText: 'Yol testi' });
  await tile.getByText('Başlat').click();
  await expect.element(tile.getByText('Başladı')).toBeVisible();
  await expect.element(tile.getByText('Başlat')).not.toBeInTheDocument();
  await tile.getByText('Tamamla').click();
  // Anchored at both ends: the ten characters hold a date such as 01.02.2025, a time follows, and
  // no button text may come after it.
  await expect.element(tile).toHaveTextContent(/^Yol testiTamamlandıAcil · Bitti: [\d.]{10} \d\d:\d\d$/);
});

test('neither a refusal nor a reload that fails takes what was typed', async () => {
  const { screen, container, network, button } = await openTasks();
  const title = screen.getByLabelText('Görev başlığı');
  await title.fill('Yol testi');
  // Only writes are refused; reads still reach the backend.
  network.intercept = ({ method }) =>
    method === 'POST' ? Response.json({ message: 'Teslim edilmiş işe görev açılamaz.' }, { status: 422 }) : undefined;
  await button('Görev Oluştur').click();
  await expect.element(screen.getByText('Teslim edilmiş işe görev açılamaz.')).toBeVisible();
  await button('Kapat').click();
  // From here on every request fails, so the reload that follows cannot bring the tasks again. The
  // form must stay mounted all the same, or the title would be gone.
  network.down = true;
  bumpDataVersionRef(container);
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  await expect.element(title).toHaveValue('Yol testi');
});

test('a task can be made while nobody knows who works here', async () => {
  const { screen, tasks, button } = await openTasks({ failing: '/users' });
  await expect.element(screen.getByText(/^Personel yüklenemedi\. Sunucuda geçici bir hata/)).toBeVisible();
  await screen.getByLabelText('Görev başlığı').fill('Yol testi');
  await button('Görev Oluştur').click();
  // Polled, because the click returns before the task has been stored: one from the demo data and
  // the new one make two.
  await expect.poll(tasks).toHaveLength(2);
});

test('whoever goes on with the next task while the first is being saved keeps all of it', async () => {
  const { screen, network, backend, button } = await openTasks();
  const title = screen.getByLabelText('Görev başlığı');
  const { promise: isBack, resolve: comeBack } = Promise.withResolvers<void>();
  // Holds each write until comeBack is called and then passes it to the backend itself. Reads are
  // not held, so the page goes on working meanwhile.
  network.intercept = async (request) => {
    if (request.method === 'GET') return undefined;
    await isBack;
    return backend.fetch(request);
  };
  await title.fill('Yol testi');
  await button('Görev Oluştur').click();
  await title.fill('Rot ayarı');
  await button(/^Atanan kişi/).click();
  await button('Emre Yıldız (Çalışan)').click();
  await button(/^Öncelik/).click();
  await button('Acil').click();
  // The whole second task must be in the form before the first save is let go; otherwise the test
  // would not show that a late success spares it.
  await expect.element(button(/^Öncelik Acil/)).toBeVisible();
  comeBack();
  await expect.element(screen.getByText('Görev oluşturuldu.')).toBeVisible();
  await expect.element(title).toHaveValue('Rot ayarı');
  await expect.element(button(/^Atanan kişi.*Emre Yıldız/)).toBeVisible();
  await expect.element(button(/^Öncelik Acil/)).toBeVisible();
});
