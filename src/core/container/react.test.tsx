import { type ComponentType, lazy, StrictMode, Suspense } from 'react';
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { family, futureProvider, useWatch } from './index';

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const asked: string[] = [];
const orders = family((id: string) =>
  futureProvider(async () => {
    asked.push(id);
    return `İş emri ${id}`;
  }),
);

function Order({ id }: { id: string }) {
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
  void router.show(sheet);
  await expect.element(screen.getByText('Yükleniyor')).toBeVisible();
  await pause(1_100);
  arrive({ default: () => null });
  await expect.element(screen.getByText('İş emri 7')).toBeVisible();
  expect(asked).toEqual(['7']);

  router.pop();
  await expect.element(screen.getByText('İş emri 7')).not.toBeInTheDocument();
  await pause(50);
  void router.show(sheet);
  await expect.element(screen.getByText('İş emri 7')).toBeVisible();
  expect(asked).toEqual(['7', '7']);
});
