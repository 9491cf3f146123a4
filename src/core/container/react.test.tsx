/*
 * Draws a component that watches a provider beside one that suspends, and counts in `asked` how
 * often the provider runs. The first opening has to manage with one run, and showing the sheet
 * again has to cause a second.
 */
import { type ComponentType, lazy, StrictMode, Suspense } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { startApp } from '~/testing/app';
import { family, futureProvider, useWatch } from './index';

const asked: string[] = [];
const orders = family((id: string) =>
  futureProvider(async () => {
    asked.push(id);
    return `İş emri ${id}`;
  }),
);

function Order({ id }: { id: string }) {
  // `family` gives the same provider for the same id, so drawing anew doesn't ask anew.
  return useWatch(orders(id)).value;
}

test('a screen asks once, though its tree waits and its effects run twice, and anew when it is opened again', async () => {
  let arrive = (_: { default: ComponentType }) => {};
  const Photos = lazy(() => new Promise<{ default: ComponentType }>((resolve) => (arrive = resolve)));
  const sheet = (
    <StrictMode>
      <Suspense fallback="Yükleniyor">
        <Order id="7" />
        <Photos />
      </Suspense>
    </StrictMode>
  );

  const { router, screen } = await startApp();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  onTestFinished(() => void vi.useRealTimers());
  void router.show(sheet);
  await expect.element(screen.getByText('Yükleniyor')).toBeVisible();
  // `Photos` still holds back the whole boundary, so no effect has subscribed yet: the value has
  // to last nine seconds without a listener.
  await vi.advanceTimersByTimeAsync(9_000);
  arrive({ default: () => null });
  await expect.element(screen.getByText('İş emri 7')).toBeVisible();
  expect(asked).toEqual(['7']);

  router.pop();
  await expect.element(screen.getByText('İş emri 7')).not.toBeInTheDocument();
  // A `futureProvider` goes with its last listener by default; by now nothing may be left of the
  // first answer.
  await vi.advanceTimersByTimeAsync(50);
  void router.show(sheet);
  await expect.element(screen.getByText('İş emri 7')).toBeVisible();
  expect(asked).toEqual(['7', '7']);
});
