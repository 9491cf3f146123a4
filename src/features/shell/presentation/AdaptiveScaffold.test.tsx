/*
 * Mounts the frame around simple stand-alone pages in a browser and checks what it decides itself:
 * the marked tab, the floating button, the fade between tabs, where back leads and when the button
 * folds. Flags and clocks that outlive a test are put back when it finishes.
 */
import { flushSync } from 'react-dom';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AppMotion } from '~/core/theme/AppMotion';
import { UserAccess } from '~/domain/entities/UserAccess';
import { tourOverlayOpen } from '~/features/tours/tourOverlayOpen';
import { renderInApp } from '~/testing/renderInApp';
import { settled } from '~/testing/settled';
import { AdaptiveScaffold } from './AdaptiveScaffold';

/**
 * Without `permissions` the access stays undefined, which hides nothing; with them, the member has
 * exactly the listed rights.
 */
async function open(path: string, permissions?: readonly string[]) {
  const access = permissions && { ...UserAccess.none, permissions: new Set(permissions) };
  const app = await renderInApp(null, [
    {
      name: 'business',
      frame: (page) => <AdaptiveScaffold access={access} {...page} />,
      routes: ['/dashboard', '/vehicles/:id', '/orders', '/settings', '/help'].map((tab) => ({
        path: tab,
        // Larger than the page in both directions, so that it can scroll down as well as sideways.
        build: () => (
          <div data-testid="list" style={{ height: '100%', overflow: 'auto' }}>
            <div style={{ width: 2_000, height: 5_000 }}>{tab}</div>
          </div>
        ),
      })),
    },
  ]);
  app.router.go(path);
  await expect.element(app.screen.getByTestId('list')).toBeVisible();
  return app;
}

// '/help' belongs to no tab, so the first one is marked. '/settings' is the fifth tab, but the
// fourth once reports are hidden. '/orders' without the right to create shows no button.
test.each([
  { path: '/dashboard', tab: 'Ana Sayfa', button: 'Yeni İş Emri' },
  { path: '/vehicles/7', tab: 'Araçlar', button: 'Araç Kabul' },
  { path: '/help', tab: 'Ana Sayfa', button: 'Yeni İş Emri' },
  { path: '/settings', tab: 'Ayarlar' },
  // Without reports, settings take their place.
  { path: '/settings', permissions: ['orders.create'], tab: 'Ayarlar' },
  { path: '/orders', permissions: ['reports.view'], tab: 'İş Emirleri' },
])('$path with rights $permissions: $tab, $button', async ({ path, permissions, tab, button }) => {
  const { screen } = await open(path, permissions);
  const current = screen.getByRole('navigation').element().querySelector('[aria-current]');
  expect(current).toHaveTextContent(tab);
  // Looks for both labels, so a wrong button fails a case as surely as a missing one.
  const buttons = ['Yeni İş Emri', 'Araç Kabul'].filter((name) => screen.getByRole('button', { name }).query());
  expect(buttons).toEqual(button ? [button] : []);
});

test('the page of a tab begins to fade only once that of the next one is drawn', async () => {
  AppMotion.isTestMode = false;
  AppMotion.forceMotion = true;
  onTestFinished(() => {
    AppMotion.isTestMode = true;
    AppMotion.forceMotion = false;
  });
  const { screen, router } = await open('/orders');
  const former = screen.getByText('/orders');
  // `flushSync` makes React commit the navigation before the next line, which can then look at the
  // old page while the new one is not yet drawn.
  flushSync(() => router.go('/settings'));
  expect(former.element().closest('[data-covered]')?.getAnimations()).toEqual([]);
  await expect.element(screen.getByText('/settings')).toBeVisible();
  await expect.element(former).not.toBeInTheDocument();
});

test('back leads to the first tab, unless a guided tour is open', async () => {
  const { router } = await open('/orders');
  onTestFinished(() => {
    tourOverlayOpen.state = false;
  });
  // The order matters: during the tour back changes nothing, so the second round still starts at
  // '/orders'.
  for (const [touring, leadsTo] of [
    [true, '/orders'],
    [false, '/dashboard'],
  ] as const) {
    tourOverlayOpen.state = touring;
    // Lets the frame render with the new tour state, as the guard for back is set while rendering.
    await settled();
    router.back();
    expect(router.current?.path).toBe(leadsTo);
  }
});

test('only the own scrolling of the user, up or down, folds and unfolds the floating button', async () => {
  const { screen } = await open('/orders');
  const list = screen.getByTestId('list').element();
  // Each step moves the clock by a second, far beyond the 150 ms for which input counts. Within a
  // step the wheel and the scroll share one time, so only scrolls by 'user' follow an input.
  let time = 0;
  const clock = vi.spyOn(Event.prototype, 'timeStamp', 'get').mockImplementation(() => time);
  onTestFinished(() => clock.mockRestore());
  const label = async (by: 'user' | 'code', to: ScrollToOptions) => {
    time += 1_000;
    if (by === 'user') list.dispatchEvent(new WheelEvent('wheel', { bubbles: true }));
    const scrolled = new Promise((resolve) => list.addEventListener('scroll', resolve, { once: true }));
    list.scrollTo(to);
    await scrolled;
    await settled();
    // The button has a `title` only while it is folded.
    return screen.getByRole('button', { name: 'Yeni İş Emri' }).element().hasAttribute('title') ? 'folded' : 'whole';
  };
  expect(await label('code', { top: 900 })).toBe('whole');
  expect(await label('user', { left: 300 })).toBe('whole');
  expect(await label('user', { top: 1_000 })).toBe('folded');
  expect(await label('code', { top: 0 })).toBe('folded');
  // Code went to 0 just before, and that position was remembered: 50 is 50 down, not 950 up from
  // 1,000. The step to 20 is then 30 up and unfolds the button.
  expect(await label('user', { top: 50 })).toBe('folded');
  expect(await label('user', { top: 20 })).toBe('whole');
});
