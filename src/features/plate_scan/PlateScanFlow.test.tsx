/*
 * Follows PlateScanFlow.open through the app with a simulated phone: the ways out of the scanner,
 * the camera while pages come and go, repeated taps, and correcting or replacing a plate. The
 * phone records each camera that was opened and whether it was closed, and the tests compare that
 * list with the router's stack and the value the scan resolves to.
 */
import { expect, test, vi } from 'vitest';
import { PlateConsensus } from '~/core/plate/PlateConsensus';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { plateOcrServiceProvider } from '~/data/providers/plateOcrServiceProvider';
import { startApp } from '~/testing/app';
import { renderInApp } from '~/testing/renderInApp';
import { touch } from '~/testing/touch';
import { PlateScanFlow } from './PlateScanFlow';

async function open() {
  const { screen, context, phone } = await renderInApp(<input aria-label="Şikâyet" />);
  await screen.getByLabelText('Şikâyet').fill('Fren sesi');
  // Records what the scan resolves to, so a test can tell "not closed yet" (no calls) from "closed
  // without a plate" (one call with undefined).
  const closed = vi.fn();
  void PlateScanFlow.open(context).then(closed);
  await expect.element(screen.getByText('Plakayı çerçeveye hizalayın')).toBeVisible();
  return { screen, router: context.router, phone, closed };
}
type Opened = Awaited<ReturnType<typeof open>>;

const press =
  (name: string) =>
  ({ screen }: Opened) =>
    screen.getByRole('button', { name }).click();

async function swipe() {
  // Starts 5 pixels from the left edge and moves almost level; the gesture ends only when the
  // finger is lifted.
  const lift = await touch({ x: 5, y: 300 }, { x: 40, y: 300 }, { x: 90, y: 302 });
  await lift();
}

test.each<[string, (it: Opened) => unknown]>([
  ['its close button', press('Kapat')],
  ['"type it"', press('Elle yaz')],
  ['the back button', ({ router }) => router.back()],
  ['a move elsewhere', ({ router }) => router.go('/')],
  ['a swipe from the left edge', swipe],
])('%s ends the scan without a plate, gives the camera back and leaves the page below as it was', async (_, leave) => {
  const it = await open();
  await leave(it);
  await expect.poll(() => it.closed.mock.calls).toEqual([[undefined]]);
  // One entry that is true: a single camera was opened, and it was closed.
  expect(it.phone.cameras.map(({ closed }) => closed)).toEqual([true]);
  await expect.element(it.screen.getByLabelText('Şikâyet')).toHaveValue('Fren sesi');
  const statistics = () => it.phone.preferences.entries.get('plate_scan_log_v1');
  // Leaving without a plate is logged too, as exactly one unsuccessful entry.
  await expect.poll(statistics).toMatch(/^\[\{"ms":\d+,"ok":false,"m":"none"\}\]$/);
});

test('whoever would rather type the plate can do so at once', async () => {
  const { screen } = await startApp({ as: 'owner', at: '/intake' });
  await screen.getByRole('button', { name: 'Kamerayla plaka okut' }).click();
  await screen.getByRole('button', { name: 'Elle yaz' }).click();
  await expect.element(screen.getByLabelText('Plaka *')).toHaveFocus();
});

test('the camera is off while another page lies over the scanner, and stays so when both are swept away', async () => {
  const { router, phone, closed } = await open();
  // The list has one entry per camera opened. Coming back opens a second one instead of reviving
  // the first, hence false, true.
  const isOn = () => phone.cameras.map((camera) => !camera.closed);
  void router.pushPage('page');
  await expect.poll(isOn).toEqual([false]);
  router.back();
  await expect.poll(isOn).toEqual([false, true]);
  void router.pushPage('page');
  await expect.poll(isOn).toEqual([false, false]);
  router.go('/');
  await expect.poll(() => closed.mock.calls).toEqual([[undefined]]);
  // Sweeping both pages away must not turn on a third camera when the upper page goes first.
  expect(phone.cameras).toHaveLength(2);
});

test('a second tap opens no second scanner, and who has gone on is left alone', async () => {
  const { context, router, phone } = await renderInApp('page');
  // The first call puts its page on the stack before it waits for anything, so the second finds
  // its context covered and gives up.
  const scans = [PlateScanFlow.open(context), PlateScanFlow.open(context)];
  expect(await scans[1]).toBeUndefined();
  expect([router.stack.state.length, phone.cameras.length]).toEqual([2, 1]);
  router.back();
  // Now another page lies over the one that `context` belongs to, as if the user had moved on
  // while the scanner was loading.
  void router.pushPage('another page');
  expect(await PlateScanFlow.open(context)).toBeUndefined();
  expect(router.stack.state.length).toBe(2);
});

test('a plate is corrected, and stays so in the background, or taken from a registered vehicle that it is close to', async () => {
  const { container, router, screen, phone } = await startApp({ as: 'owner', at: '/dashboard' });
  // The B stands where a digit is expected and is read as an 8 in doubt. That is why the button
  // below names 8 and B is among the alternatives.
  const reading = PlateTextExtractor.read(['34 KLM 4B7'])!;
  const result = PlateScanResult.fromLock(new PlateConsensus().lockSingle(reading));
  const ocr = container.read(plateOcrServiceProvider);
  vi.spyOn(ocr, 'scanGallery').mockResolvedValue({ result, cancelled: false });
  // The dashboard's own place serves as the context of both scans; it is on top again once the
  // first scanner has closed.
  const [place] = router.stack.state;
  const scan = () => PlateScanFlow.open({ container, router, messenger: new SnackMessenger(), place, mounted: true });
  const tap = (name: string | RegExp) => screen.getByRole('button', { name, exact: true }).click();

  let accepted = scan();
  await tap('Galeriden');
  await tap('Şüpheli karakter 8, düzeltmek için dokunun');
  await tap('B');
  // Going to the background and back must neither close the scanner nor lose the correction.
  phone.hide();
  phone.resume();
  await expect.element(screen.getByRole('heading', { name: 'Plaka okut' })).toBeVisible();
  await tap('Bu plakayı kullan');
  expect(await accepted).toMatchObject({ display: '34KLM4B7' });

  accepted = scan();
  await tap('Galeriden');
  // The reading is 34 KLM 487, one character away from this registered plate. Picking it replaces
  // the reading and sets the confidence to 1.
  await tap('34 KLM 482 mi? (kayıtlı araç)');
  await tap('Bu plakayı kullan');
  expect(await accepted).toMatchObject({ display: '34 KLM 482', confidence: 1 });
});
