import { bumpDataVersion } from '~/core/data/dataVersion';
import type { SaveOptions } from '~/core/data/Saver';
import { useSave } from '~/core/data/useSave';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { showSaveSuccess } from '~/core/widgets/showAppSnack';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import type { ActivityRepository } from '~/domain/repositories/ActivityRepository';
import { withCustomerToken } from '../session/withCustomerToken';
import { isSlotGone } from './bookingCalendar';

/** The workshop, or another phone, has been there first: what the page shows is no longer so. */
const isOutdated = (error: unknown) =>
  isSlotGone(error) || (error instanceof CustomerApiException && [404, 409].includes(error.statusCode ?? 0));

/** What a vehicle owner does at workshops. How it ended is said even when its page has gone meanwhile. */
export function useActivity() {
  const context = useAppContext();
  const { saving, save } = useSave();
  const act = <T extends { readonly message: string }>(
    action: (activity: ActivityRepository, token: string) => Promise<T>,
    options?: SaveOptions<T>,
  ) => {
    const send = async () => {
      const { container } = context;
      const activity = container.read(activityRepositoryProvider);
      try {
        const done = await withCustomerToken(container, (token) => action(activity, token));
        showSaveSuccess(context, done.message);
        return done;
      } catch (error) {
        if (isOutdated(error)) bumpDataVersion(context);
        throw error;
      }
    };
    return save(send, { failed: customerErrorText, alwaysTellFailure: true, ...options });
  };
  return { acting: saving, act };
}
