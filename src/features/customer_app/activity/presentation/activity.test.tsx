import { expect, test } from 'vitest';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { startApp } from '~/testing/app';
import { garageProvider } from '../../garage/garageProviders';
import { customerSessionProvider } from '../../session/customerSessionProvider';

const mine = ({ appointmentRequests }: Awaited<ReturnType<typeof startApp>>['world']) =>
  appointmentRequests.filter(({ account_id }) => account_id === 1);

test('a booking whose reply was lost is made once, with everything that was typed, and can be cancelled', async () => {
  const { screen, world, network, router } = await startApp({
    mode: 'customer',
    customer: 1,
    at: '/m/isletme/aydin-oto-servis/randevu',
  });
  const before = mine(world).length;
  const times = screen.getByRole('button', { name: /^\d\d:\d\d$/, disabled: false });
  await times.last().click();
  await screen.getByLabelText('Not (isteğe bağlı)').fill('Fren sesi');
  const book = screen.getByRole('button', { name: /^\d\d:\d\d için randevu al$/ });
  network.deaf = true;
  await book.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Sunucuya ulaşılamadı');
  network.deaf = false;
  await book.click();
  await expect.poll(() => router.current?.path).toBe('/m/randevular');
  expect(mine(world)).toHaveLength(before + 1);
  expect(mine(world).at(-1)).toMatchObject({ note: 'Fren sesi', slot_state: 'requested' });

  await expect.poll(() => screen.getByRole('button', { name: 'Dükkân' }).elements()).toHaveLength(before + 1);
  await screen.getByRole('button', { name: 'İptal et' }).last().click();
  await screen.getByRole('button', { name: 'Evet' }).click();
  await expect.element(screen.getByText('Randevun iptal edildi.')).toBeVisible();
  expect(mine(world).at(-1)).toMatchObject({ slot_state: 'cancelled' });
});

test('a session that runs out takes nothing that was typed, and leaves nothing for the next vehicle owner', async () => {
  const { screen, world, container } = await startApp({
    mode: 'customer',
    customer: 1,
    at: '/m/isletme/aydin-oto-servis/randevu',
  });
  const [zeynep] = world.customerAccounts;
  world.customerAccounts.push({ ...zeynep!, id: 99, email: 'ali@example.com', name: 'Ali', phone: null });
  const signIn = async (email: string) => {
    const session = await container.read(customerAccountRepositoryProvider).login(email, 'ravelo123');
    await container.read(customerSessionProvider.controller).signIn(session);
  };
  const note = screen.getByLabelText('Not (isteğe bağlı)');
  await note.fill('Fren sesi');
  await screen
    .getByRole('button', { name: /^\d\d:\d\d$/, disabled: false })
    .last()
    .click();
  world.customerTokens.clear();
  await screen.getByRole('button', { name: /için randevu al$/ }).click();
  await expect.element(screen.getByText('Randevu almak için giriş yap')).toBeVisible();
  await signIn('ali@example.com');
  await expect.element(note).toHaveValue('');
  await expect.element(screen.getByLabelText('Telefon')).toHaveValue('');
  await signIn('zeynep@example.com');
  await expect.element(note).toHaveValue('Fren sesi');
});

test('who chose a vehicle that has left the garage since can type its plate', async () => {
  const at = '/m/isletme/aydin-oto-servis/randevu';
  const { screen, world, container } = await startApp({ mode: 'customer', customer: 1, at });
  const plate = screen.getByLabelText('Plaka (isteğe bağlı)');
  await screen.getByRole('button', { name: 'Araç (isteğe bağlı)' }).click();
  await screen.getByText('Kırmızı', { exact: true }).click();
  await expect.element(plate).not.toBeInTheDocument();
  world.garage = [];
  container.invalidate(garageProvider);
  await expect.element(plate).toBeVisible();
});

test('a time whose day has been closed since is not offered any more', async () => {
  const at = '/m/isletme/aydin-oto-servis/randevu';
  const { screen, world, phone } = await startApp({ mode: 'customer', customer: 1, at });
  await screen
    .getByRole('button', { name: /^\d\d:\d\d$/, disabled: false })
    .last()
    .click();
  await expect.element(screen.getByRole('button', { name: /için randevu al$/ })).toBeVisible();
  world.bookingClosures.push({ ...world.bookingClosures[0]!, starts_on: '2000-01-01', ends_on: '2999-12-31' });
  phone.resume();
  await expect.element(screen.getByRole('button', { name: 'Saat seç' })).toBeDisabled();
});

test('an edited review keeps what the dialog does not show', async () => {
  const { screen, network } = await startApp({ mode: 'customer', customer: 1, at: '/m/yorumlarim' });
  const sent: unknown[] = [];
  network.intercept = async (request) => {
    if (request.method === 'PUT') sent.push(await request.json());
    return undefined as never;
  };
  await screen.getByRole('button', { name: 'Düzenle' }).click();
  await screen.getByRole('button', { name: '4 yıldız' }).click();
  await screen.getByLabelText('Yorumun').fill(' ');
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText('Yorumun güncellendi.')).toBeVisible();
  await expect.element(screen.getByRole('img', { name: '5 üzerinden 4' })).toBeVisible();
  expect(sent).toEqual([
    { rating: 4, comment: null, customer_name: 'Zeynep A.', pros: ['Hızlı'], cons: [], tags: [], workmanship: 5 },
  ]);
});
