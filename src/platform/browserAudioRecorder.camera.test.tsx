import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { browserAudioRecorder } from './browserAudioRecorder';

test('what the microphone hears becomes a file that can be played, and then the microphone is off', async () => {
  const { getUserMedia } = navigator.mediaDevices;
  const streams: MediaStream[] = [];
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(async (wanted) => {
    const stream = await getUserMedia.call(navigator.mediaDevices, wanted);
    streams.push(stream);
    return stream;
  });
  // Browsers measure no sound before somebody has tapped the page.
  const screen = await render(<button type="button">Kaydet</button>);
  await userEvent.click(screen.getByRole('button'));

  const levels: number[] = [];
  const [onPaused, onLost] = [vi.fn(), vi.fn()];
  const start = () =>
    browserAudioRecorder.start({ name: 'motor-sesi', onLevel: (level) => levels.push(level), onPaused, onLost });
  const recording = await start();
  // The browser's own microphone beeps once a second.
  await expect.poll(() => Math.max(...levels)).toBeGreaterThan(-30);
  const file = await recording.stop();
  expect([file!.name, file!.type]).toEqual(['motor-sesi.m4a', 'audio/mp4']);
  const sound = await new AudioContext().decodeAudioData(await file!.arrayBuffer());
  expect(Math.max(...sound.getChannelData(0))).toBeGreaterThan(0.03);

  const called = await start();
  const [microphone] = streams.at(-1)!.getTracks();
  for (const event of ['mute', 'unmute']) microphone!.dispatchEvent(new Event(event));
  await expect.poll(() => onPaused.mock.calls).toEqual([[true], [false]]);
  called.cancel();
  const lost = await start();
  // As when it is unplugged.
  for (const track of streams.at(-1)!.getTracks()) track.stop();
  await expect.poll(() => onLost).toHaveBeenCalledOnce();
  await lost.stop();
  const tracks = streams.flatMap((stream) => stream.getTracks());
  expect(tracks.map(({ readyState }) => readyState)).toEqual(['ended', 'ended', 'ended']);
});
