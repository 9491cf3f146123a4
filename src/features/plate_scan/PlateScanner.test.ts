/*
 * Drives a real PlateScanner on a phone held in memory, with a recogniser that returns whatever
 * lines a test has put in place. `scan` opens the scanner and hands out its cameras, notices and
 * texts; `frame` then moves the fake clock on, ticks the newest camera and waits for the reading
 * to finish. The tests look at the scanner's state, the calls its cameras got and the statistics
 * stored on leaving. The memory platform has to be installed before a scanner is built, because
 * the scanner registers for lifecycle events in its constructor.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlateFinder } from '~/core/plate/PlateFinder';
import type { PlateScanMode } from '~/core/plate/PlateScanMode';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { OcrLine } from '~/core/reading/OcrLine';
import { MessageError } from '~/core/utils/errors';
import type { PlateOcrService } from '~/data/services/PlateOcrService';
import { installPlatform, platform } from '~/platform';
import { CameraDeniedError } from '~/platform/camera';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { PlateScanner } from './PlateScanner';
import type { PlateSuggestion } from './PlateSuggestion';
import type { FindSimilarPlates } from './suggestionsFor';

let phone: ReturnType<typeof installMemoryPlatform>;
beforeEach(() => {
  // The scanner times its own opening and spaces its frames, so exact figures such as 1200 ms need
  // a clock that moves only when a test moves it.
  vi.useFakeTimers();
  phone = installMemoryPlatform();
});
afterEach(() => void vi.useRealTimers());

/** Lets everything that is under way come to its end. */
const settle = () => vi.advanceTimersByTimeAsync(0);

/**
 * The box is centred on 540 and `width` is a share of 1080 pixels: 0.5 reaches from 270 to 810,
 * 0.2 from 432 to 648.
 */
const line = (text: string, width = 0.5): OcrLine => ({
  text,
  box: { left: 540 - 540 * width, right: 540 + 540 * width, top: 780, bottom: 840 },
});

interface Surroundings {
  findSimilarPlates?: FindSimilarPlates;
  ocr?: Partial<PlateOcrService>;
  mode?: PlateScanMode;
  beforeCamera?: () => Promise<void>;
}

async function scan({ findSimilarPlates, ocr, mode = 'car', beforeCamera = async () => {} }: Surroundings = {}) {
  const notices: string[] = [];
  const text = { live: [] as OcrLine[], still: [] as OcrLine[] };
  const recognizer = {
    warmUp: async () => {},
    // A still picture arrives as a Blob and a live frame does not, which lets a test give the two
    // different texts.
    read: async (picture: unknown) => (picture instanceof Blob ? text.still : text.live),
    close: vi.fn(),
  };
  const { cameras } = phone;
  // Taken before the platform is changed below; looked up later, `openCamera` would be the wrapper
  // itself, calling itself without end.
  const { openCamera } = platform;
  // `beforeCamera` runs ahead of each opening: if it rejects, no camera is made, and while it is
  // pending the scanner stays in "starting".
  installPlatform({ openCamera: (listeners) => beforeCamera().then(() => openCamera(listeners)) });
  const scanner = new PlateScanner({
    recognizer,
    ocr: { scanGallery: vi.fn(), scanPhoto: vi.fn(), ...ocr },
    mode,
    findSimilarPlates,
    notify: (message) => notices.push(message),
  });
  // Not awaited, because some tests hold the camera back and `scan` would then never return.
  void scanner.start();
  await settle();
  scanner.resize({ width: 360, height: 640 });
  return {
    scanner,
    cameras,
    notices,
    text,
    recognizer,
    // A getter, so that a test sees the phase of the moment and not the one in which `scan`
    // returned.
    get phase() {
      return scanner.state.phase;
    },
    /** One frame after this many milliseconds. */
    async frame(live: OcrLine[], afterMs = 400) {
      text.live = live;
      // The time has to pass before the tick, as a frame that comes too early is skipped. The
      // usual 400 ms lie above both the 320 ms of a normal scan and the 220 ms from close by.
      await vi.advanceTimersByTimeAsync(afterMs);
      cameras.at(-1)?.tick();
      await settle();
    },
  };
}

