/*
 * Sends real requests through a client without interceptors, first to the backend behind the test
 * server, then to a server that falls silent. For the silent one, `silentServer` replaces
 * `XMLHttpRequest.prototype.send` and the timers, and `tell` plays the upload events that the
 * transport listens for. Minutes of waiting then pass at once, and each test checks which kind of
 * error ends the request, and when.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { asks } from './acts';
import { createHttpClient } from './createHttpClient';
import type { HttpCall } from './HttpRequest';

const client = createHttpClient({ baseURL: '/api', interceptors: [] });

const kemal = new FormData();
kemal.append('email', 'kemal@aydinoto.example');
kemal.append('password', 'ravelo123');

// The server that the tests come from has a stand-in backend, too.
test.each<[string, HttpCall, object]>([
  ['a read', { url: '/public/search/services', params: { q: 'a&b', il: undefined } }, { data: { data: {} } }],
  ['a form', { method: 'POST', url: '/auth/login', data: kemal }, { data: { data: { token: expect.any(String) } } }],
  ['a text', { url: '/public/capabilities', responseType: 'text' }, { data: expect.stringMatching(/^{"data"/) }],
  ['a picture', { url: '/public/adverts/1', responseType: 'blob' }, { data: expect.any(Blob) }],
])('%s is answered', async (_, call, answer) => {
  // Only the parts named in the table are compared. A read arrives as an object, while the same
  // kind of reply asked for as text stays a text.
  await expect(client.request(call)).resolves.toMatchObject({ status: 200, ...answer });
});

// Even where a picture was asked for, the reason for a refusal arrives as an object with a
// message, not as a blob. Without a reply there is no status, only a kind.
test.each<[string, HttpCall, object]>([
  ['a refused write', { method: 'POST', url: '/auth/login', data: {} }, { status: 422, body: { errors: {} } }],
  [
    'a refused picture',
    { url: '/vehicles', responseType: 'blob' },
    { status: 401, body: { message: expect.any(String) } },
  ],
  ['a host out of reach', { method: 'PUT', url: 'http://127.0.0.1:1' }, { kind: 'connectionError' }],
])('%s says why', async (_, call, reason) => {
  await expect(client.request(call)).rejects.toMatchObject(reason);
});

const tell = ({ upload }: XMLHttpRequest, event: 'progress' | 'load') => upload.dispatchEvent(new ProgressEvent(event));

/**
 * A server that takes a body, or only some of it, and then says nothing. Resolves with the request when it has that.
 */
function silentServer(taken: 'progress' | 'load' = 'load'): Promise<XMLHttpRequest> {
  // Call `silentServer` before the request is made: a limit that starts on the real clock can't be
  // moved on by the tests.
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  return new Promise((resolve) => {
    vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
      // By the time of `send` the transport has set its upload handlers, so the event reaches them
      // and replaces the limit for connecting: `load` starts the wait for the reply, `progress`
      // the one for sending.
      tell(this, taken);
      resolve(this);
    });
  });
}

test('a request that its sender gives up ends at once', async () => {
  const received = silentServer();
  const sender = new AbortController();
  const outcome = expect(client.get('/x', { signal: sender.signal })).rejects.toMatchObject({ kind: 'cancel' });
  // A GET lets others go first before it is sent. Giving up earlier would meet the check for an
  // aborted signal, not the listener that stops a running request.
  await received;
  sender.abort();
  await outcome;
});

test.each([
  ['20 seconds', undefined, 20_000],
  ['as long as the request allows', 45_000, 45_000],
])('the server may be silent for %s', async (_, receiveMs, limit) => {
  const received = silentServer();
  const outcome = vi.fn();
  client.post('/photo', new FormData(), { ...asks, receiveMs }).catch(outcome);
  await received;
  // Looks 100 ms before the limit and 100 ms after it: for 20 seconds, at 19,900 and at 20,100.
  await vi.advanceTimersByTimeAsync(limit - 100);
  expect(outcome).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ kind: 'receiveTimeout' }));
});

test.each([
  ['two minutes', false],
  ['as long as it goes on, where it may be a video', true],
])('a body is sent for %s', async (_, sendsPatiently) => {
  const sending = silentServer('progress');
  const outcome = vi.fn();
  client.post('/video', new FormData(), { ...asks, sendsPatiently }).catch(outcome);
  const request = await sending;
  // Progress comes at 0, 70 and 140 seconds. Normally only the first one starts the 120 seconds,
  // so the request has failed by 140. A patient request starts them anew each time and is still
  // going.
  for (let pieces = 0; pieces < 2; pieces++) {
    await vi.advanceTimersByTimeAsync(70_000);
    tell(request, 'progress');
  }
  expect(outcome.mock.calls.length).toBe(sendsPatiently ? 0 : 1);
  // Counted from the last progress at 140 seconds, a patient request ends at 260, and the clock
  // now shows 261.
  await vi.advanceTimersByTimeAsync(121_000);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ kind: 'sendTimeout' }));
});
