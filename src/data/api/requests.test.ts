/*
 * Sends requests through `api` in a signed-in session and checks which replies count as answers,
 * and when a list may be taken from memory. The first tests put replies of their own in place of
 * the backend's through `network.intercept`. The others follow the tag of a list: `getList` sends
 * it as `If-None-Match`, a 304 brings back the records kept under that address, and a change of
 * token must part one reader's lists from another's.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { FormatError } from '~/core/utils/errors';
import { Customer } from '~/domain/entities/Customer';
import { signIn } from '~/testing/session';
import { removes } from './acts';
import { DioClient } from './DioClient';
import { readRecords } from './readRecords';
import { api } from './requests';

test('the sign-in page of a public network is no answer to a write', async () => {
  const { network } = await signIn();
  // It comes with status 200, so only its content can give it away.
  network.intercept = () => new Response('\n<!doctype html><title>Otel Wi-Fi</title>');
  await expect(api.delete('/auth/sessions/1', undefined, removes)).rejects.toBeInstanceOf(FormatError);
  network.intercept = () => new Response(null, { status: 204 });
  await api.delete('/auth/sessions/1', undefined, removes);
});

test('nothing at all confirms a write, and is no answer to a question', async () => {
  const { network } = await signIn();
  network.intercept = () => new Response('');
  expect(await api.delete('/auth/sessions/1', undefined, removes)).toBe('');
  await expect(api.get('/auth/sessions')).rejects.toBeInstanceOf(FormatError);
});

test('a list travels again only when something in it has changed, and for nobody else', async () => {
  const { world } = await signIn();
  const read = (search?: string) => readRecords(api.getList('/customers', { search }), Customer.fromJson);
  const knownTag = () => world.requests.at(-1)!.headers['if-none-match'];
  const first = await read();
  // `toBe` asks for the very same array: after a 304, `readRecords` returns the known records
  // without reading them again.
  expect(await read()).toBe(first);
  expect(knownTag()).toBeTruthy();
  // The search for nothing finds the same.
  expect(await read('')).toBe(first);

  // Rows that say "Bugün" are drawn anew only for new records.
  const tomorrow = AppClock.now().add({ hours: 24 });
  onTestFinished(AppClock.replace(() => tomorrow));
  const [latest] = await read();
  // A day later the record is equal but a new object, although the request did carry a tag.
  expect([latest, latest === first[0], knownTag() !== undefined]).toEqual([first[0], false, true]);

  world.customers[0]!.full_name = 'Ayten Kaya';
  expect((await read())[0]!.fullName).toBe('Ayten Kaya');
  await DioClient.instance.setToken(undefined);
  await expect(read()).rejects.toMatchObject({ status: 401 });
  // One more refused read, to see that the request without a session names no tag.
  await read().catch(() => {});
  expect(knownTag()).toBeUndefined();
});

test('a server that marks all lists alike shows nobody the list of another', async () => {
  const { network } = await signIn();
  const names = new Map([['Bearer first', 'Ayşe']]);
  network.intercept = ({ headers }) => {
    const name = names.get(headers.get('Authorization') ?? '') ?? 'Mehmet';
    // A tag sent in the second reader's name would be confirmed here, and the first reader's list
    // would then be shown.
    if (headers.get('If-None-Match')) return new Response(null, { status: 304 });
    return Response.json([{ id: 1, full_name: name }], { headers: { ETag: '"1"' } });
  };
  const read = async (reply = api.getList('/customers')) => (await readRecords(reply, Customer.fromJson))[0]!.fullName;
  DioClient.instance.token = 'first';
  expect([await read(), await read()]).toEqual(['Ayşe', 'Ayşe']);
  // Somebody else signs in while this one is still being read.
  const late = await api.getList('/customers?page=2');
  DioClient.instance.token = 'second';
  expect(await read()).toBe('Mehmet');
  // Whoever asked still gets the records of the late reply, but `keep` drops them because the
  // owner has changed. So the next read of page 2 has no tag to send and gets a full answer.
  expect(await read(Promise.resolve(late))).toBe('Ayşe');
  expect(await read(api.getList('/customers?page=2'))).toBe('Mehmet');
});
