import { afterEach, expect, test, vi } from 'vitest';
import { userChooses } from '~/testing/userChooses';
import { browserVideoPicker } from './videoPicker';

const PLACE = '+41.0082+028.9784/';

/** What a camera films, until there is something of it. */
async function film(): Promise<Uint8Array<ArrayBuffer>> {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d')!;
  const recorder = new MediaRecorder(canvas.captureStream(), { mimeType: 'video/mp4;codecs=vp9' });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => void parts.push(data);
  recorder.start(1);
  while (!parts.some(({ size }) => size > 0)) {
    context.fillStyle = `hsl(${performance.now()}deg 100% 50%)`;
    context.fillRect(0, 0, canvas.width, canvas.height);
    await new Promise(requestAnimationFrame);
  }
  const ended = new Promise((resolve) => recorder.addEventListener('stop', resolve));
  recorder.stop();
  await ended;
  return new Uint8Array(await new Blob(parts).arrayBuffer());
}

const sized = (size: number) => {
  const bytes = new Uint8Array(4);
  new DataView(bytes.buffer).setUint32(0, size);
  return bytes;
};

const box = (type: BlobPart, content: Blob) => new Blob([sized(8 + content.size), type, content]);

/** As phones note it: the last thing in the film's description. */
function takenAt(place: string, recording: Uint8Array<ArrayBuffer>): File {
  const note = box('udta', box(new Uint8Array([0xa9, 0x78, 0x79, 0x7a]), new Blob([place])));
  const text = new TextDecoder('latin1').decode(recording);
  const start = text.indexOf('moov') - 4;
  const size = new DataView(recording.buffer).getUint32(start);
  const end = start + size;
  const parts = [recording.slice(0, start), sized(size + note.size), recording.slice(start + 4, end)];
  return new File([...parts, note, recording.slice(end)], 'VID_1.mp4', { type: 'video/mp4' });
}

afterEach(() => vi.restoreAllMocks());

test('a video leaves its place behind and plays as before', async () => {
  const taken = takenAt(PLACE, await film());
  expect(await taken.text()).toContain(PLACE);
  userChooses(taken);
  const picked = await browserVideoPicker.pick();
  if (!picked) throw new Error('Nothing was picked');
  expect(await picked.file.text()).not.toContain(PLACE);

  const video = document.createElement('video');
  video.muted = true;
  video.src = URL.createObjectURL(picked.file);
  await video.play();
  expect([video.videoWidth, video.videoHeight]).toEqual([300, 150]);
});

test('a file that is no film is not taken', async () => {
  userChooses(new File(['no film'], 'VID_2.mp4', { type: 'video/mp4' }));
  await expect(browserVideoPicker.pick()).rejects.toThrow('film');
});