type Scan = Awaited<ReturnType<typeof scan>>;

const statistics = () => JSON.parse(String(phone.preferences.entries.get('plate_scan_log_v1') ?? '[]'));

test('frames that agree settle on the plate, which is counted once with its way and time', async () => {
  const scan1 = await scan();
  await scan1.frame([line('34 ABC 123'), line('AYDIN OTO', 0.2)]);
  expect(scan1.scanner.state).toMatchObject({ hint: 'reading', progress: expect.closeTo(1 / 3) });
  await scan1.frame([line('34 ABC 123')]);
  await scan1.frame([line('34 ABC 123')]);
  const { phase, checked } = scan1.scanner.state;
  expect([phase, checked?.display]).toEqual(['result', '34 ABC 123']);
  expect(scan1.cameras[0]?.calls.at(-1)).toBe('pause');
  scan1.scanner.leave(checked?.result);
  await settle();
  // Three frames 400 ms apart make 1200 ms. `leave` reads the clock at once, and settling moves it
  // by nothing.
  expect(statistics()).toEqual([{ ms: 1200, ok: true, m: 'live' }]);
  expect([scan1.cameras[0]?.closed, scan1.recognizer.close.mock.calls.length]).toEqual([true, 1]);
});

test('frames are read one at a time, from close by more often', async () => {
  const it = await scan();
  const read = vi.spyOn(it.recognizer, 'read');
  await it.frame([]);
  // Only 300 ms after the last reading, short of the 320 that are needed, so this frame is not
  // read.
  await it.frame([], 300);
  expect(read).toHaveBeenCalledTimes(1);
  await it.scanner.restart({ closeRange: true });
  await it.frame([], 230);
  expect(read).toHaveBeenCalledTimes(2);
  let finish = () => {};
  // This reading stays open until `finish` is called. Of the next two frames the first starts it,
  // as the third call, and the second is dropped though its time has come.
  read.mockReturnValueOnce(new Promise((resolve) => (finish = () => resolve([]))));
  await it.frame([]);
  await it.frame([]);
  expect(read).toHaveBeenCalledTimes(3);
  finish();
  // A reading that fails must free its turn like any other: the fourth call rejects, and the fifth
  // still takes place.
  read.mockRejectedValueOnce(new Error('unreadable'));
  await it.frame([]);
  await it.frame([]);
  expect(read).toHaveBeenCalledTimes(5);
});

test('a plate that the frames do not settle on is photographed once in each scan', async () => {
  const it = await scan();
  const pictures = () => it.cameras[0]?.calls.filter((call) => call === 'picture').length;
  const plates = ['34 ABC 123', '06 XY 4567', '35 K 12345', '16 M 9876', '01 DEF 55', '41 PR 222', '55 STU 7788'];
  const watch = async (seen: string[]) => {
    for (const plate of seen) await it.frame(plate ? [line(plate)] : [], 450);
  };
  // Seven different plates give the votes nothing to agree on, so a picture is taken. `text.still`
  // is empty, the picture settles nothing, and the scanner goes back to "live".
  await watch(plates);
  expect([it.phase, pictures()]).toEqual(['live', 1]);
  await watch(plates);
  expect(pictures()).toBe(1);

  // A clear picture counts as much as two frames.
  await it.scanner.restart();
  it.text.still = [line('34 ABC 123')];
  // The scanner tries a picture only on a frame that shows a plate, so the five empty frames let
  // time pass without one.
  await watch(['34 ABC 123', '', '', '', '', '', '34 ABC 123']);
  expect([it.phase, pictures()]).toEqual(['result', 2]);
  it.scanner.leave(it.scanner.state.checked?.result);
  await settle();
  expect(statistics()).toMatchObject([{ ok: true, m: 'still' }]);
});

test.each([
  ['the camera is not allowed', new CameraDeniedError(), 'denied'],
  ['there is no camera', new DOMException('', 'NotFoundError'), 'failed'],
])('when %s, the next try may work', async (_, error, phase) => {
  // Only the first opening is refused. The second falls back to the plain function, which lets the
  // camera open.
  const it = await scan({ beforeCamera: vi.fn(async () => {}).mockRejectedValueOnce(error) });
  expect(it.phase).toBe(phase);
  await it.scanner.start();
  expect(it.phase).toBe('live');
});

