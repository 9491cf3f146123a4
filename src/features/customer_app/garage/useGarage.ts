import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import { useCustomerAction } from '../session/useCustomerAction';

/** What a vehicle owner does in the garage. */
export const useGarage = () => useCustomerAction(garageRepositoryProvider);
