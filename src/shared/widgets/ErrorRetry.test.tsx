/*
 * Renders the full-size error view for two kinds of failure, checks the title each gets and
 * presses the retry button.
 */
import { expect, test } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { HttpError } from '~/core/network/HttpError';
import { renderInApp } from '~/testing/renderInApp';
import { ErrorRetry } from './ErrorRetry';

// The first error wraps what a failed fetch throws and counts as a lost connection; the second is
// an answer from the server.
test.each([
  ['Bağlantı yok', new HttpError('unknown', { cause: new TypeError('Failed to fetch') })],
  ['Yüklenemedi', new HttpError('badResponse', { status: 500 })],
])('"%s" offers to load everything anew', async (title, error) => {
  const { screen, context } = await renderInApp(<ErrorRetry error={error} />);
  await expect.element(screen.getByText(title)).toBeVisible();
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  expect(context.container.read(dataVersionProvider)).toBe(1);
});
