import { type ComponentType, useLayoutEffect } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { InPieces } from '~/ui/router/InPieces';
import { lazyScreen } from './lazyScreen';

function OnceDrawn({ act }: { act: () => void }) {
  useLayoutEffect(act, [act]);
  return null;
}

function rootIn(place: HTMLElement) {
  const root = createRoot(document.body.appendChild(place));
  onTestFinished(() => root.unmount());
  return root;
}

test('a screen takes its place also when its code comes just as its placeholder is drawn', async () => {
  const code = Promise.withResolvers<ComponentType>();
  const Screen = lazyScreen(() => code.promise, 'Yolda');
  Screen.preload();
  rootIn(document.createElement('div')).render(
    <>
      <Screen />
      <OnceDrawn act={() => code.resolve(() => 'Burada')} />
    </>,
  );
  await expect.element(page.getByText('Burada')).toBeVisible();
});

test('an open page that now is about something else is never empty in between', async () => {
  const Orders = lazyScreen(
    async () =>
      ({ status }: { status: string }) =>
        status,
  );
  const place = document.createElement('div');
  const root = rootIn(place);
  const show = (status: string) =>
    root.render(
      <InPieces>
        <Orders key={status} status={status} />
      </InPieces>,
    );
  show('Hazır');
  await expect.poll(() => place.textContent).toBe('Hazır');
  flushSync(() => show('Tümü'));
  expect(place.textContent).toBe('Tümü');
});
