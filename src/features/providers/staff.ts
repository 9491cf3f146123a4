/*
 * Loads the workshop's users and the state of the shifts.
 */
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { userRepositoryProvider } from '~/data/providers/userRepositoryProvider';
import { openData, workshopData } from './serverData';

export const usersProvider = workshopData(
  'users',
  userRepositoryProvider,
  (users, businessId) => users.getUsers(businessId),
  [],
);

/**
 * Asked for with or without a workshop, as are the live shifts; the users need a business id.
 */
export const myShiftStatusProvider = openData('myShiftStatus', shiftRepositoryProvider, (shifts) =>
  shifts.getMyStatus(),
);

export const liveShiftsProvider = openData('liveShifts', shiftRepositoryProvider, (shifts) => shifts.getLive());
