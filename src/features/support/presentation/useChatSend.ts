import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { useSave } from '~/ui/saving/useSave';
import type { LiveChat } from '../LiveChat';

/** Sends something of the chat's. The page says itself what went wrong, as long as somebody is there to read it. */
export function useChatSend(chat: LiveChat) {
  const { save } = useSave();
  return (send: () => Promise<void>) => {
    const sendOrFail = async () => {
      await send();
      const problem = chat.state.formError ?? chat.state.chatError;
      if (problem) throw new MessageError(problem);
    };
    void save(sendOrFail, { changesData: false, failed: errorText, onFailed: () => {} });
  };
}
