import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { openData } from '~/features/providers/serverData';

export const myShiftStatusProvider = openData('myShiftStatus', shiftRepositoryProvider, (shifts) =>
  shifts.getMyStatus(),
);

export const liveShiftsProvider = openData('liveShifts', shiftRepositoryProvider, (shifts) => shifts.getLive());
