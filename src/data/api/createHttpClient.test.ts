/*
 * Drives the real HTTP client over a fake transport, to pin down the order of interceptors, the
 * kinds of failure and which requests are sent again. `client` turns a function from request to
 * response into such a client and writes what two interceptors see into a log. The acts passed
 * along decide about repeating, and `Repetition.pausesMs` sets how often and how soon.
 */
import { beforeEach, expect, test } from 'vitest';
import type { HttpError } from '~/core/network/HttpError';
import { Repetition } from '~/core/network/repeatLost';
import { sendByFetch } from '~/testing/sendByFetch';
import { edits, removes, sets } from './acts';
import { createHttpClient } from './createHttpClient';
import { creates } from './creates';

// Two pauses allow three attempts, and zeros keep the tests from waiting.
beforeEach(() => {
  Repetition.pausesMs = [0, 0];
});

function client(answer: (request: Request) => Response | Promise<Response>, log: string[] = []) {
  const logger = (name: string) => ({
    onRequest: (request: { headers: { set(name: string, value: string): void } }) => {
      log.push(`${name} request`);
      // Both interceptors set the same header, so the value that arrives names the one that ran
      // last.
      request.headers.set('X-Last', name);
    },
    onResponse: () => void log.push(`${name} reply`),
    onError: (error: HttpError) => void log.push(`${name} ${error.kind} ${error.status} ${error.extra.mark}`),
  });
  return createHttpClient({
    baseURL: 'http://host/api',
    interceptors: [logger('a'), logger('b')],
    transport: sendByFetch(async (input, init) => answer(new Request(input, init))),
  });
}

test('interceptors run in their order, and a refusal keeps status, body and notes', async () => {
  const log: string[] = [];
  const http = client((request) => {
    log.push(`${request.method} ${request.url} ${request.headers.get('X-Last')}`);
    return request.method === 'GET' ? Response.json({ data: 1 }) : Response.json({ code: 'x' }, { status: 422 });
  }, log);
  expect((await http.get('/up', { params: { days: 30 } })).data).toEqual({ data: 1 });
  // The mark travels in `extra` and must come back on the error, where `onError` logs it.
  const refused = http.post('/orders', { a: 1 }, { ...sets, extra: { mark: 'm' } });
  await expect(refused).rejects.toMatchObject({ kind: 'badResponse', status: 422, body: { code: 'x' } });
  // Replies and failures pass 'a' before 'b' as well, not in reverse.
  expect(log).toEqual([
    'a request',
    'b request',
    'GET http://host/api/up?days=30 b',
    'a reply',
    'b reply',
    'a request',
    'b request',
    'POST http://host/api/orders b',
    'a badResponse 422 m',
    'b badResponse 422 m',
  ]);
});

test('no way to the server, and a request that its sender gave up, are told apart', async () => {
  const unreachable = client(() => Promise.reject(new TypeError('Failed to fetch')));
  await expect(unreachable.get('/x')).rejects.toMatchObject({ kind: 'connectionError' });
  // Never answers; it only rejects once the signal aborts, so the timeout of 5 ms decides the
  // outcome.
  const silent = client(
    ({ signal }) => new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  );
  await expect(silent.get('/x', { signal: AbortSignal.timeout(5) })).rejects.toMatchObject({ kind: 'cancel' });
});

// The columns are the act, how many attempts get lost, how many are sent, and what the
// interceptors hear. With two lost, a repeatable request succeeds on its third attempt; an empty
// key or `edits` stops after the first.
test.each([
  ['a read', undefined, 2, 3, ['reply']],
  ['a write that may arrive twice', sets, 2, 3, ['reply']],
  ['what has a key', creates('k'), 2, 3, ['reply']],
  ['what has none', creates(''), 2, 1, ['connectionError']],
  ['a record that was read right before', edits, 2, 1, ['connectionError']],
  ['what is lost each time', removes, 9, 3, ['connectionError']],
] as const)('%s is sent again when the line breaks, and only the outcome is told', async (_, act, lost, sent, told) => {
  let attempts = 0;
  const log: string[] = [];
  const http = client(() => {
    attempts++;
    if (attempts <= lost) throw new TypeError('Failed to fetch');
    return Response.json({});
  }, log);
  await http.request({ url: '/x', ...act }).catch(() => {});
  // Only the lines of 'a' count, as 'b' would double them. The second word is 'request', 'reply'
  // or the kind of error.
  const outcomes = log.filter((line) => line.startsWith('a ')).map((line) => line.split(' ')[1]);
  expect([attempts, outcomes]).toEqual([sent, ['request', ...told]]);
});

test('what somebody else has deleted counts as deleted', async () => {
  const http = client(() => Response.json({ message: 'Kayıt bulunamadı.' }, { status: 404 }));
  // The 404 becomes a reply without data under `removes`; the same answer to a write under `sets`
  // stays an error.
  expect((await http.delete('/closures/1', undefined, removes)).data).toBeUndefined();
  await expect(http.post('/closures/1/close', undefined, sets)).rejects.toMatchObject({ status: 404 });
});

test('what the server has answered, or the sender given up meanwhile, is not sent again', async () => {
  // Counted across both clients: one attempt for the 503, which is an answer and no lost line, and
  // one for the broken connection.
  let attempts = 0;
  const busy = client(() => {
    attempts++;
    return new Response('', { status: 503 });
  });
  await expect(busy.get('/x')).rejects.toMatchObject({ status: 503 });
  const sender = new AbortController();
  const breaking = client(() => {
    attempts++;
    setTimeout(() => sender.abort());
    throw new TypeError('Failed to fetch');
  });
  // Long enough for the abort, set off by a timer without delay, to fall into the pause before a
  // second attempt.
  Repetition.pausesMs = [20];
  await expect(breaking.get('/x', { signal: sender.signal })).rejects.toMatchObject({ kind: 'cancel' });
  expect(attempts).toBe(2);
});
