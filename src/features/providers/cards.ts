import { provider } from '~/core/container';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

/** Whether the platform offers the workshop cards: without it, nothing in the app speaks of them. */
export const cardProgramEnabledProvider = provider((ref) => ref.watch(currentBusinessProvider)?.cardProgram === true, {
  name: 'cardProgramEnabled',
});
