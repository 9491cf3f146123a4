import { expect, test } from 'vitest';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { appModeProvider } from './appModeProvider';

test.each([
  ['customer', 'customer'],
  ['Customer', undefined],
  [undefined, undefined],
])('a start after "%s" was stored begins as %s', async (stored, mode) => {
  const { container, phone } = startSession();
  if (stored) phone.preferences.entries.set('ravelo_app_mode', stored);
  expect(container.read(appModeProvider).ready).toBe(false);
  await expect.poll(() => container.read(appModeProvider)).toEqual({ ready: true, mode });
});

test('a choice during the start counts at once, and holds against the stored one and a full store', async () => {
  const { container, phone } = startSession();
  phone.preferences.entries.set('ravelo_app_mode', 'business');
  phone.preferences.set = () => Promise.reject(new Error('full'));
  const controller = container.read(appModeProvider.controller);
  const stored = controller.set('customer');
  expect(controller.state).toEqual({ ready: true, mode: 'customer' });
  await stored;
  await settled();
  expect(controller.state.mode).toBe('customer');
});

test.each([
  ['/m', true],
  ['/m/garaj', true],
  ['/marketplace', false],
  ['/', false],
])('%s belongs to the customers: %s', (path, expected) => {
  expect(isCustomerPath(path)).toBe(expected);
});
