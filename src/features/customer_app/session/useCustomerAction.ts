import { useState } from 'react';
import type { Provider } from '~/core/container';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import type { SaveOptions } from '~/ui/saving/Saver';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { asCustomerOf } from './asCustomerOf';
import { customerIdProvider } from './customerSessionProvider';
import { signInAbove } from './signInAbove';
import { SIGN_IN_FIRST } from './withCustomerToken';

/**
 * What a vehicle owner does. How it ended is said even when its page has gone meanwhile, unless it speaks for itself
 * and has no message.
 */
export function useCustomerAction<R>(repository: Provider<R>) {
  const context = useAppContext();
  const [owner] = useState(() => context.container.read(customerIdProvider));
  const { saving, save } = useSave();
  const act = <T extends { readonly message: string | undefined }>(
    action: (repository: R, token: string) => Promise<T>,
    options?: SaveOptions<T>,
  ) => {
    const send = async () => {
      const { container } = context;
      try {
        const done = await asCustomerOf(repository)(container, action);
        if (done.message) showSaveSuccess(context, done.message);
        return done;
      } catch (error) {
        // The page that would say it has gone with the session.
        if (error instanceof CustomerApiException && error.statusCode === 401) {
          showAppSnack(context, SIGN_IN_FIRST, 'error');
          void signInAbove(context, owner);
        }
        throw error;
      }
    };
    return save(send, { failed: customerErrorText, ...options });
  };
  return { acting: saving, act };
}
