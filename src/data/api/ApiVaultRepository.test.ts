import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiVaultRepository } from './ApiVaultRepository';

test('the back of a paper that never arrived is not said to be stored because its front is', async () => {
  const { world, network } = startSession();
  const { token } = await new ApiCustomerAccountRepository().login('zeynep@example.com', 'ravelo123');
  const vault = new ApiVaultRepository();
  const add = (side: string) => {
    const address = URL.createObjectURL(new Blob([side], { type: 'image/jpeg' }));
    return vault.upload(token, { address, kind: 'invoice', isPdf: false });
  };
  const before = world.papers.length;
  await add('front');
  network.intercept = ({ method }) => {
    if (method === 'POST') throw new TypeError('Failed to fetch');
    return undefined;
  };
  await expect(add('back')).rejects.toMatchObject({ code: 'network' });
  network.intercept = undefined;
  await add('back');
  expect(world.papers).toHaveLength(before + 2);
});
