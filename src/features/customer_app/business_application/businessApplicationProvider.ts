import { businessApplicationRepositoryProvider } from '~/data/providers/businessApplicationRepositoryProvider';
import type { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import { customerDataOr } from '../session/customerData';

/** How far the application for a workshop's account has come; none without an account, or while none are taken. */
export const businessApplicationProvider = customerDataOr(
  'businessApplication',
  businessApplicationRepositoryProvider,
  (applications, token): Promise<BusinessApplicationState | undefined> => applications.status(token),
  undefined,
);
