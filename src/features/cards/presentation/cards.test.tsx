import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { restartApp, startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

const BLANK = 'RN-0001-0020';
const WITHOUT_CARD = 20;

const press = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();
const see = ({ screen }: App, text: string | RegExp) => expect.element(screen.getByText(text)).toBeVisible();
const cardIn = ({ world }: App, serial: string) => world.cards.find((card) => card.serial === serial)!;

/** The backend does what it is asked, and the phone never hears of it. */
async function losingReplies({ network }: App, act: () => Promise<unknown>) {
  network.deaf = true;
  await act();
  network.deaf = false;
}

test('a scanned card is checked, bound once although the reply was lost, and sent to the customer', async () => {
  const app = await startApp({ as: 'employee', at: `/vehicles/${WITHOUT_CARD}` });
  const { screen, phone, world } = app;
  await press(app, 'Bakım kartı ver');
  await press(app, 'QR okut');
  await expect.poll(() => phone.cameras.some(({ closed }) => !closed)).toBe(true);
  phone.codesInSight.push('', `https://ravelo.example/kart/${BLANK}?k=1`, 'other');
  for (let frame = 0; frame < 3; frame++) phone.cameras.at(-1)!.tick();
  await see(app, `${BLANK} · boş kart, bağlanabilir.`);

  await losingReplies(app, async () => {
    await press(app, 'Araca bağla');
    await expect.poll(() => cardIn(app, BLANK).vehicle_id).toBe(WITHOUT_CARD);
    await see(app, /^İnternet bağlantısı yok\./);
  });
  await press(app, 'Araca bağla');
  await see(app, new RegExp(`^${BLANK} kartı .+ aracına bağlandı\\.$`));
  await press(app, 'SMS');
  expect(phone.launched.at(-1)).toMatch(/^sms:\?body=\w+%20\w+%20/);
  await press(app, 'Tamam');

  await see(app, 'Henüz okutulmadı');
  await expect.element(screen.getByRole('button', { name: 'Yeniden ver' })).not.toBeInTheDocument();
  expect(world.cards.filter(({ vehicle_id }) => vehicle_id === WITHOUT_CARD)).toHaveLength(1);
});

test('a card that is scanned after the phone has ended the app there is for the vehicle all the same', async () => {
  const opened = await startApp({ as: 'employee', at: `/vehicles/${WITHOUT_CARD}` });
  await press(opened, 'Bakım kartı ver');
  await press(opened, 'QR okut');
  await expect.poll(() => opened.router.current?.path).toBe('/cards/scan');
  const app = await restartApp(opened, { as: 'employee' });
  await app.screen.getByRole('textbox', { name: /^Seri no/ }).fill(BLANK);
  await press(app, 'Tamam');
  await see(app, `${BLANK} · boş kart, bağlanabilir.`);
  expect(app.router.current?.path).toBe(`/vehicles/${WITHOUT_CARD}`);
  await press(app, 'Araca bağla');
  await expect.poll(() => cardIn(app, BLANK).vehicle_id).toBe(WITHOUT_CARD);
});

test('another card takes the place of a locked one, then it is revoked; a card in use is refused', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/7' });
  const { screen } = app;
  await see(app, /Yeni kart verin \(Yeniden ver\)\.$/);
  await press(app, 'Yeniden ver');
  const code = screen.getByRole('textbox', { name: 'Seri no ya da kart linki' });
  await code.fill('RN-0001-0003');
  await press(app, 'Araca bağla');
  await see(app, 'Bu kart boş değil. Başka bir kart alın.');
  await code.fill(BLANK);
  await press(app, 'Araca bağla');
  await press(app, 'Tamam');
  expect(cardIn(app, 'RN-0001-0007').status).toBe('revoked');

  const { network } = app;
  Repetition.pausesMs = [0];
  network.intercept = ({ method }) => {
    network.deaf = method === 'DELETE';
    return undefined;
  };
  await press(app, 'İptal');
  await press(app, 'Araç satıldı');
  await see(app, 'Kart iptal edildi; link artık açılmaz.');
  await expect.element(screen.getByRole('button', { name: 'Bakım kartı ver' })).toBeVisible();
  expect(cardIn(app, BLANK)).toMatchObject({ status: 'revoked', revoke_reason: 'sold' });
});

test('an order of cards that is repeated after a lost reply is one order; its arrival is confirmed', async () => {
  const app = await startApp({ as: 'owner', at: '/settings' });
  const { screen, world } = app;
  await screen.getByRole('button', { name: /^Bakım Kartları/ }).click();
  await press(app, 'Artır');
  await screen.getByRole('textbox', { name: 'Alıcı adı' }).fill(' Kemal Aydın ');
  await losingReplies(app, async () => {
    await press(app, 'Sevkiyat iste');
    await see(app, /^İnternet bağlantısı yok\./);
  });
  await press(app, 'Sevkiyat iste');
  await see(app, '50 kartlık sevkiyat talebi alındı; onaylanınca baskıya girer.');
  expect(world.cardBatches.filter(({ shipping_name }) => shipping_name === 'Kemal Aydın')).toHaveLength(1);
  await expect.element(screen.getByText('Hazırlanan')).toBeVisible();
  await expect.element(screen.getByText('50', { exact: true }).first()).toBeVisible();

  await press(app, 'Teslim aldım');
  await expect.element(screen.getByRole('button', { name: 'Teslim aldım' })).not.toBeInTheDocument();
  expect(world.cardBatches.filter(({ status }) => status === 'shipped')).toEqual([]);
});

test('staff without the right sees the account only; a workshop without cards sees nothing of them', async () => {
  const app = await startApp({ as: 'employee', at: '/cards/credits' });
  await see(app, 'Hak defteri');
  await expect.element(app.screen.getByText('Kart iste')).not.toBeInTheDocument();
  await expect.element(app.screen.getByRole('button', { name: 'Teslim aldım' })).not.toBeInTheDocument();
  await app.screen.unmount();

  const world = demoWorld();
  for (const business of world.businesses) business.platform_capabilities = { card_program: 'true' };
  const closed = await startApp({ as: 'owner', at: '/cards/credits', world });
  await see(closed, 'Bakım kartı programı şu an kapalı.');
  closed.router.go('/vehicles/7');
  await see(closed, 'Saha Operasyonu');
  await expect.element(closed.screen.getByText('Bakım Kartı')).not.toBeInTheDocument();
  await closed.atRest();
  expect(world.requests.filter(({ path }) => path.includes('card'))).toEqual([]);
});
