import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiVaultRepository } from './ApiVaultRepository';

test('neither side of a paper passes for the other one after it never arrived', async () => {
  const { world, network } = startSession();
  const { token } = await new ApiCustomerAccountRepository().login('zeynep@example.com', 'ravelo123');
  const vault = new ApiVaultRepository();
  const add = (side: string) => {
    const address = URL.createObjectURL(new Blob([side], { type: 'image/jpeg' }));
    return vault.upload(token, { address, kind: 'invoice', isPdf: false });
  };
  const loses = async (side: string) => {
    network.intercept = ({ method }) => {
      if (method === 'POST') throw new TypeError('Failed to fetch');
      return undefined;
    };
    await expect(add(side)).rejects.toMatchObject({ code: 'network' });
    network.intercept = undefined;
  };
  const before = world.papers.length;
  await loses('front');
  await add('back');
  await add('front');
  expect(world.papers).toHaveLength(before + 2);
  await loses('next back');
  await add('next back');
  expect(world.papers).toHaveLength(before + 3);
});
