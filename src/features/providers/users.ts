/*
 * Loads the users of the signed-in workshop by its business id.
 */
import { userRepositoryProvider } from '~/data/providers/userRepositoryProvider';
import { workshopData } from './serverData';

export const usersProvider = workshopData(
  'users',
  userRepositoryProvider,
  (users, businessId) => users.getUsers(businessId),
  [],
);
