import { stateProvider } from '~/core/container';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';

/** Who the member is to the support chat, as long as his session lasts; none before a chat has begun. */
export const liveChatTokenProvider = stateProvider<string | undefined>(
  (ref) => {
    ref.watch(authControllerProvider, AuthState.memberOf);
    return undefined;
  },
  { name: 'liveChatToken', autoDispose: false },
);
