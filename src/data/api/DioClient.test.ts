import { expect, test, vi } from 'vitest';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { startSession } from '~/testing/session';

const answer = (status: number, body: object = {}) => Response.json(body, { status });

test('every request carries an id of its own, unless the sender gave one, and the token of the moment', async () => {
  const { client, world } = startSession();
  await client.setToken('a');
  await client.dio.get('/x').catch(() => {});
  await client.dio.get('/x', { headers: { 'X-Request-Id': 'mine' } }).catch(() => {});
  const [first, second] = world.requests.map(({ headers }) => headers);
  expect(first?.['x-request-id']).toMatch(/^m-[A-Za-z0-9]{22}$/);
  expect([second?.['x-request-id'], second?.authorization]).toEqual(['mine', 'Bearer a']);
});

test('only a refusal of the current token ends the session', async () => {
  const { client, network } = startSession();
  client.onSessionExpired = vi.fn();
  network.intercept = () => answer(401);
  await client.dio.get('/x').catch(() => {});
  await client.setToken('old');
  network.intercept = async () => {
    await client.setToken('new');
    return answer(401);
  };
  await client.dio.get('/x').catch(() => {});
  expect([client.token, vi.mocked(client.onSessionExpired).mock.calls.length]).toEqual(['new', 0]);
  network.intercept = () => answer(401);
  await expect(client.dio.get('/x')).rejects.toMatchObject({ status: 401 });
  expect([client.token, vi.mocked(client.onSessionExpired).mock.calls.length]).toEqual([undefined, 1]);
});

test('a session that ends in one tab leaves the one that another tab has stored since', async () => {
  const { client, network, phone } = startSession();
  await client.setToken('mine');
  phone.secureStore.entries.set('ravelo_api_token', 'theirs');
  network.intercept = () => answer(401);
  await client.dio.get('/x').catch(() => {});
  expect([client.token, await client.tokenStore.read()]).toEqual([undefined, 'theirs']);
});

test('a lost connection shows as offline until any answer comes', async () => {
  const { client, network } = startSession();
  network.down = true;
  await client.dio.get('/x').catch(() => {});
  expect(NetworkStatus.offline.state).toBe(true);
  network.down = false;
  network.intercept = ({ signal }) =>
    new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
  await client.dio.get('/x', { signal: AbortSignal.timeout(5) }).catch(() => {});
  expect(NetworkStatus.offline.state).toBe(true);
  network.intercept = () => answer(500);
  await client.dio.get('/x').catch(() => {});
  expect(NetworkStatus.offline.state).toBe(false);
});

test.each([
  [428, { code: 'legal_acceptance_required' }, 1],
  [428, { code: 'other' }, 0],
  [422, { code: 'legal_acceptance_required' }, 0],
])('status %i with %o opens the legal gate %i times', async (status, body, times) => {
  const { client, network } = startSession();
  client.onLegalRequired = vi.fn();
  network.intercept = () => answer(status, body);
  await client.dio.get('/x').catch(() => {});
  expect(client.onLegalRequired).toHaveBeenCalledTimes(times);
});

test.each([
  ['the server agrees', 200, []],
  ['it no longer knows the token', 404, []],
  ['it is overloaded', 429, ['t']],
  ['it fails', 503, ['t']],
  ['it is out of reach', 0, ['t']],
])('signing out clears the token here when %s', async (_, status, owed) => {
  const { client, network, phone } = startSession();
  await client.setToken('t');
  if (status === 0) network.down = true;
  else network.intercept = () => answer(status);
  await client.revokeAndClear();
  expect([client.token, phone.secureStore.entries.get('ravelo_api_token')]).toEqual([undefined, undefined]);
  expect(await client.revokeQueue.read()).toEqual(owed);
});

test('owed sign-outs are sent with their own token, keep what may work later and spare the open session', async () => {
  const { client, network, phone } = startSession();
  phone.secureStore.entries.set('ravelo_pending_revoke', '["gone","later","open",7,""]');
  await client.setToken('open');
  client.onSessionExpired = vi.fn();
  const sent: (string | null)[] = [];
  network.intercept = ({ headers }) => {
    sent.push(headers.get('Authorization'), headers.get('X-Revoke-Only'));
    return answer(headers.get('Authorization') === 'Bearer later' ? 503 : 401);
  };
  await client.flushPendingRevokes();
  expect(sent).toEqual(['Bearer gone', '1', 'Bearer later', '1']);
  expect([await client.revokeQueue.read(), client.token]).toEqual([['later'], 'open']);
});
