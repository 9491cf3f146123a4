import type { Container } from '~/core/container';
import { authControllerProvider } from '../authControllerProvider';

/** What went wrong last, for the screen that tells the user: nobody says the same again later. */
export function takeAuthError(container: Container): string | undefined {
  const controller = container.read(authControllerProvider.controller);
  const { error, ...rest } = controller.state;
  if (error !== undefined) controller.state = rest;
  return error;
}
