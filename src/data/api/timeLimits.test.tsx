/*
 * Checks how long a request may wait for a silent server and for a body that is slow to leave.
 * `silentServer` swaps `XMLHttpRequest.prototype.send` for one that reports some of ten bytes as
 * taken and sends nothing, and `take` reports more of them later. The clock is a fake one, so it
 * must be in place before the request starts its first limit.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { createHttpClient } from './createHttpClient';

const take = ({ upload }: XMLHttpRequest, loaded: number) =>
  upload.dispatchEvent(new ProgressEvent('progress', { lengthComputable: true, loaded, total: 10 }));

/** A server that takes so many of ten bytes and then says nothing. Resolves with the request when it has them. */
function silentServer(taken = 10): Promise<XMLHttpRequest> {
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  return new Promise((resolve) => {
    vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
      take(this, taken);
      resolve(this);
    });
  });
}

test.each([
  ['20 seconds', undefined, 20_000],
  ['as long as the request allows', 45_000, 45_000],
])('the server may be silent for %s', async (_, receiveMs, limit) => {
  // Without an argument, all ten bytes are reported as taken.
  const received = silentServer();
  const outcome = vi.fn();
  createHttpClient({ baseURL: '/api', interceptors: [] }).post('/photo', new FormData(), { receiveMs }).catch(outcome);
  await received;
  // The outcome is checked 100 ms on either side of the limit, so a limit that is off by more than
  // that shows up.
  await vi.advanceTimersByTimeAsync(limit - 100);
  expect(outcome).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ kind: 'receiveTimeout' }));
});

test.each([
  ['two minutes', false],
  ['as long as it goes on, where it may be a video', true],
])('a body is sent for %s', async (_, sendsPatiently) => {
  const sending = silentServer(1);
  const outcome = vi.fn();
  const client = createHttpClient({ baseURL: '/api', interceptors: [] });
  client.post('/video', new FormData(), { sendsPatiently }).catch(outcome);
  const request = await sending;
  // Bytes 2 and 3 leave at 70 and 140 seconds, after the first at 0. A limit of 120 seconds that
  // isn't renewed runs out between them; one that each byte renews lasts until 260.
  for (const loaded of [2, 3]) {
    await vi.advanceTimersByTimeAsync(70_000);
    take(request, loaded);
  }
  expect(outcome.mock.calls.length).toBe(sendsPatiently ? 0 : 1);
  // Even a patient request fails once no byte has left for two minutes: 140 and 121 seconds make
  // 261.
  await vi.advanceTimersByTimeAsync(121_000);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ kind: 'sendTimeout' }));
});
