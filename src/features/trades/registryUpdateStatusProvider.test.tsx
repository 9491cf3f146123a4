/*
 * Runs the status provider in a test session against a canned reply of the server, and once with
 * the network down.
 */
import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { registryUpdateStatusProvider } from './registryUpdateStatusProvider';

// Equal or older numbers need no update. The text '2' is not converted to a number, so it ends as
// 'unknown'.
test.each([
  [0, 'upToDate'],
  [1, 'upToDate'],
  [2, 'updateSuggested'],
  ['2', 'unknown'],
])('the packaged trades are number 1, the newest are %j: %s', async (registry_version, expected) => {
  const { container, network } = startSession();
  network.intercept = () => Response.json({ registry_version });
  expect(await container.read(registryUpdateStatusProvider.future)).toBe(expected);
});

test('without a connection nothing is suggested', async () => {
  const { container, network } = startSession();
  network.down = true;
  expect(await container.read(registryUpdateStatusProvider.future)).toBe('unknown');
});
