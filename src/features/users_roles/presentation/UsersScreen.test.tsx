/*
 * Runs the staff page in the whole app, mostly as the owner, with a demo world behind it. Shared
 * helpers tap buttons, look for text and open a member's menu; the tests then compare the screen
 * with the world's records. They cover invitations by e-mail and by code, role changes,
 * deactivation, password resets and access without the right.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../../../backend/world';

/** Starts on the page of the staff, as the owner. */
async function openStaff(prepare?: (world: World) => void) {
  const world = demoWorld();
  // Changes the world before the app starts, so that the first load already sees them.
  prepare?.(world);
  const app = await startApp({ as: 'owner', at: '/settings', world });
  const { screen } = app;
  // Matches the whole name, so 'Kaydet' does not also hit a longer label that contains it.
  const tap = (name: string | RegExp) => screen.getByRole('button', { name, exact: true }).click();
  const says = (text: string | RegExp) => expect.element(screen.getByText(text).first()).toBeVisible();
  const act = async (member: string, action: string) => {
    await tap(`${member} için işlemler`);
    await screen.getByRole('menuitem', { name: action }).click();
  };
  await tap(/^Kullanıcılar ve Roller/);
  // Waits for a member of staff to appear; the list has loaded before a test goes on.
  await says('Emre Yıldız');
  return { ...app, tap, says, act };
}

test('somebody is invited by e-mail; what is missing or refused leaves everything as typed', async () => {
  const { screen, world, tap, says, act } = await openStaff();
  await tap('Davet Et');
  await tap('Davet Gönder');
  await says('Personelin adını yazın.');
  await screen.getByRole('textbox', { name: 'Ad Soyad' }).fill('Ece Er');
  await tap('Davet Gönder');
  await says(/^E-posta zorunlu/);
  const email = screen.getByRole('textbox', { name: 'E-posta' });
  // This address belongs to an existing account, so here the refusal comes after both fields are
  // filled in.
  await email.fill('emre@aydinoto.example');
  await tap('Davet Gönder');
  await says('Bu e-posta başka bir hesapta kullanılıyor.');
  // Only the e-mail is filled in again: the name typed earlier has to be still there for the
  // invitation to succeed.
  await email.fill('ece@posta.example');
  await tap('Davet Gönder');
  await says('Davet e-postası gönderildi.');
  await says('ece@posta.example · Çalışan');
  await act('Ece Er', 'İptal et');
  await says('Davet iptal edildi.');
  await expect.element(screen.getByText('Ece Er')).not.toBeInTheDocument();
  expect(world.invites.filter(({ email }) => email === 'ece@posta.example')).toEqual([]);
});

test('a role that a colleague has deleted meanwhile is offered no longer', async () => {
  const { screen, world, tap, says } = await openStaff();
  const name = world.roles[0]?.name ?? '';
  await tap('Davet Et');
  await tap(/^Rol\b/);
  await tap(name);
  await screen.getByRole('textbox', { name: 'Ad Soyad' }).fill('Ece Er');
  await screen.getByRole('textbox', { name: 'E-posta' }).fill('ece@posta.example');
  // The role vanishes on the server while the form still has it selected.
  world.roles = [];
  await tap('Davet Gönder');
  await says('Bu rol verilemez.');
  // The refusal must have refreshed the choices: the deleted role is gone and the built-in one
  // remains.
  await tap(/^Rol\b/);
  await expect.element(screen.getByRole('button', { name: 'Çalışan', exact: true })).toBeVisible();
  await expect.element(screen.getByRole('button', { name, exact: true })).not.toBeInTheDocument();
});

