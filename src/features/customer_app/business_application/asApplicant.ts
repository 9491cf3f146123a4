import { businessApplicationRepositoryProvider } from '~/data/providers/businessApplicationRepositoryProvider';
import { asCustomerOf } from '../session/asCustomerOf';

export const asApplicant = asCustomerOf(businessApplicationRepositoryProvider);
