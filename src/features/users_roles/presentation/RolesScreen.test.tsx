/*
 * Drives the pages for roles through the whole app against a demo world that stands in for the
 * server. The tests act by visible labels and then check both what the screen says and what the
 * world has stored or been asked. They cover reading without the right to edit, the discount
 * limit, a lost reply and the limits on handing out permissions.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

const tap = ({ screen }: App, name: string | RegExp) => screen.getByRole('button', { name }).click();
const says = ({ screen }: App, text: string | RegExp) => expect.element(screen.getByText(text).first()).toBeVisible();
const box = ({ screen }: App, name: string | RegExp) => screen.getByRole('checkbox', { name });

/** A manager who may run the staff, but not everything that the owner may. */
function withStaffManager() {
  const world = demoWorld();
  // The second membership is the one that signs in as 'manager' below.
  (world.memberships[1]!.permissions as string[]).push('staff.manage');
  return world;
}

test('whoever works here sees what the roles may do, and changes nothing', async () => {
  const app = await startApp({ as: 'employee', at: '/settings' });
  await tap(app, /^Roller ve yetkiler/);
  await app.screen.getByText('Muhasebe').click();
  const seesAmounts = app.screen.getByRole('listitem').filter({ hasText: 'Tutarları görme' });
  await expect.element(seesAmounts.getByRole('img', { name: 'Yapabilir' })).toBeVisible();
  await expect.element(app.screen.getByRole('button', { name: /düzenle|Yeni rol/ })).not.toBeInTheDocument();
  // Goes straight to the address, since the card offers no button: the edit page has to refuse by
  // itself.
  app.router.push('/users/roles/edit?rol=employee');
  await says(app, 'Bu rolün yetkilerini değiştirme yetkiniz yok.');
});

test('the owner changes a built-in role; an unreadable limit is not taken for none', async () => {
  const app = await startApp({ as: 'owner', at: '/users/roles' });
  await app.screen.getByText('Çalışan', { exact: true }).click();
  await tap(app, 'Yetkileri düzenle');
  await box(app, /^İndirim yapma/).click();
  const limit = app.screen.getByLabelText('İndirim üst sınırı (%)');
  // A fraction must stop the submit. Read as "no limit", it would lift the cap unnoticed.
  await limit.fill('10,5');
  await tap(app, 'Kaydet');
  await says(app, 'Tam sayı girin');
  // Waits until the app is idle, so that a late PUT would be caught by the next check.
  await app.atRest();
  expect(app.world.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  // 150 is accepted but ends up as 100, both on the card and in the stored membership.
  await limit.fill('150');
  await tap(app, 'Kaydet');
  await says(app, 'Yetkiler kaydedildi.');
  await says(app, /^4\/26 yetki · 1 kişi · işletmeye göre ayarlı/);
  await expect.element(app.screen.getByRole('listitem').filter({ hasText: '(en çok %100)' })).toBeVisible();
  expect(app.world.memberships[2]).toMatchObject({ discount_limit_percent: 100 });
  await tap(app, 'Yetkileri düzenle');
  // Zero must survive as a limit that allows no discount, and not be mistaken for an empty field.
  await limit.fill('0');
  await tap(app, 'Kaydet');
  await expect.element(app.screen.getByRole('listitem').filter({ hasText: '(en çok %0)' })).toBeVisible();
  expect(app.world.memberships[2]).toMatchObject({ discount_limit_percent: 0 });
});

test('a role that was made although its reply was lost is corrected, not made twice', async () => {
  const app = await startApp({ as: 'owner', at: '/users/roles' });
  await tap(app, 'Yeni rol');
  await expect.element(app.screen.getByRole('button', { name: 'Rolü oluştur' })).toBeDisabled();
  await app.screen.getByLabelText('Rol adı').fill('Kasa');
  // The server still handles the request, but its reply never arrives, so the app reports a
  // failure although the role exists.
  app.network.deaf = true;
  await tap(app, 'Rolü oluştur');
  await says(app, /^İnternet bağlantısı yok/);
  app.network.deaf = false;
  // A changed name shows that the second attempt updates the first role: 'Kasa' must not remain
  // beside 'Kasiyer'.
  await app.screen.getByLabelText('Rol adı').fill('Kasiyer');
  await tap(app, 'Rolü oluştur');
  await says(app, 'Rol oluşturuldu.');
  expect(app.world.roles.map(({ name }) => name)).toEqual(['Ön büro', 'Kasiyer']);
});

test('nobody gives what they do not have, but anybody may take it away', async () => {
  const world = withStaffManager();
  // 'gone' is a key that no group lists, so there is no checkbox for it.
  world.roles[0]!.permissions = ['orders.create', 'gone'];
  const app = await startApp({ as: 'manager', at: '/users/roles/edit?rol=custom:1', world });
  await expect.element(box(app, /^Genel ve finansal raporlar .* Sizde olmadığı için veremezsiniz\.$/)).toBeDisabled();
  await box(app, /^İş emri açma/).click();
  await tap(app, 'Kaydet');
  await says(app, 'Yetkiler kaydedildi.');
  // Unticking 'orders.create' empties the visible part, and saving drops 'gone' along with it. The
  // manager could remove a permission without being the owner.
  expect(world.roles[0]!.permissions).toEqual([]);
});
