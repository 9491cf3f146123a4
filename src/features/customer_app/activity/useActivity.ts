import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import { isOutdated, useCustomerAction } from '../session/useCustomerAction';
import { isSlotGone } from './bookingCalendar';

/** What a vehicle owner does at workshops. */
export const useActivity = () =>
  useCustomerAction(activityRepositoryProvider, (error) => isSlotGone(error) || isOutdated(error));
