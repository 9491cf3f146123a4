import type { Container } from '~/core/container';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';

/** Whose work the page with this path is: each side of the app has a session of its own. */
export const pageOwner = (container: Container, path: string): number | string | undefined =>
  isCustomerPath(path) ? container.read(customerSessionProvider).account?.id : container.read(memberProvider);
