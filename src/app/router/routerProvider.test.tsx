import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test.each([
  ['no texts', false],
  ['texts', true],
])('who joins by invite ends on the dashboard, with a welcome, with %s to accept', async (_, waiting) => {
  const { screen, router, world } = await startApp();
  if (!waiting) world.legalDocuments = [];
  await screen.getByRole('button', { name: 'Personel misiniz? Davet koduyla katılın' }).click();
  for (const [label, text] of Object.entries({
    'Ad Soyad *': 'Ali Usta',
    'Telefon *': '0532 123 45 67',
    'E-posta *': 'ali@usta.example',
    'Şifre *': 'sifre12',
    'Davet Kodu *': 'IC-A3K7M2',
  })) {
    await screen.getByLabelText(label).fill(text);
  }
  await screen.getByRole('button', { name: 'İşletmeye Katıl' }).click();
  await expect.element(screen.getByText('İşletmeye katıldınız. Hoş geldiniz!')).toBeVisible();
  if (waiting) {
    await screen.getByRole('checkbox').click();
    await screen.getByRole('button', { name: 'Kabul Et ve Devam Et' }).click();
  }
  await expect.poll(() => router.stack.state).toMatchObject([{ state: { location: '/dashboard' } }]);
});
