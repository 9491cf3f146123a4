/*
 * Notes the sign-in among the day's steps, then logs the owner in and hands over the session. A
 * CustomerApiException in either step leads to a pause and a new login; when the tries run out,
 * GaveUp is thrown.
 */
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { GaveUp, type Page } from './Page';

const MOST_TRIES = 4;

/** The phone is lent to a vehicle owner; the staff's session stays open beside theirs. */
export async function signInVehicleOwner(page: Page, email: string): Promise<void> {
  page.day.note(`${email} signs in as a vehicle owner`);
  for (let tries = 1; tries < MOST_TRIES; tries++) {
    try {
      const session = await page.read(customerAccountRepositoryProvider).login(email, 'ravelo123');
      await page.read(customerSessionProvider.controller).signIn(session);
      return;
    } catch (error) {
      // Any other error ends the tries at once and reaches the caller.
      if (!(error instanceof CustomerApiException)) throw error;
    }
    await page.pause(2, 10);
  }
  throw new GaveUp();
}
