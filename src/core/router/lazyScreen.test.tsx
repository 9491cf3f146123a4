import { type ComponentType, useLayoutEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { lazyScreen } from './lazyScreen';

function OnceDrawn({ act }: { act: () => void }) {
  useLayoutEffect(act, [act]);
  return null;
}

test('a screen takes its place also when its code comes just as its placeholder is drawn', async () => {
  const code = Promise.withResolvers<ComponentType>();
  const Screen = lazyScreen(() => code.promise, 'Yolda');
  Screen.preload();
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  onTestFinished(() => root.unmount());
  root.render(
    <>
      <Screen />
      <OnceDrawn act={() => code.resolve(() => 'Burada')} />
    </>,
  );
  await expect.element(page.getByText('Burada')).toBeVisible();
});