test('who has a role that nobody here may give keeps it when only the phone is corrected', async () => {
  const { screen, world, tap, says, act } = await openStaff(({ memberships }) => {
    // Gives the third member a role key that is not among the offered ones, with a label of its
    // own.
    Object.assign(memberships[2]!, { role_key: 'old', role_label: 'Kalfa' });
  });
  await act('Emre Yıldız', 'Düzenle / Rol Değiştir');
  await expect.element(screen.getByRole('button', { name: /^Rol Kalfa/ })).toBeVisible();
  await screen.getByRole('textbox', { name: 'Telefon' }).fill('05350001122');
  await tap('Kaydet');
  await says('Kalfa • 0535 000 11 22');
  // The phone was saved without the role being replaced by one from the list.
  expect(world.memberships[2]).toMatchObject({ role_key: 'old' });

  // The second round does choose a role, which shows that the old one is kept but not fixed.
  await act('Emre Yıldız', 'Düzenle / Rol Değiştir');
  await tap(/^Rol Kalfa/);
  await tap('Usta');
  await tap('Kaydet');
  await says('Usta • 0535 000 11 22');
  expect(world.memberships[2]).toMatchObject({ role_key: 'manager' });
});

test('a refused deactivation says why, one that works can be taken back', async () => {
  const { world, says, act } = await openStaff();
  await act('Kemal Aydın', 'Pasifleştir');
  await says('Kaydedilemedi. İşletme sahibinin durumu değiştirilemez.');
  await act('Emre Yıldız', 'Pasifleştir');
  await act('Emre Yıldız', 'Aktifleştir');
  await act('Emre Yıldız', 'Pasifleştir');
  // Only the third member ends inactive, after off, on and off again; the owner's refused change
  // leaves the others true. Polled because the last write may still be under way.
  await expect.poll(() => world.memberships.map(({ is_active }) => is_active)).toEqual([true, true, false, true]);
});

test('a temporary password is seen once, wherever the owner is by then, and leaves no trace', async () => {
  const { screen, world, phone, network, router, tap, says, act } = await openStaff();
  await act('Emre Yıldız', 'Şifre sıfırla');
  // Remembered so that the poll below can tell when the reset has really happened.
  const former = world.users[2]!.password;
  const left = Promise.withResolvers<undefined>();
  // Holds requests back until the promise is resolved, which leaves time to go away from the page
  // first.
  network.intercept = () => left.promise;
  await tap('Sıfırla');
  router.back();
  left.resolve(undefined);
  await expect.poll(() => world.users[2]!.password).not.toBe(former);
  const password = String(world.users[2]!.password);
  await says(password);
  // This "back" must not close the dialog, or the copy button would be missing in the next step.
  router.back();
  await tap('Kopyala');
  await says('Şifre kopyalandı.');
  await tap('Tamam');
  await expect.element(screen.getByText(password)).not.toBeInTheDocument();
  expect(phone.copied).toEqual([password]);
  // Gathers the places where the password could linger: preferences, secure store, history state
  // and address, with both browser storages added below.
  const kept = [[...phone.preferences.entries], [...phone.secureStore.entries], history.state, location.href];
  expect(JSON.stringify([kept, { ...localStorage }, { ...sessionStorage }])).not.toContain(password);
});

test('a code lets somebody join with the role that was chosen', async () => {
  const { world, phone, tap, says } = await openStaff();
  await tap('Davet Kodu Üret');
  await tap('Muhasebe');
  await says('Muhasebe Davet Kodu');
  await tap('Kopyala ve Kapat');
  await says(/^Davet kodu kopyalandı: IC-/);
  // The copied code is the one the server recorded, and it carries the chosen role.
  expect(world.invites.at(-1)).toMatchObject({ code: phone.copied[0], role: 'accounting' });
});

test('without the right nothing is asked of the server', async () => {
  const { screen, world, atRest } = await startApp({ as: 'manager', at: '/users' });
  await expect.element(screen.getByText('Yetkiniz yok', { exact: true })).toBeVisible();
  await atRest();
  // Hiding the page is not enough: no request for users or roles may have been sent either.
  expect(world.requests.filter(({ path }) => /users|roles/.test(path))).toEqual([]);
});
