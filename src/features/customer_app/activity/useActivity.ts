import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import { useCustomerAction } from '../session/useCustomerAction';

/** What a vehicle owner does at workshops. */
export const useActivity = () => useCustomerAction(activityRepositoryProvider);
