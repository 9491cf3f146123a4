/*
 * Tests of the availability choice and the closure line, run through the whole started app instead
 * of the card alone. A test opens the dashboard, bends single answers of the server through
 * `network.intercept` where it must, and then reads the screen or the requests that `world` has
 * recorded. An intercept that returns undefined leaves the request to the demo world.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
// Its code is there before the first test begins to wait for it.
import './DashboardScreen';

const isPut = ({ method }: { method: string }) => method === 'PUT';

test('the chosen state is sent once and said, but not marked: a colleague may choose another', async () => {
  const { screen, world } = await startApp({ as: 'owner' });
  const busy = screen.getByRole('button', { name: 'Yoğun' });
  // Two quick taps must end in one PUT, which is counted at the end of the test.
  await busy.dblClick();
  await expect.element(screen.getByText('Müsaitlik güncellendi: Yoğun')).toBeVisible();
  await expect.element(busy).toBeEnabled();
  // The mark follows the availability that was read from the server, so a successful save alone
  // does not press the chip.
  await expect.element(busy).toHaveAttribute('aria-pressed', 'false');
  expect(world.requests.filter(isPut).map(({ body }) => body)).toEqual([{ status: 'busy' }]);
});

test('a refusal is read beside the choice, which can be made again', async () => {
  const { screen, network } = await startApp({ as: 'owner' });
  const busy = screen.getByRole('button', { name: 'Yoğun' });
  network.intercept = (request) =>
    isPut(request) ? Response.json({ message: 'Bugün kapalısınız.' }, { status: 422 }) : undefined;
  await busy.click();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Bugün kapalısınız.');
  network.intercept = undefined;
  await busy.click();
  await expect.element(screen.getByText('Müsaitlik güncellendi: Yoğun')).toBeVisible();
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();
});

test('closed days go before the usual line', async () => {
  // Starts in the customers' half, so that the intercept is in place before the dashboard asks for
  // its digest.
  const { screen, network, router } = await startApp({ as: 'employee', mode: 'customer' });
  network.intercept = ({ url }) =>
    url.endsWith('/digest') ? Response.json({ data: { closure: { range_label: '5-7 Mart' } } }) : undefined;
  router.go('/dashboard');
  await expect.element(screen.getByText('Bugün kapalı (5-7 Mart)')).toBeInTheDocument();
});
