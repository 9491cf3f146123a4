import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import { asCustomerOf } from '../session/asCustomerOf';

/** What `useGarage` does for a button, for what has to remember its attempts. */
export const inGarage = asCustomerOf(garageRepositoryProvider);