test('the camera is given back in the background, and taken again where the scan goes on', async () => {
  const it = await scan();
  await it.scanner.toggleTorch();
  expect(it.scanner.state.torchOn).toBe(true);
  phone.hide();
  // Hiding closes the camera within the same call, so nothing has to settle first. The phase stays
  // "live", and that is what makes the scanner open a second camera on the way back.
  expect([it.cameras[0]?.closed, it.scanner.state.torchOn]).toEqual([true, false]);
  phone.resume();
  await settle();
  expect([it.phase, it.cameras.length]).toEqual(['live', 2]);

  for (let i = 0; i < 3; i++) await it.frame([line('34 ABC 123')]);
  phone.hide();
  phone.resume();
  await settle();
  // Hiding has closed the second camera too, but a result needs no picture, so coming back opens
  // none. Only `restart` finds the camera missing and opens the third.
  expect([it.phase, it.cameras.length]).toEqual(['result', 2]);
  await it.scanner.restart();
  expect([it.phase, it.cameras.length]).toEqual(['live', 3]);

  it.cameras[2]?.lose();
  expect(it.phase).toBe('failed');
});

test('a camera that fails in the background is tried again on the way back', async () => {
  let fail = (_: Error) => {};
  const refused = new Promise<void>((_, reject) => (fail = reject));
  const it = await scan({ beforeCamera: vi.fn(async () => {}).mockReturnValueOnce(refused) });
  phone.hide();
  fail(new DOMException('', 'NotReadableError'));
  // The failure has to arrive while the app is still hidden: then the phase stays "starting"
  // instead of becoming "failed". It also ends the first start, without which the second would
  // return at once.
  await settle();
  phone.resume();
  await settle();
  expect(it.phase).toBe('live');
});

test.each([
  ['the scanner was left', (it: Scan) => it.scanner.leave(undefined)],
  ['the app went to the background', () => phone.hide()],
])('a camera that opens after %s is given back at once', async (_, meanwhile) => {
  let open = () => {};
  const it = await scan({ beforeCamera: () => new Promise((resolve) => (open = resolve)) });
  meanwhile(it);
  // The camera opens only now, when nobody wants it any more. It must be closed without ever
  // entering the state, or it would stay on with no one to close it.
  open();
  await settle();
  expect([it.cameras[0]?.closed, it.scanner.state.camera]).toEqual([true, undefined]);
});

test('the shutter takes over what it reads, or says that it found nothing', async () => {
  const it = await scan();
  // `text.still` is still empty here, so the shutter finds no plate, says so and leaves the scan
  // running.
  await it.scanner.capture();
  expect([it.phase, it.notices]).toEqual(['live', ['Plakayı bulamadım — biraz yaklaşıp tekrar deneyin.']]);
  it.text.still = [line('34 ABC 123')];
  await it.scanner.capture();
  it.scanner.leave(it.scanner.state.checked?.result);
  await settle();
  expect(statistics()).toMatchObject([{ ok: true, m: 'manual' }]);
});

test('letters and digits that look alike are told apart, whichever recogniser reads them', async () => {
  const it = await scan();
  it.text.still = [line('06 0 1234')];
  await it.scanner.capture();
  // The lone 0 stands where a plate has its letters and becomes an O; the digits around it stay as
  // they are.
  expect(it.scanner.state.checked?.display).toBe('06 O 1234');
});

const result = PlateScanResult.fromFindings(PlateFinder.findAll([line('34 ABC 123')], false));
const nothing = 'Bu fotoğrafta plaka bulamadım. Plakanın net göründüğü bir fotoğraf seçin.';

