/*
 * Renders pages that carry the same tour key and checks that the lookup follows the page on top of
 * the router's stack.
 */
import { expect, test } from 'vitest';
import { findTourTarget } from '~/features/tours/tourTargets';
import { renderInApp } from '~/testing/renderInApp';
import { TourKeys } from './TourKeys';
import { TourTarget } from './TourTarget';

/**
 * The inner target has no key, so the outer one must still be found around it.
 */
const page = (label: string) => (
  <TourTarget tourKey={TourKeys.orderStatus}>
    <TourTarget>
      <button type="button">{label}</button>
    </TourTarget>
  </TourTarget>
);

test('a tour finds the view that it points at on the topmost page only', async () => {
  const { router } = await renderInApp(page('Durum 1'), [{ path: '/2', build: () => page('Durum 2') }]);
  const found = () => findTourTarget(TourKeys.orderStatus)?.textContent;
  expect([found(), findTourTarget(TourKeys.navBar)]).toEqual(['Durum 1', undefined]);
  void router.push('/2');
  await expect.poll(found).toBe('Durum 2');
  // This page holds no target, and those on the pages below must not count.
  void router.pushPage('Ayarlar');
  await expect.poll(found).toBeUndefined();
});
