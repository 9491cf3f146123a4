/*
 * Follows the idempotency key through a lost reply, an outage and success, by counting what the
 * test server has stored.
 */
import { expect, test } from 'vitest';
import { ApiSupportRepository } from '~/data/api/ApiSupportRepository';
import { signIn } from '~/testing/session';
import { supportFailureText, supportRequests } from './supportRequests';

const request = { category: 'idea', subject: 'Dolap araması', message: 'Numarayla arayabilsek', phone: '' };

test('a request keeps its key until the server has it, and what was changed meanwhile is no second one', async () => {
  const { world, network } = await signIn();
  const send = supportRequests(new ApiSupportRepository());
  const before = world.supportRequests.length;
  // The request arrives but its reply is lost: the send fails, yet one request is stored.
  network.deaf = true;
  await expect(send(request)).rejects.toThrow();
  network.deaf = false;
  // The kept key with another phone number is refused as a mismatch. That drops the key, so the
  // next send starts a new request.
  const failure = await send({ ...request, phone: '0532 555 01 01' }).catch(supportFailureText);
  expect(failure).toMatch(/^Bu talep az önce gönderilmiş olabilir/);
  expect(world.supportRequests).toHaveLength(before + 1);

  network.down = true;
  await expect(send(request)).rejects.toThrow();
  network.down = false;
  expect(await send(request)).toContain(world.supportRequests[0]!.reference);
  expect(await send(request)).toContain(world.supportRequests[0]!.reference);
  // The send after the outage stored the second request, and the repeat, under a fresh key, the
  // third.
  expect(world.supportRequests).toHaveLength(before + 3);
  const posts = world.requests.filter(({ method }) => method === 'POST');
  expect(posts[0]).toMatchObject({
    headers: { 'idempotency-key': expect.stringMatching(/^mob-destek-[\da-f-]{36}$/) },
    body: { ...request, phone: null, channel: 'mobile' },
  });
  network.intercept = () => Response.json({ message: '' });
  expect(await send(request)).toBe('Talebiniz alındı.');
});
