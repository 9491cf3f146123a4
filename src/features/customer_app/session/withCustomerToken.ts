import type { Container } from '~/core/container';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { customerSessionProvider } from './customerSessionProvider';

export const SIGN_IN_FIRST = 'Bu işlem için giriş yapmalısın.';

/**
 * Does something in the vehicle owner's name. A session that the server no longer knows ends here, and new legal texts
 * are noted; the failure goes on to whoever asked. Where a password is asked for, `orLocked`: too many wrong ones end
 * the session as well.
 */
export async function withCustomerToken<T>(
  container: Pick<Container, 'read'>,
  action: (token: string) => Promise<T>,
  { orLocked = false } = {},
): Promise<T> {
  const session = container.read(customerSessionProvider.controller);
  const { token } = session;
  if (!token) throw new CustomerApiException(SIGN_IN_FIRST, { statusCode: 401 });
  try {
    return await action(token);
  } catch (error) {
    if (error instanceof CustomerApiException && token === session.token) {
      if (orLocked ? error.sessionClosed : error.statusCode === 401) await session.clear(token);
      else if (error.needsLegal) session.markLegalPending();
    }
    throw error;
  }
}
