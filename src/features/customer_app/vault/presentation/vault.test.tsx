import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { platform } from '~/platform';
import { startApp } from '~/testing/app';

const PDF = { type: 'application/pdf' };

test('a paper is added after a failure, looked at, shared and deleted, and no copy of it stays', async () => {
  const { screen, world, network, phone } = await startApp({ mode: 'customer', customer: 1, at: '/m/hesap' });
  await screen.getByRole('button', { name: 'Belge kasası' }).click();
  await screen.getByRole('button', { name: 'Belge ekle' }).click();
  const save = screen.getByRole('button', { name: 'Kaydet', exact: true });
  await expect.element(save).toBeDisabled();
  const path = await platform.temporaryFiles.write(new Blob(['%PDF-1'], PDF));
  phone.pdfs.push({ path, size: 6 });
  await screen.getByRole('button', { name: 'PDF seç' }).click();
  await expect.element(screen.getByText('PDF seçildi (1 KB)')).toBeVisible();
  await screen.getByLabelText('Başlık (isteğe bağlı)').fill(' Fatura 7 ');
  network.down = true;
  await save.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Sunucuya ulaşılamadı');
  network.down = false;
  await save.click();
  await expect.element(screen.getByText('Fatura 7')).toBeVisible();
  expect(world.papers[0]).toMatchObject({ title: 'Fatura 7', vehicle_id: null });
  await expect(fetch(path)).rejects.toThrow();

  await screen.getByText('Fatura 7').click();
  await screen.getByRole('button', { name: 'Paylaş', exact: true }).click();
  await expect.poll(() => phone.shared[0]?.file?.name).toBe(`ravelo-belge-${world.papers[0]!.id}.pdf`);

  await screen.getByRole('button', { name: 'Fatura 7 seçenekleri' }).click();
  await screen.getByRole('menuitem', { name: 'Sil' }).click();
  await screen.getByRole('button', { name: 'Sil', exact: true }).click();
  await expect.element(screen.getByText('Belge silindi.')).toBeVisible();
  await expect.element(screen.getByText('Fatura 7')).not.toBeInTheDocument();
});

test('a paper whose arrival nobody heard of is in the vault once', async () => {
  const { screen, world, network, phone } = await startApp({ mode: 'customer', customer: 1, at: '/m/kasa' });
  const count = world.papers.length;
  await screen.getByRole('button', { name: 'Belge ekle' }).click();
  phone.pdfs.push({ path: await platform.temporaryFiles.write(new Blob(['%PDF-1'], PDF)), size: 6 });
  await screen.getByRole('button', { name: 'PDF seç' }).click();
  const save = screen.getByRole('button', { name: 'Kaydet', exact: true });
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'POST';
    return undefined;
  };
  await save.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Sunucuya ulaşılamadı');
  network.intercept = undefined;
  network.deaf = false;
  const later = AppClock.now().add({ minutes: 11 });
  onTestFinished(AppClock.replace(() => later));
  await save.click();
  await expect.element(screen.getByText('Belge kasana eklendi.')).toBeVisible();
  expect(world.papers).toHaveLength(count + 1);
});

test('a paper that was deleted elsewhere leaves the list when somebody opens it', async () => {
  const { screen, world } = await startApp({ mode: 'customer', customer: 1, at: '/m/kasa' });
  const policy = screen.getByText('Kasko poliçesi');
  await expect.element(policy).toBeVisible();
  world.papers = world.papers.filter(({ title }) => title !== 'Kasko poliçesi');
  await policy.click();
  await expect.element(screen.getByText('Belge bulunamadı.')).toBeVisible();
  await expect.element(policy).not.toBeInTheDocument();
});

test('a paper of a vehicle that was deleted elsewhere is kept without it', async () => {
  const { screen, world, phone } = await startApp({ mode: 'customer', customer: 1, at: '/m/kasa' });
  await screen.getByRole('button', { name: 'Belge ekle' }).click();
  phone.pdfs.push({ path: await platform.temporaryFiles.write(new Blob(['%PDF-1'], PDF)), size: 6 });
  await screen.getByRole('button', { name: 'PDF seç' }).click();
  const vehicle = screen.getByRole('button', { name: 'Kırmızı' });
  await vehicle.click();
  world.garage = world.garage.filter(({ nickname }) => nickname !== 'Kırmızı');
  const save = screen.getByRole('button', { name: 'Kaydet', exact: true });
  await save.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Bu araç garajında yok.');
  await expect.element(vehicle).not.toBeInTheDocument();
  await save.click();
  await expect.element(screen.getByText('Belge kasana eklendi.')).toBeVisible();
});

test('a session that ends during the upload leaves the paper to whoever signs in again', async () => {
  const { screen, world, phone } = await startApp({ mode: 'customer', customer: 1, at: '/m/kasa' });
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  await button('Belge ekle').click();
  phone.pdfs.push({ path: await platform.temporaryFiles.write(new Blob(['%PDF-1'], PDF)), size: 6 });
  await button('PDF seç').click();
  await screen.getByLabelText('Başlık (isteğe bağlı)').fill('Fatura 7');
  world.customerTokens.clear();
  await button('Kaydet').click();
  await screen.getByLabelText('E-posta').fill('zeynep@example.com');
  await screen.getByLabelText('Şifre', { exact: true }).fill('ravelo123');
  await button('Giriş yap').click();
  await expect.element(screen.getByText('PDF seçildi (1 KB)')).toBeVisible();
  await button('Kaydet').click();
  await expect.element(screen.getByText('Fatura 7')).toBeVisible();
});
