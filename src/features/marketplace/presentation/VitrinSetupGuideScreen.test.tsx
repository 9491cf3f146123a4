/*
 * Runs the setup guide inside the whole app against a demo world, once through to the end and once
 * put off. Each test first removes one required detail from the world, so that the guide opens
 * unfinished.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
import { isVitrinGuideDone } from '../vitrinSetup';
// Their code is there before the first test begins to wait for it.
import './MarketplaceScreen';
import './VitrinSetupGuideScreen';

test('the guide leads to the showcase, sees what was filled in there, and is over', async () => {
  const world = demoWorld();
  world.showcase.lat = null;
  const { screen, router } = await startApp({ as: 'owner', at: '/vitrin-rehberi', world });
  const ready = screen.getByRole('button', { name: 'Vitrinim hazır' });
  await expect.element(ready).toBeDisabled();
  await expect.element(screen.getByRole('button', { name: 'Kapat' })).toBeVisible();
  await screen.getByRole('button', { name: /^Dükkân konumu/ }).click();
  await expect.element(screen.getByRole('heading', { name: 'Vitrinim' })).toBeVisible();
  // Stands in for an edit made on the showcase page. The button can only become enabled if the
  // guide reads the profile again after the return.
  world.showcase.lat = 40.99;
  router.back();
  await ready.click();
  await expect.poll(() => router.current?.path).toBe('/dashboard');
  expect(await isVitrinGuideDone()).toBe(true);
});

test('who does it later goes back to where they came from, and is offered it again', async () => {
  const world = demoWorld();
  world.showcase.working_hours = {};
  const { screen, router } = await startApp({ as: 'owner', at: '/settings', world });
  // Not awaited, because the push settles only once the guide is left, which happens further down.
  void router.push('/vitrin-rehberi');
  await screen.getByRole('button', { name: 'Sonra tamamlarım' }).click();
  expect(router.current?.path).toBe('/settings');
  expect(await isVitrinGuideDone()).toBe(false);
});
