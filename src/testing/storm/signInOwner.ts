/*
 * Logs a vehicle owner in and hands the session to the customer session's controller. After a
 * CustomerApiException it pauses and tries both steps again; when the tries run out, it throws
 * GaveUp.
 */
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { GaveUp, type Page } from './Page';

const MOST_TRIES = 4;

/** A vehicle owner signs in on the phone, beside the staff. */
export async function signInOwner(page: Page, email: string): Promise<void> {
  for (let tries = 1; tries < MOST_TRIES; tries++) {
    try {
      const session = await page.read(customerAccountRepositoryProvider).login(email, 'ravelo123');
      await page.read(customerSessionProvider.controller).signIn(session);
      return;
    } catch (error) {
      // Any other error goes straight to the caller instead of being retried.
      if (!(error instanceof CustomerApiException)) throw error;
    }
    await page.pause(2, 10);
  }
  throw new GaveUp();
}
