/*
 * Runs the board screen in the whole app against a demo backend. The tests let the clock jump by
 * seconds, change orders in the world behind the app's back, or intercept the board's requests,
 * and then look at what the screen shows. They cover the regular reloads, the notice of an old
 * board, refusals, full screen, and the pauses while nobody is looking. Where the number of
 * requests matters, they first wait for the app to come to rest.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { stoppedClock } from '~/testing/stoppedClock';
import { demoWorld } from '../../../../backend/world';
import { boardProvider } from '../boardProvider';
// Its code is there before the first test begins to wait for it.
import './BoardScreen';

/** The board, with a clock that moves on only when the test says so. */
async function openBoard(world = demoWorld()) {
  // The clock is stopped before the app starts, so that timers and the time of the first reading
  // already follow it.
  const pass = stoppedClock();
  const app = await startApp({ as: 'owner', at: '/board', world });
  // Refuses only requests for the board; undefined lets the others through to the demo backend. It
  // stays in force until the intercept is replaced or cleared.
  const refuseBoard = (status: number, message: string) => {
    app.network.intercept = ({ url }) =>
      url.includes('/workshop-board') ? Response.json({ message }, { status }) : undefined;
  };
  return { ...app, refuseBoard, pass };
}

test('what changes comes by itself; what cannot be read anew stays, and is called old after two minutes', async () => {
  const { screen, world, container, pass, refuseBoard, network } = await openBoard();
  await expect.element(screen.getByRole('heading', { name: 'Araç Alındı 2' })).toBeVisible();
  // Changed in the backend only. The app can learn of it through a reload, which is due after 30
  // seconds.
  world.serviceOrders.find(({ status }) => status === 'received')!.status = 'inspection';
  pass(30);
  await expect.element(screen.getByRole('heading', { name: 'Araç Alındı 1' })).toBeVisible();

  const notice = screen.getByText('Bağlantı sorunlu; pano son alınan bilgiyi gösteriyor.');
  // Loading must be over as well, since an error may still be there from the attempt before while
  // a new one is under way.
  const isRefused = () => {
    const { error, loading } = container.read(boardProvider({ businessId: '1', mode: 'workshop' }));
    return error !== undefined && !loading;
  };
  refuseBoard(500, '');
  // The last good reading was at 30 seconds, so the board is now exactly 120 seconds old, which is
  // not yet more than the limit.
  pass(120);
  await expect.poll(isRefused).toBe(true);
  await expect.element(notice).not.toBeInTheDocument();
  // Now it is 150 seconds old, and the notice is due.
  pass(30);
  await expect.element(notice).toBeVisible();
  await expect.element(screen.getByRole('heading', { name: 'Araç Alındı 1' })).toBeVisible();
  await expect.poll(isRefused).toBe(true);
  network.intercept = undefined;
  // The next reload succeeds, which clears the error and renews the time of reading.
  pass(30);
  await expect.element(notice).not.toBeInTheDocument();
});

test('a board that the server takes too long to send is called old', async () => {
  const { screen, network, pass, atRest } = await openBoard();
  await expect.element(screen.getByRole('heading', { name: 'Araç Alındı 2' })).toBeVisible();
  const waiting: ((reply: Response) => void)[] = [];
  network.intercept = ({ url }) =>
    url.includes('/workshop-board') ? new Promise((resolve) => waiting.push(resolve)) : undefined;
  // Three reloads fall due, but the first request is still unanswered, so the other two are
  // skipped.
  for (const _ of ['asked', 'not asked again', 'nor now']) pass(30);
  await expect.poll(() => waiting.length).toBe(1);
  // The failure arrives 90 seconds after the last good reading: there is an error now, but the
  // board is not old enough for the notice.
  waiting[0]!(Response.json({}, { status: 504 }));
  await atRest();
  // Brings the age to 150 seconds. Requests are still held back, so no newer answer can clear the
  // error.
  pass(60);
  await expect.element(screen.getByText('Bağlantı sorunlu; pano son alınan bilgiyi gösteriyor.')).toBeVisible();
});

