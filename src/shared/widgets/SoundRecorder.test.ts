/*
 * Runs `SoundRecorder` against an in-memory microphone and fake timers. The tests play the phone's
 * part by calling the listener that the recorder has handed over, and move time by hand. They then
 * look at the recorder's state, the sounds it has delivered and whether a listener is still
 * attached.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { type RecordedSound, SoundRecorder } from './SoundRecorder';

let phone: ReturnType<typeof installMemoryPlatform>;
let restoreClock: () => void;

beforeEach(() => {
  vi.useFakeTimers();
  phone = installMemoryPlatform();
  // The recorder measures with `AppClock` but stops by a timer. Reading the faked `Date.now()`
  // here makes both move together.
  restoreClock = AppClock.replace(() => Temporal.Instant.fromEpochMilliseconds(Date.now()));
});
afterEach(() => {
  restoreClock();
  vi.useRealTimers();
});

/**
 * Limits small enough to reach in a test: ten seconds and four bytes.
 */
function newRecorder() {
  const recorded: RecordedSound[] = [];
  const recorder = new SoundRecorder({
    name: 'ses',
    longestMs: 10_000,
    mostBytes: 4,
    tooLarge: 'Çok büyük.',
    onRecorded: (sound) => recorded.push(sound),
  });
  return { recorder, recorded, microphone: phone.microphone };
}

test('a recording left alone ends at its limit, once, with the microphone off', async () => {
  const { recorder, recorded, microphone } = newRecorder();
  // The second call meets the phase 'starting' and returns, so the microphone is started once.
  await Promise.all([recorder.start(), recorder.start()]);
  expect(microphone.starts).toBe(1);
  for (const dbfs of [-25, -Infinity]) microphone.listener!.onLevel(dbfs);
  vi.advanceTimersByTime(2_600);
  // The time shown moves in ticks of 250 ms: after 2,600 ms the tenth tick was the last, at 2,500.
  expect(recorder.state).toMatchObject({ phase: 'recording', elapsedMs: 2_500, levels: [0.5, 0] });
  // This makes 10,000 ms in all, so the limit has already taken the recording when `stop()` comes,
  // which then finds nothing to end.
  vi.advanceTimersByTime(7_400);
  await recorder.stop();
  // Lets the pending promises settle, so that the file has been delivered before it is looked for.
  await vi.advanceTimersByTimeAsync(0);
  expect(recorded.map(({ file, durationMs }) => [file.name, durationMs])).toEqual([['ses.m4a', 10_000]]);
  expect(microphone.listener).toBeUndefined();
});

// Each row spoils the microphone in one way. The last sound has five bytes where four are allowed.
test.each<[string, (microphone: (typeof phone)['microphone']) => void, string]>([
  ['no permission', (mic) => (mic.denied = true), 'Mikrofon izni verilmedi. Ayarlardan izin verip tekrar deneyin.'],
  ['no microphone', (mic) => (mic.start = () => Promise.reject(new Error())), 'Kayıt başlatılamadı, tekrar deneyin.'],
  ['no sound', (mic) => (mic.sound = undefined), 'Kayıt alınamadı, tekrar deneyin.'],
  ['too much of it', (mic) => (mic.sound = new Blob(['vrrrr'])), 'Çok büyük.'],
])('%s: the reason is told, and it can be tried again', async (_, prepare, error) => {
  const { recorder, recorded, microphone } = newRecorder();
  prepare(microphone);
  await recorder.start();
  // Where the start has failed there is nothing to stop, and the error must outlast this call.
  await recorder.stop();
  expect(recorder.state).toMatchObject({ phase: 'idle', error });
  expect(recorded).toEqual([]);
});

test('a microphone that is taken away leaves what was heard until then', async () => {
  const { recorder, recorded, microphone } = newRecorder();
  await recorder.start();
  vi.advanceTimersByTime(3_000);
  // `onLost` is not awaited by anyone, hence the empty advance of the timers after it.
  microphone.listener!.onLost();
  await vi.advanceTimersByTimeAsync(0);
  expect(recorded).toMatchObject([{ durationMs: 3_000, isCutShort: true }]);
});

test('a call counts for no time, and what ends by itself after it is known to have been cut', async () => {
  const { recorder, recorded, microphone } = newRecorder();
  // The second round also shows that the first leaves no heard time and no interruption behind.
  for (const isLeftAlone of [true, false]) {
    await recorder.start();
    vi.advanceTimersByTime(3_000);
    microphone.listener!.onPaused(true);
    // Six times the limit, yet nothing ends: while paused, neither the clock nor the limit runs.
    vi.advanceTimersByTime(60_000);
    expect(recorder.state).toMatchObject({ phase: 'recording', elapsedMs: 3_000 });
    microphone.listener!.onPaused(false);
    await vi.advanceTimersByTimeAsync(6_000);
    // 3,000 and 6,000 ms are heard already, so one more second reaches the limit. Ended by
    // `stop()` instead, the sound has 9,000 ms and doesn't count as cut short.
    if (isLeftAlone) await vi.advanceTimersByTimeAsync(1_000);
    else await recorder.stop();
  }
  expect(recorded).toMatchObject([
    { durationMs: 10_000, isCutShort: true },
    { durationMs: 9_000, isCutShort: false },
  ]);
});

test('whoever closes the sheet while the phone still asks leaves no microphone on', async () => {
  const { recorder, recorded, microphone } = newRecorder();
  const starting = recorder.start();
  // Comes before the microphone has answered. The recording that arrives afterwards has to be
  // cancelled by `start` itself.
  recorder.release();
  await starting;
  expect([recorder.state.phase, microphone.listener]).toEqual(['idle', undefined]);

  await recorder.start();
  // This time the recording is running, and is thrown away without reaching `onRecorded`.
  recorder.release();
  expect([recorded, microphone.listener]).toEqual([[], undefined]);
});
