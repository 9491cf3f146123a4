/*
 * Reads and changes the settings of the signed-in vehicle owner. The two providers load through
 * `customerData`, so they follow the owner and load anew after writes. Changes go through
 * `inAccount`, which supplies the token, and `changeAccount` then has the session read the account
 * again.
 */
import type { Container } from '~/core/container';
import { customerSettingsRepositoryProvider } from '~/data/providers/customerSettingsRepositoryProvider';
import type { CustomerSettingsRepository } from '~/domain/repositories/CustomerSettingsRepository';
import { asCustomerOf } from '../session/asCustomerOf';
import { customerData } from '../session/customerData';
import { customerSessionProvider } from '../session/customerSessionProvider';

export const emailPrefsProvider = customerData('emailPrefs', customerSettingsRepositoryProvider, (settings, token) =>
  settings.emailPrefs(token),
);

export const identitiesProvider = customerData('identities', customerSettingsRepositoryProvider, (settings, token) =>
  settings.identities(token),
);

/**
 * With `orLocked`, a 401 alone does not end the session, only an error marked `sessionClosed`: a
 * mistyped password need not sign the owner out.
 */
export const inAccount = asCustomerOf(customerSettingsRepositoryProvider, { orLocked: true });

/** Does something that changes the account itself, which every page then shows. */
export async function changeAccount<T>(
  container: Pick<Container, 'read'>,
  action: (settings: CustomerSettingsRepository, token: string) => Promise<T>,
): Promise<T> {
  const result = await inAccount(container, action);
  await container.read(customerSessionProvider.controller).refresh();
  return result;
}

/** What the vehicle owner is called, or how to reach them. */
export const changeProfile = (container: Container, profile: { name?: string; phone?: string }): Promise<void> =>
  changeAccount(container, async (settings, token) => {
    const account = await settings.updateProfile(token, profile);
    // Comes before the read in `changeAccount`, so the new details stay even if that read fails.
    container.read(customerSessionProvider.controller).changed(account);
  });
