/*
 * Follows the withdrawal of older records from the settings page to the request it sends, and
 * checks that an employee gets an explanation in place of the button.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('the older records are withdrawn after a question, for good', async () => {
  const { screen, world } = await startApp({ as: 'owner', at: '/settings' });
  await screen.getByRole('button', { name: /^Ortak Geçmiş Katılımı/ }).click();
  const withdraw = screen.getByRole('button', { name: 'Eski kayıtları ortak geçmişten çek' });
  await withdraw.click();
  // Cancelling must send nothing. If it did, the list of PUT bodies at the end would hold two
  // entries.
  await screen.getByRole('button', { name: 'Vazgeç' }).click();
  await withdraw.click();
  // The button that confirms has the same name as the one on the page, so the search is confined
  // to the dialog.
  await screen.getByRole('dialog').getByRole('button', { name: 'Eski kayıtları ortak geçmişten çek' }).click();
  await expect.element(screen.getByText('Yürürlük öncesi kayıtlarınız ortak geçmişte yer almaz.')).toBeVisible();
  await expect.element(withdraw).not.toBeInTheDocument();
  expect(world.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body)).toEqual([{ enabled: false }]);
});

test('who may not change the settings is told who may', async () => {
  const { screen } = await startApp({ as: 'employee', at: '/shared-history/ayarlar' });
  await expect.element(screen.getByText(/yetkisi olanlar çekebilir/)).toBeVisible();
  await expect.element(screen.getByRole('button', { name: /Eski kayıtları/ })).not.toBeInTheDocument();
});