test('a workshop that is shown no board reads why, and gets it as soon as there is one', async () => {
  const { screen, pass, refuseBoard, network, atRest } = await openBoard();
  const again = screen.getByRole('button', { name: 'Tekrar dene' });
  const lobby = screen.getByRole('radio', { name: 'Bekleme salonu' });
  refuseBoard(403, 'Atölye panosu paketinizde yok.');
  // The other mode is a reading of its own, so the workshop's board that is already there does not
  // hide the refusal.
  await lobby.click();
  await expect.element(screen.getByText('Atölye panosu paketinizde yok.')).toBeVisible();
  await expect.element(again).not.toBeInTheDocument();
  // Full screen needs a board to show.
  await expect.element(screen.getByRole('button', { name: 'Tam ekran' })).toBeDisabled();
  refuseBoard(500, '');
  // The regular reload meets the new refusal, which unlike the first one is shown with a retry
  // button.
  pass(30);
  await again.click();
  // The refused retry must be over before the network is restored, so that the last click starts a
  // new reading.
  await atRest();
  network.intercept = undefined;
  await again.click();
  await expect.element(screen.getByText(/^Plakalar gizlilik için kısaltılmıştır\./)).toBeInTheDocument();
});

test('on the wall there is nothing but the board; back, and the phone itself, lead out of that first', async () => {
  const world = demoWorld();
  // This test does not stop the clock, so the closure has to be set for the real day in Istanbul.
  const today = Temporal.Now.plainDateISO('+03:00').toString();
  world.closures.push({ ...world.closures[0]!, id: 9, starts_on: today, ends_on: today });
  const { screen, router, phone } = await startApp({ as: 'owner', at: '/settings', world });
  await screen.getByRole('button', { name: /^Atölye panosu/ }).click();
  const warning = screen.getByText('Atölye modu tam plakayı gösterir; müşterilerin göreceği yere koymayın.');
  const fill = screen.getByRole('button', { name: 'Tam ekran', exact: true });
  // Once by the app's own way back, once by the phone ending full screen. The warning at the start
  // of the next round, and the button after the last, show that the board's page is still there.
  for (const leave of [() => router.back(), () => phone.fullScreen.end!()]) {
    await expect.element(warning).toBeVisible();
    await fill.click();
    await expect.element(warning).not.toBeInTheDocument();
    await expect.element(screen.getByText('Bugün kapalı (Tadilat)')).toBeVisible();
    expect(phone.fullScreen.end).toBeDefined();
    leave();
  }
  await fill.click();
  // Leaves the page straight from the wall. The phone's full screen has to end with it, or it
  // would stay on over the dashboard.
  router.go('/dashboard');
  await expect.poll(() => phone.fullScreen.end).toBeUndefined();
});

// Two orders are received at first, and one moves on in each absence, so the headings count 2, 1
// and 0.
test('a board that nobody sees is not read; whoever comes back finds the latest', async () => {
  const { screen, world, router, phone, pass, atRest } = await openBoard();
  const received = (count: number) =>
    expect.element(screen.getByRole('heading', { name: `Araç Alındı ${count}` })).toBeVisible();
  const reads = () => world.requests.filter(({ path }) => path.includes('/workshop-board')).length;
  const moveOn = () => {
    world.serviceOrders.find(({ status }) => status === 'received')!.status = 'inspection';
  };
  await received(2);
  const before = reads();
  void router.push('/settings/closures');
  await expect.element(screen.getByRole('heading', { name: 'Kapalı günler', exact: true })).toBeVisible();
  moveOn();
  // Long enough for three reloads if the timer were still running under the other page.
  pass(90);
  await atRest();
  expect(reads()).toBe(before);
  router.back();
  await received(1);

  phone.hide();
  moveOn();
  pass(90);
  await atRest();
  // The one extra reading is from the return to the board; the 90 seconds in the background added
  // none.
  expect(reads()).toBe(before + 1);
  phone.resume();
  await received(0);
});
