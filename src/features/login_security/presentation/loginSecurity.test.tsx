/*
 * Drives the login security screens in a browser against an app started with a fake world, phone
 * and network. The small helpers press buttons, wait for texts and collect what was sent. A test
 * may replace `network.intercept`, where a response stands in for the server's and `undefined`
 * leaves the request alone. The checks compare the texts on screen with the request bodies, so
 * they cover how often something was sent as well as what was shown.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';

/**
 * Repeats the token 16 times: 'aB3' becomes 48 characters. The second test relies on this length,
 * as its 'short' token is turned down without a request.
 */
const link = (token: string) => `https://panel.example/panel-baglan#t=${token.repeat(16)}`;

type App = Awaited<ReturnType<typeof startApp>>;

const press = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();
/**
 * Looks inside the dialog, so a button with the same label on the page behind it cannot be pressed
 * by mistake.
 */
const confirm = ({ screen }: App) => screen.getByRole('dialog').getByRole('button', { name: 'Kapat' }).click();
const see = ({ screen }: App, text: string | RegExp) => expect.element(screen.getByText(text)).toBeVisible();
/**
 * Bodies of the requests that were not GET and whose path contains `part`, in the order they were
 * recorded. Loading a page therefore leaves no trace in these lists.
 */
const sent = ({ world }: App, part: string) =>
  world.requests.filter(({ method, path }) => method !== 'GET' && path.includes(part)).map(({ body }) => body);

/** The camera sees them for a while. */
async function hold({ phone }: App, ...codes: string[]) {
  // Waits for an open camera, since the screen starts it on its own time; `at(-1)!` below would
  // otherwise have nothing to tick.
  await expect.poll(() => phone.cameras.some(({ closed }) => !closed)).toBe(true);
  // Replaces the contents but keeps the same array, so a camera that holds on to it sees the new
  // codes.
  phone.codesInSight.splice(0, Infinity, ...codes);
  // Three frames show the same codes again, as a real camera would.
  for (let frame = 0; frame < 3; frame++) phone.cameras.at(-1)!.tick();
}

test('a scanned code is looked up once, and takes a plain yes', async () => {
  const app = await startApp({ as: 'owner', at: '/settings' });
  // The slash in the id must arrive as `%2F`, which the second intercept looks for. The reply has
  // neither place nor browser, hence the two "unknown" texts, and its choices are not needed for
  // the plain "Onayla".
  const reply = { data: { id: 'wl/9', choices: [1, 2, 3] } };
  app.network.intercept = ({ url }) => (url.endsWith('/scan') ? Response.json(reply) : undefined);
  await app.screen.getByRole('button', { name: /^Panele bağlan/ }).click();
  // An empty code comes first and a second valid link last, so the scanner has to pass over the
  // one and choose among the others.
  await hold(app, '', link('aB3'), link('cD4'));
  await see(app, 'Konum bilinmiyor · Bilinmeyen tarayıcı');
  expect(app.phone.cameras.every(({ closed }) => closed)).toBe(true);
  app.network.intercept = ({ url }) => (url.endsWith('/wl%2F9/respond') ? Response.json({}) : undefined);
  await press(app, 'Onayla');
  await see(app, /^Giriş onaylandı\./);
  await press(app, 'Kapat');
  await expect.poll(() => app.router.current?.path).toBe('/settings');
});

test('any other code is nobody else’s business, and may be followed by the right one', async () => {
  const app = await startApp({ as: 'owner', at: '/panel-connect' });
  await hold(app, 'https://panel.example/panel-baglan#t=short');
  await see(app, /^Bu bir panel giriş kodu değil\./);
  // An empty list proves nothing while work is under way, so the app must come to rest before the
  // check.
  await app.atRest();
  expect(sent(app, 'web-login')).toEqual([]);
  await press(app, 'Yeniden okut');
  await hold(app, link('aB3'));
  await press(app, 'Reddet');
  await see(app, /^Giriş reddedildi\./);
  // The refused code is absent. The two bodies are the lookup with the full token and then the
  // decision, which carries no `choice`.
  expect(sent(app, 'web-login')).toEqual([{ token: 'aB3'.repeat(16) }, { decision: 'reject' }]);

  const employee = await startApp({ as: 'employee', at: '/panel-connect' });
  await hold(employee, link('eF5'));
  await see(employee, 'Web paneline yalnız Patron ve Muhasebe girebilir.');
});

test('sign-ins that wait are answered one after the other, each once', async () => {
  const app = await startApp({ as: 'owner', at: '/security/approvals' });
  const panel = { login: 'kemal@aydinoto.example', password: 'ravelo123' };
  // Goes straight to the backend, as a browser signing in to the panel would, and adds a second
  // waiting request behind the one that shows 64.
  const request = new Request('http://localhost/api/auth/web-login', { method: 'POST', body: JSON.stringify(panel) });
  // A string body makes the request `text/plain` by default, so the type is set by hand.
  request.headers.set('Content-Type', 'application/json');
  const { data } = await (await app.backend.fetch(request)).json();

  const number = (shown: string) => app.screen.getByRole('button', { name: shown, exact: true });
  await expect.element(number('64')).toBeVisible();
  // The elements are fetched first and then clicked without a pause, so the second 64 and the 27
  // land before the first answer can come back.
  const taps = ['64', '64', '27'].map((shown) => number(shown).element() as HTMLElement);
  for (const button of taps) button.click();
  await see(app, /^Giriş onaylandı\./);
  await press(app, String(data.number));
  await see(app, 'Bekleyen giriş isteği yok');
  // Three quick taps count as one answer, the first. The other entry belongs to the second
  // sign-in, with the number the backend gave for it.
  expect(sent(app, '/respond')).toEqual([
    { decision: 'approve', choice: 64 },
    { decision: 'approve', choice: data.number },
  ]);
});

