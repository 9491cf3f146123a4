import { expect, onTestFinished, test, vi } from 'vitest';
import { AppMotion } from '~/core/theme/AppMotion';
import { renderInApp } from '~/testing/renderInApp';
import { PlateHero } from './PlateHero';

test.each([
  ['flies to the next page and back', true],
  ['stays where it is when motion is reduced', false],
])('a plate %s', async (_, moves) => {
  AppMotion.isTestMode = !moves;
  AppMotion.forceMotion = moves;
  const flights = vi.spyOn(Element.prototype, 'animate');
  onTestFinished(() => {
    AppMotion.isTestMode = true;
    AppMotion.forceMotion = false;
    flights.mockRestore();
  });
  const plate = <PlateHero tag={PlateHero.order('7')}>34 ABC 123</PlateHero>;
  const { screen, router } = await renderInApp(plate, [{ path: '/order', build: () => plate }]);
  const text = screen.getByText('34 ABC 123');

  void router.push('/order');
  await expect.poll(() => text.elements().length).toBe(2);
  expect(flights.mock.calls.length > 0).toBe(moves);
  flights.mockClear();
  router.back();
  await expect.poll(() => text.elements().length).toBe(1);
  expect(flights.mock.calls.length > 0).toBe(moves);
  await expect.element(text).toBeVisible();
});
