import { flushSync } from 'react-dom';
import { expect, onTestFinished, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { AppMotion } from '../theme/AppMotion';

test('a page stays in sight until the one in its place can be seen, also when that leads on at once', async () => {
  AppMotion.isTestMode = false;
  onTestFinished(() => {
    AppMotion.isTestMode = true;
  });
  const { screen, router } = await renderInApp(<p>Giriş</p>, [
    { path: '/gate', build: () => <p>Onay</p> },
    { path: '/home', build: () => <p>Ana sayfa</p> },
  ]);
  const former = screen.getByText('Giriş');
  for (const next of ['/gate', '/home']) {
    flushSync(() => router.go(next));
    expect(former.elements()).toHaveLength(1);
  }
  await expect.element(screen.getByText('Ana sayfa')).toBeVisible();
  await expect.element(former).not.toBeInTheDocument();
});
