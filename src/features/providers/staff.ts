import { type FutureProvider, futureProvider } from '~/core/container';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { userRepositoryProvider } from '~/data/providers/userRepositoryProvider';
import type { User } from '~/domain/entities/User';
import { dataVersionProvider, requireBusinessId } from './dataVersion';
import { openData } from './openData';

export const usersProvider: FutureProvider<User[]> = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    const businessId = requireBusinessId(ref);
    return businessId ? ref.watch(userRepositoryProvider).getUsers(businessId) : [];
  },
  { name: 'users' },
);

export const myShiftStatusProvider = openData('myShiftStatus', shiftRepositoryProvider, (shifts) =>
  shifts.getMyStatus(),
);

export const liveShiftsProvider = openData('liveShifts', shiftRepositoryProvider, (shifts) => shifts.getLive());
