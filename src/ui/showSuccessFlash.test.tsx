/*
 * Counts from 900 to 250 and checks that the alert holds the final amount from the start and stays
 * unchanged until the flash has closed.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { AppMotion } from '~/core/theme/AppMotion';
import { renderInApp } from '~/testing/renderInApp';
import { showSuccessFlash } from './showSuccessFlash';

test('a screen reader hears what is left once, and nothing while it is counted', async () => {
  // In test mode the flash returns before it shows anything.
  AppMotion.isTestMode = false;
  onTestFinished(() => {
    AppMotion.isTestMode = true;
  });
  const { context, screen } = await renderInApp('Ödeme');
  const ended = showSuccessFlash(context, 'Ödeme alındı', { countFrom: 900, countTo: 250 });
  const alert = screen.getByRole('alert');
  await expect.element(alert).toHaveTextContent('Ödeme alındı Kalan 250');
  const onChange = vi.fn();
  // The counting line lies outside the alert, so its steps must not be seen here.
  new MutationObserver(onChange).observe(alert.element(), { characterData: true, childList: true, subtree: true });
  await ended;
  expect(onChange).not.toHaveBeenCalled();
});
