import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../backend/world';
// Their code is there before the first test begins to wait for it.
import '~/features/appointments/presentation/AppointmentRequestsScreen';
import '~/features/closures/presentation/ClosuresScreen';

const LATENCY_MS = 200;

const addHoliday = ({ closures }: World) =>
  closures.push({ ...closures.at(-1)!, id: 3, starts_on: '2099-04-23', ends_on: '2099-04-23' });

test.each<[at: string, button: string, answer: RegExp, prepare?: (world: World) => unknown]>([
  ['/appointment-requests', 'Onayla', /\/booking\/confirm$/],
  ['/settings/closures', 'Sil', /\/closures\/\d+$/, addHoliday],
])('at %s, more taps on "%s" do nothing, also to whoever has moved up', async (at, name, answer, prepare) => {
  const world = demoWorld();
  prepare?.(world);
  const { network, atRest } = await startApp({ as: 'owner', at, world });
  const buttons = page.getByRole('button', { name, exact: true });
  await expect.poll(() => buttons.elements()).toHaveLength(2);
  await atRest();
  network.intercept = () => new Promise((resolve) => setTimeout(resolve, LATENCY_MS, undefined));
  const tapAgain = () => {
    const shown = buttons.elements();
    if (shown.length === 1) moves.disconnect();
    shown[0]?.dispatchEvent(new PointerEvent('click', { pointerType: 'touch', bubbles: true }));
  };
  const moves = new MutationObserver(tapAgain);
  moves.observe(document.body, { childList: true, subtree: true });
  await buttons.first().click();
  await expect.poll(() => buttons.elements()).toHaveLength(1);
  await atRest();
  expect(world.requests.filter(({ method, path }) => method !== 'GET' && answer.test(path))).toHaveLength(1);
  await expect.element(buttons).toBeVisible();
});