test('a request that can no longer be answered says so, and goes', async () => {
  const app = await startApp({ as: 'owner', at: '/security/approvals' });
  await expect.element(app.screen.getByRole('button', { name: '64' })).toBeVisible();
  // The request vanishes on the server while its buttons are still on screen, so the answer comes
  // too late.
  app.world.webLogins = [];
  await press(app, 'Reddet');
  await see(app, 'Giriş isteği bulunamadı.');
  await see(app, 'Bekleyen giriş isteği yok');
});

test('a session is closed from afar, then all others, and this phone stays signed in', async () => {
  const app = await startApp({ as: 'owner', at: '/security/sessions' });
  await see(app, 'Mobil uygulama · Bu telefon');
  // Fails the reading of the list alone; the request that closes a session still goes through.
  app.network.intercept = ({ method, url }) =>
    method === 'GET' && url.endsWith('/auth/sessions') ? new Response(null, { status: 500 }) : undefined;
  await app.screen.getByRole('button', { name: 'Çıkış', exact: true }).first().click();
  await see(app, 'Oturum kapatıldı.');
  // The list may still name it: it can be read, but not acted on.
  await expect.element(app.screen.getByRole('button', { name: 'Diğer tüm oturumlardan çıkış yap' })).toBeDisabled();
  // The first retry meets the same error. The second comes after the intercept is lifted, and with
  // a fresh list the button for all other sessions works again.
  await press(app, 'Tekrar dene');
  app.network.intercept = undefined;
  await press(app, 'Tekrar dene');
  await press(app, 'Diğer tüm oturumlardan çıkış yap');
  await confirm(app);
  await see(app, '2 oturum kapatıldı.');
  await expect.element(app.screen.getByRole('button', { name: /çıkış/i })).not.toBeInTheDocument();
  await see(app, 'Mobil uygulama · Bu telefon');
});

test('approval is switched on at once, and off only with the password; the switch follows the server', async () => {
  const app = await startApp({ as: 'owner', at: '/security/web-login' });
  // The owner has a second switch here, for the staff, so this one is found by the start of its
  // name.
  const own = app.screen.getByRole('switch', { name: /^Web paneline şifreyle/ });
  const password = app.screen.getByLabelText('Mevcut şifre', { exact: true });
  await own.click();
  await expect.element(own).toBeChecked();

  await own.click();
  await press(app, 'Vazgeç');
  await own.click();
  await password.fill('yanlış');
  await confirm(app);
  await see(app, 'Şifreniz hatalı.');
  await expect.element(own).toBeChecked();
  // The field can be filled again at once: a wrong password leaves the dialog open.
  await password.fill('ravelo123');
  await userEvent.keyboard('{Enter}');
  await expect.element(own).not.toBeChecked();
  // Switching on sends no password, and the attempt that was cancelled with "Vazgeç" is missing
  // from the list.
  expect(sent(app, '/auth/security')).toEqual([
    { login_approval_enabled: true },
    { login_approval_enabled: false, current_password: 'yanlış' },
    { login_approval_enabled: false, current_password: 'ravelo123' },
  ]);
});

test('what the owner demands is shown to the staff, who cannot change it', async () => {
  const app = await startApp({ as: 'owner', at: '/security/web-login' });
  await app.screen.getByRole('switch', { name: /^Personel için zorunlu kıl/ }).click();
  await see(app, 'Kaydedildi.');
  // The owner's app leaves the page before the next one starts. The world is handed on, so the
  // staff member meets the setting just saved.
  await app.screen.unmount();

  const { world } = app;
  const staff = await startApp({ as: 'accounting', at: '/security/web-login', world });
  await see(staff, /^İşletmeniz personel için giriş onayını zorunlu kıldı/);
  expect(staff.screen.getByRole('switch').elements()).toHaveLength(1);
});

test('somebody whom no question would reach can switch approval off, but not on', async () => {
  const app = await startApp({ as: 'owner', at: '/dashboard' });
  // The intercept answers with this same object on each call, so changing a field later changes
  // the next reply.
  const data = { login_approval_enabled: false, channels: { mobile: false, email: false } };
  app.network.intercept = ({ url }) => (url.endsWith('/auth/security') ? Response.json({ data }) : undefined);
  app.router.go('/security/web-login');
  await expect.element(app.screen.getByRole('switch')).toBeDisabled();
  data.login_approval_enabled = true;
  // Makes the page read its data again; without it the changed reply would not be fetched.
  bumpDataVersionRef(app.container);
  await expect.element(app.screen.getByRole('switch')).toBeEnabled();
});
