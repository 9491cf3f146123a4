import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../backend/world';
// Their code is there before the first test begins to wait for it.
import '~/features/appointments/presentation/AppointmentRequestsScreen';
import '~/features/bookings/presentation/BookingSettingsScreen';
import '~/features/closures/presentation/ClosuresScreen';

const LATENCY_MS = 200;

const HOLIDAY = { id: 3, starts_on: '2099-04-23', ends_on: '2099-04-23' };

/** Taps the first of two such buttons, and then on whatever has come to its place. Returns what was sent. */
async function tapOnAndOn(at: string, name: string, prepare?: (world: World) => unknown) {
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
  await expect.element(buttons).toBeVisible();
  return world.requests.flatMap(({ method, path }) => (method === 'GET' ? [] : [path]));
}

test.each<[at: string, button: string, answer: RegExp, prepare?: (world: World) => unknown]>([
  ['/appointment-requests', 'Onayla', /\/booking\/confirm$/],
  [
    '/settings/closures',
    'Sil',
    /\/closures\/\d+$/,
    ({ closures }) => closures.push({ ...closures.at(-1)!, ...HOLIDAY }),
  ],
])('at %s, more taps on "%s" do nothing, also to whoever has moved up', async (at, name, answer, prepare) => {
  const sent = await tapOnAndOn(at, name, prepare);
  expect(sent.filter((path) => answer.test(path))).toHaveLength(1);
});

test('more taps on "Kaldır" open no other closed day', async () => {
  const sent = await tapOnAndOn('/booking-settings', 'Kaldır', ({ bookingClosures }) =>
    bookingClosures.push({ ...bookingClosures.at(-1)!, ...HOLIDAY }),
  );
  expect(sent).not.toContain(`/api/booking-closures/${HOLIDAY.id}`);
});
