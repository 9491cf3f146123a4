import { expect, test, vi } from 'vitest';
import { AppMotion } from '~/core/theme/AppMotion';
import { renderInApp } from '~/testing/renderInApp';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { showSuccessFlash } from '~/ui/showSuccessFlash';
import { confirmCommercialWaiver } from './confirmCommercialWaiver';
import { showLocationDisclosure, showShopLocationDisclosure } from './showLocationDisclosure';
import { showPermissionRationale } from './showPermissionRationale';

type App = Awaited<ReturnType<typeof renderInApp>>;
type Ask = (context: App['context']) => Promise<boolean>;

const remove: Ask = (context) =>
  confirmDestructive(context, { title: 'Fotoğraf silinsin mi?', message: 'Geri getirilemez.', label: 'Fotoğrafı Sil' });

const outside = () => document.elementFromPoint(5, 5)?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
const back = ({ router }: App) => router.back();
const press =
  (name: string) =>
  ({ screen }: App) =>
    screen.getByRole('button', { name }).click();

const STAYS = 'stays';

test.each<[string, Ask, (app: App) => unknown, boolean | typeof STAYS]>([
  ['removal, a tap outside', remove, outside, false],
  ['removal, back', remove, back, false],
  ['removal, its button', remove, press('Fotoğrafı Sil'), true],
  ['location, a tap outside', showLocationDisclosure, outside, STAYS],
  ['location, back', showLocationDisclosure, back, false],
  ['location, its button', showLocationDisclosure, press('Kabul et'), true],
  ['shop, "not now"', showShopLocationDisclosure, press('Şimdi değil'), false],
  ['notifications, a tap outside', showPermissionRationale, outside, STAYS],
  ['notifications, back', showPermissionRationale, back, STAYS],
  ['notifications, its button', showPermissionRationale, press('Devam'), true],
  ['notifications, a page in their place', showPermissionRationale, ({ router }) => router.go('/'), false],
])('%s', async (_, ask, answer, expected) => {
  const app = await renderInApp('page');
  const settled = vi.fn();
  void ask(app.context).then(settled);
  await expect.element(app.screen.getByRole('dialog')).toBeVisible();
  await answer(app);
  await Promise.resolve();
  await Promise.resolve();
  expect(app.router.stack.state).toHaveLength(expected === STAYS ? 2 : 1);
  expect(settled.mock.calls).toEqual(expected === STAYS ? [] : [[expected]]);
});

test('a screen reader tells what is asked as soon as the dialog is there', async () => {
  const { context, screen } = await renderInApp('page');
  void remove(context);
  const dialog = screen.getByRole('dialog', { name: 'Fotoğraf silinsin mi?' });
  await expect.element(dialog).toHaveFocus();
  await expect.element(dialog).toHaveAccessibleDescription('Geri getirilemez.');
});

test('a purchase goes ahead only with both declarations made', async () => {
  const { context, screen } = await renderInApp('page');
  const answer = confirmCommercialWaiver(context, [{ label: 'Paket', value: '7 gün vitrin' }]);
  const confirm = screen.getByRole('button', { name: 'Onayla' });
  await screen.getByRole('checkbox', { name: /ticari veya mesleki/ }).click();
  await expect.element(confirm).toBeDisabled();
  await screen.getByRole('checkbox', { name: /14 günlük/ }).click();
  await confirm.click();
  expect(await answer).toBe(true);
});

test('a success flash ends by itself, and not what has opened over it', async () => {
  const { router, context, screen } = await renderInApp('page');
  AppMotion.isTestMode = false;
  const flash = showSuccessFlash(context, 'Ödeme alındı', { countFrom: 1500, countTo: 250 }).finally(() => {
    AppMotion.isTestMode = true;
  });
  void remove(context);
  await expect.element(screen.getByText('Kalan 250')).toBeInTheDocument();
  await flash;
  expect(router.stack.state).toHaveLength(2);
  await expect.element(screen.getByRole('dialog', { name: 'Fotoğraf silinsin mi?' })).toBeVisible();
});
