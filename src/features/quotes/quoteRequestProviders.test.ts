import { expect, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { jobPoolCircleProvider } from '~/features/job_pool/jobPoolProviders';
import { startSession } from '~/testing/session';
import { quoteNewCountProvider, quoteRequestsProvider } from './quoteRequestProviders';

const LOGINS = { owner: '05321112233', accounting: '05369990011' };

async function start(login?: keyof typeof LOGINS) {
  const session = startSession();
  if (login) await session.container.read(authControllerProvider.controller).login(LOGINS[login], 'ravelo123');
  const asked = () => session.world.requests.filter(({ path }) => /quote-requests|job-pool/.test(path)).length;
  return { ...session, asked };
}

test('without a workshop, or the right, nobody is asked for new requests', async () => {
  const nobody = await start();
  expect(await nobody.container.read(quoteNewCountProvider.future)).toBe(0);
  expect(await nobody.container.read(quoteRequestsProvider('won').future)).toEqual({ items: [] });
  expect(await nobody.container.read(jobPoolCircleProvider.future)).toMatchObject({ enabled: true, circle: [] });
  const cashier = await start('accounting');
  expect(await cashier.container.read(quoteNewCountProvider.future)).toBe(0);
  expect([nobody.asked(), cashier.asked()]).toEqual([0, 0]);
});

test('new requests are still counted when nobody can be asked', async () => {
  const { container, network } = await start('owner');
  container.listen(quoteNewCountProvider, () => {});
  const count = await container.read(quoteNewCountProvider.future);
  network.down = true;
  await expect(container.refresh(quoteNewCountProvider)).rejects.toThrow();
  expect([count > 0, container.read(quoteNewCountProvider).value]).toEqual([true, count]);
});
