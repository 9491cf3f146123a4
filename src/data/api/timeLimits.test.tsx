import { expect, onTestFinished, test, vi } from 'vitest';
import { createHttpClient } from './createHttpClient';

/** A server that takes the whole request and then says nothing. Resolves when it has it. */
function silentServer(): Promise<void> {
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  return new Promise((resolve) => {
    vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
      this.upload.dispatchEvent(new ProgressEvent('progress', { lengthComputable: true, loaded: 9, total: 9 }));
      resolve();
    });
  });
}

test.each([
  ['20 seconds', undefined, 20_000],
  ['as long as the request allows', 45_000, 45_000],
])('the server may be silent for %s', async (_, receiveMs, limit) => {
  const received = silentServer();
  const outcome = vi.fn();
  createHttpClient({ baseURL: '/api', interceptors: [] }).post('/photo', new FormData(), { receiveMs }).catch(outcome);
  await received;
  await vi.advanceTimersByTimeAsync(limit - 100);
  expect(outcome).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ kind: 'receiveTimeout' }));
});
