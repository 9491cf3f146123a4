import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

type App = Awaited<ReturnType<typeof startApp>>;

const saved = ({ world }: App) => world.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);

/** The button of the card, below that of the page. */
const openForm = ({ screen }: App) => screen.getByRole('button', { name: 'Düzenle' }).nth(1).click();

test('the details that could not be loaded are not wiped by the form', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles' });
  const { screen, network, router } = app;
  const failing = () => Response.json({}, { status: 500 });
  let asked = 0;
  network.intercept = ({ url }) => (url.endsWith('/vehicles/1') && ++asked > 1 ? failing() : undefined);
  void router.push('/vehicles/1');
  await openForm(app);
  await expect.element(screen.getByText(/^Sunucuda geçici bir hata var/)).toBeVisible();
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();

  network.intercept = undefined;
  await openForm(app);
  await screen.getByLabelText('DOT (hafta + yıl)').fill('0124');
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText('0124')).toBeVisible();
  expect(saved(app)).toEqual([{ tire_details: { size: '205/55 R16', dot: '0124' } }]);
});

test('a motorcycle is checked and saved with all that came with it, and what nobody said is none', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/29' });
  const { screen } = app;
  await openForm(app);
  const save = screen.getByRole('button', { name: 'Kaydet' });
  await screen.getByLabelText('Motor hacmi (cc)').fill('3001');
  await screen.getByLabelText('Teslim alınan anahtar sayısı').fill('11');
  await save.click();
  await expect.element(screen.getByText('1-3000 arası yazın')).toBeVisible();
  await expect.element(screen.getByText('0-10 arası yazın')).toBeVisible();

  await screen.getByLabelText('Motor hacmi (cc)').fill('3000');
  await screen.getByLabelText('Teslim alınan anahtar sayısı').fill('');
  await screen.getByRole('group', { name: 'Kask' }).getByRole('button', { name: 'Alındı' }).click();
  await save.click();
  await expect.element(screen.getByText('3000 cc')).toBeVisible();
  expect(saved(app)).toEqual([
    {
      motorcycle_details: {
        engine_cc: 3000,
        key_count: null,
        helmet_received: null,
        bag_received: false,
        accessories_note: 'Telefon tutucu',
      },
      tire_details: { size: '100/80 R14', dot: '1822' },
    },
  ]);
});
