/*
 * Checks in a real document what is seen and what can be used while one page gives way to another.
 * The tests drive the router directly and catch the moments in between: right after a navigation,
 * while a page is still suspended, and when its content first enters the document.
 */
import { use } from 'react';
import { flushSync } from 'react-dom';
import { expect, onTestFinished, test, vi } from 'vitest';
import { useBackGuard } from '~/core/router/useBackGuard';
import { AppMotion } from '~/core/theme/AppMotion';
import { renderInApp } from '~/testing/renderInApp';

test('a page stays in sight until the one in its place can be seen, also when that leads on at once', async () => {
  // With motion switched on, as the test is about the time between two pages. The flag is shared,
  // so it is put back afterwards.
  AppMotion.isTestMode = false;
  onTestFinished(() => {
    AppMotion.isTestMode = true;
  });
  const { screen, router } = await renderInApp(<p>Giriş</p>, [
    { path: '/gate', build: () => <p>Onay</p> },
    { path: '/home', build: () => <p>Ana sayfa</p> },
  ]);
  const former = screen.getByText('Giriş');
  for (const next of ['/gate', '/home']) {
    // Draws the change before the next line runs, so the former page is looked for at once, and
    // `/home` follows before `/gate` had time to settle.
    flushSync(() => router.go(next));
    expect(former.elements()).toHaveLength(1);
  }
  await expect.element(screen.getByText('Ana sayfa')).toBeVisible();
  await expect.element(former).not.toBeInTheDocument();
});

const Slow = ({ text }: { text: Promise<string> }) => <p>{use(text)}</p>;

test('a page that takes long to be drawn leaves the one below in sight', async () => {
  const { screen, router } = await renderInApp(<p>Giriş</p>);
  // Made outside the component: `use` needs the same promise at each attempt to draw, and the test
  // decides when it resolves.
  const drawn = Promise.withResolvers<string>();
  void router.pushPage(<Slow text={drawn.promise} />);
  const below = () => screen.getByText('Giriş').element();
  const isSeen = () => below().checkVisibility({ opacityProperty: true, visibilityProperty: true });
  await vi.waitUntil(() => below().closest('[data-covered]'));
  // An animation still under way could hide the page below a moment later, so the check waits for
  // those that have begun.
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  expect(isSeen()).toBe(true);
  drawn.resolve('Sayfa');
  await expect.element(screen.getByText('Sayfa')).toBeVisible();
  expect(isSeen()).toBe(false);
});

function Form({ onBack }: { onBack: () => void }) {
  useBackGuard(false, onBack);
  return <p>Form</p>;
}

test('a page holds whoever goes back from the moment on that it is seen', async () => {
  const { screen, router } = await renderInApp(<p>Giriş</p>);
  const hold = vi.fn();
  const goBack = (_: unknown, changes: MutationObserver) => {
    if (!screen.getByText('Form').query()) return;
    // Comes before going back, which changes the document again and could call this a second time.
    changes.disconnect();
    router.back();
  };
  new MutationObserver(goBack).observe(document.body, { childList: true, subtree: true });
  void router.pushPage(<Form onBack={hold} />);
  await expect.poll(() => hold.mock.calls.length).toBe(1);
});
