/*
 * Checks the two promises of the splash: that the static page and the app draw it in the same
 * places, and that nobody is held there for good. Both tests start the app with a preference that
 * never loads, which keeps the splash standing while they measure or move the clock.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { RaveloApp } from '~/app/RaveloApp';
import { routerProvider } from '~/app/router/routerProvider';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { startSession } from '~/testing/session';
import html from '../../../../index.html?raw';

/**
 * The promise never settles, so the mode of the last run stays unknown. It has to be put in place
 * before rendering, because the app reads preferences as it starts.
 */
async function showSplash() {
  const { container, phone } = startSession();
  phone.preferences.text = () => new Promise(() => {});
  container.read(routesProvider.controller).state = routes;
  const screen = await render(<RaveloApp container={container} />);
  return { container, screen };
}

/** Where the picture, the name, the line below it and the ring stand. */
const places = (splash: ParentNode) =>
  Array.from(splash.querySelectorAll('img, div:empty, [aria-label="Ravelo"]:not(div, main), b, p, svg'), (element) => {
    // While the ring turns, the box around it grows and shrinks.
    for (const turning of element.getAnimations()) turning.cancel();
    // Measured after the animations are cancelled and rounded to whole pixels, so that fractions
    // do not count as movement.
    const { x, y, width, height } = element.getBoundingClientRect();
    return [x, y, width, height].map(Math.round);
  });

test('the page draws the splash before any code is there, and nothing moves when the app takes over', async () => {
  const frame = document.createElement('iframe');
  // Fills the window, so that the static page is laid out in the same space as the app.
  frame.style.cssText = 'position: fixed; inset: 0; width: 100%; height: 100%; border: 0';
  // Same origin lets the test read the frame's document; scripts stay forbidden in it.
  frame.sandbox.add('allow-same-origin');
  // Its script would not run here, though the browser would fetch it.
  frame.srcdoc = html.replace(/<script.*<\/script>/, '');
  document.body.append(frame);
  onTestFinished(() => frame.remove());
  await showSplash();
  // Searches afresh on each poll, since the frame loads in its own time. Until the splash is
  // there, an empty fragment gives an empty list.
  const drawn = () => places(frame.contentDocument?.querySelector('.splash') ?? new DocumentFragment());
  const expected = places(document.querySelector('[data-page-on-top]') ?? document);
  // Without this, a selector that finds nothing on either side would compare two empty lists and
  // pass.
  expect(expected).toHaveLength(4);
  await expect.poll(drawn).toEqual(expected);
});

test('a phone that never tells which side was used last still opens the app after 15 seconds', async () => {
  // Only these two are faked, so the rest of the browser's clock goes on while the test moves the
  // splash's timer.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { container, screen } = await showSplash();
  await expect.element(screen.getByRole('progressbar')).toBeVisible();
  const router = container.read(routerProvider);

  // The splash checks every 3 seconds. At 3, 6, 9 and 12 seconds it stays, and the fifth check, at
  // 15, lets go. 14,900 ms is just short of that, and 200 more pass it.
  await vi.advanceTimersByTimeAsync(14_900);
  expect(router.current?.path).toBe('/splash');
  await vi.advanceTimersByTimeAsync(200);
  expect(router.current?.path).toBe('/m');
});
