import { stateProvider } from '~/core/container';

/** Who the person is to the support chat, as long as the app runs; none before a chat has begun. */
export const liveChatTokenProvider = stateProvider<string | undefined>(() => undefined, { name: 'liveChatToken' });