// Only a plate leads to a result. The other rows go back to the camera, which is still open, and
// differ in the notice: a MessageError brings its own text, other failures get the general one,
// and a cancelled choice says nothing.
test.each([
  ['with a plate', async () => ({ result, cancelled: false }), 'result', []],
  ['without one', async () => ({ cancelled: false }), 'live', [nothing]],
  ['that cannot be read', () => Promise.reject(new Error('broken')), 'live', [nothing]],
  [
    'in a format that the phone does not know',
    () => Promise.reject(new MessageError('JPEG gerekiyor.')),
    'live',
    ['JPEG gerekiyor.'],
  ],
  ['that was not picked after all', async () => ({ cancelled: true }), 'live', []],
])('a photo %s', async (_, scanGallery, phase, notices) => {
  const it = await scan({ ocr: { scanGallery } });
  await it.scanner.pickFromGallery();
  expect([it.phase, it.notices]).toEqual([phase, notices]);
});

test('without a live camera a single photo does, and a closer one after it', async () => {
  const beforeCamera = vi.fn(async () => {}).mockRejectedValueOnce(new Error('busy'));
  const it = await scan({ beforeCamera, ocr: { scanPhoto: async () => undefined } });
  await it.scanner.takePhoto();
  expect(it.phase).toBe('photoEmpty');
  await it.scanner.restart({ closeRange: true });
  // The refused opening made no camera, so the first in the list is the one that `restart` opened.
  // Its first call is already the nearer zoom, because the close range is remembered before the
  // camera starts.
  expect([it.phase, it.cameras[0]?.calls]).toEqual(['live', ['zoom 1.8']]);
});

test('registered plates are offered for the plate that is shown, and for no earlier one', async () => {
  const suggestion = (plate: string) => ({ plate, display: plate });
  const answers: ((found: PlateSuggestion[]) => void)[] = [];
  const it = await scan({ findSimilarPlates: () => new Promise((resolve) => answers.push(resolve)) });
  it.text.still = [line('34 ABC 123')];
  await it.scanner.capture();
  await it.scanner.restart();
  await it.scanner.capture();
  // The answer for the first capture comes after the second result is shown. Both show the same
  // plate, but the scanner compares the result objects, so the late answer is dropped.
  answers[0]?.([suggestion('34ABC128')]);
  await settle();
  expect(it.scanner.state.suggestions).toEqual([]);
  // The same plate twice in one answer is offered once.
  answers[1]?.([suggestion('34ABC129'), suggestion('34ABC129')]);
  await settle();
  expect(it.scanner.state.suggestions).toEqual([suggestion('34ABC129')]);
});

test('a scan from close by begins nearer, any other where the camera begins; the user may go further', async () => {
  const { scanner } = await scan();
  const levels: number[] = [];
  for (const [chosen, closeRange] of [
    [1.2, true],
    [2.5, true],
    [2.5, false],
  ] as const) {
    scanner.zoom.choose(chosen);
    await scanner.restart({ closeRange });
    levels.push(scanner.zoom.state.current);
  }
  scanner.zoom.choose(12);
  // From close by the scan begins at 1.8 or at the user's own zoom if that is nearer: 1.2 becomes
  // 1.8, while 2.5 stays. Any other scan goes back to 1. A wish for 12 ends at 8.
  expect([...levels, scanner.zoom.state.current]).toEqual([1.8, 2.5, 1, 8]);
});

test('the camera moves in on a small plate, but never against the user', async () => {
  const it = await scan();
  const far = [line('34 ABC 123', 0.2)];
  await it.frame(far);
  await it.frame(far);
  expect(it.scanner.state.hint).toBe('moveCloser');
  await vi.advanceTimersByTimeAsync(250);
  // The first call comes from going live; the five after it are the steps of 0.2 that bring the
  // camera from 1 to 2.
  expect(it.cameras[0]?.calls).toEqual(['zoom 1', 'zoom 1.2', 'zoom 1.4', 'zoom 1.6', 'zoom 1.8', 'zoom 2']);
  await it.scanner.restart();
  // The zoom is at 1 already. Choosing it by hand is what counts, as from then on the same small
  // plate no longer moves the camera.
  it.scanner.zoom.choose(1);
  await it.frame(far);
  await it.frame(far);
  await vi.advanceTimersByTimeAsync(250);
  expect(it.scanner.zoom.state.current).toBe(1);
});
