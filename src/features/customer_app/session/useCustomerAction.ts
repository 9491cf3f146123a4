import { useEffect, useRef } from 'react';
import type { Provider } from '~/core/container';
import { isRefusal } from '~/core/data/CreateOnce';
import { bumpDataVersion } from '~/core/data/dataVersion';
import type { SaveOptions } from '~/core/data/Saver';
import { useSave } from '~/core/data/useSave';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { withCustomerToken } from './withCustomerToken';

const hasStatus = (error: unknown, ...statuses: number[]) =>
  error instanceof CustomerApiException && statuses.includes(error.statusCode ?? 0);

/** Somebody else, or another phone, has been there first: what the page shows is no longer so. */
export const isOutdated = (error: unknown): boolean =>
  hasStatus(error, 404, 409) || (error instanceof CustomerApiException && error.code === 'not_found');

/**
 * What a vehicle owner does. How it ended is said even when its page has gone meanwhile, unless it speaks for itself and has
 * no message.
 */
export function useCustomerAction<R>(repository: Provider<R>, reloadsAfter: (error: unknown) => boolean = isOutdated) {
  const context = useAppContext();
  const { saving, save } = useSave();
  const isUnsure = useRef(false);
  // What failed without an answer may have been done all the same: whatever lies below will show it.
  useEffect(
    () => () => {
      if (isUnsure.current) bumpDataVersion(context);
    },
    [context],
  );
  const act = <T extends { readonly message: string | undefined }>(
    action: (repository: R, token: string) => Promise<T>,
    options?: SaveOptions<T>,
  ) => {
    const send = async () => {
      const { container } = context;
      const source = container.read(repository);
      try {
        const done = await withCustomerToken(container, (token) => action(source, token));
        isUnsure.current = false;
        if (done.message) showSaveSuccess(context, done.message);
        return done;
      } catch (error) {
        isUnsure.current = !isRefusal(error);
        if (reloadsAfter(error)) bumpDataVersion(context);
        // The page that would say it has gone with the session.
        if (hasStatus(error, 401)) showAppSnack(context, customerErrorText(error), 'error');
        throw error;
      }
    };
    return save(send, { failed: customerErrorText, ...options });
  };
  return { acting: saving, act };
}
