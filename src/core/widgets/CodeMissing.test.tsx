import { expect, test, vi } from 'vitest';
import { installPlatform, platform } from '~/platform';
import { renderInApp } from '~/testing/renderInApp';
import { lazyScreen } from '../router/lazyScreen';

const Unreachable = lazyScreen(() => Promise.reject(new TypeError('Failed to fetch dynamically imported module')));
const page = <Unreachable />;

test('a page whose code is missing starts the app anew, and asks first where something may have been typed', async () => {
  const { screen, router } = await renderInApp(page);
  const restart = vi.fn();
  installPlatform({ lifecycle: { ...platform.lifecycle, restart } });
  const reload = () => screen.getByRole('button', { name: 'Yeniden yükle' }).last().click();
  await reload();
  expect(restart).toHaveBeenCalledTimes(1);

  void router.pushPage(page);
  await reload();
  await expect.element(screen.getByText('Açık sayfalarda yazılıp kaydedilmeyenler silinir.')).toBeVisible();
  expect(restart).toHaveBeenCalledTimes(1);
  await reload();
  expect(restart).toHaveBeenCalledTimes(2);
});
