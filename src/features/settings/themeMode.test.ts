/*
 * Follows one phone through a staff login, a customer session and a logout, and checks after each
 * step whose theme counts and under which key it is stored.
 */
import { expect, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { themeModeProvider } from './themeMode';

test('the theme belongs to the person, and the old common one to the first who signs in', async () => {
  const { container, phone } = startSession();
  phone.preferences.entries.set('appearance.themeMode', 'dark');
  const auth = container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state.initializing).toBe(false);
  const theme = () => container.read(themeModeProvider);
  await container.read(themeModeProvider.controller).setMode('dark');
  // With nobody signed in `setMode` stores nothing, and the common "dark" is not applied either.
  expect(theme()).toBe('light');

  await auth.login('kemal@aydinoto.example', 'ravelo123');
  theme();
  await expect.poll(theme).toBe('dark');
  const themes = () => [...phone.preferences.entries].filter(([key]) => key.startsWith('appearance'));
  // The common key is gone: its value was moved to the first account, not copied.
  expect(themes()).toEqual([['appearance.themeMode.b:1', 'dark']]);

  auth.setBusiness({ ...auth.state.business! });
  const customer = { id: 12, name: '', email: '', pending: [] };
  container.read(customerSessionProvider.controller).state = {
    account: customer,
    loading: false,
    legalPending: false,
    unread: false,
  };
  // The customer is signed in too, but the staff account goes first.
  expect(theme()).toBe('dark');
  await auth.logout();
  await settled();
  // Customer 12 has no theme of their own, and the common one has already been given away.
  expect(theme()).toBe('light');
  await container.read(themeModeProvider.controller).setMode('system');
  expect(themes()).toContainEqual(['appearance.themeMode.c:12', 'system']);
});
