import { enumTable } from '~/core/utils/enums';

/** What customers read about a closed day. */
export const ClosureReason = enumTable({
  holiday: 'Tatil',
  religiousHoliday: 'Bayram tatili',
  renovation: 'Tadilat',
  other: 'Kapalı',
});
export type ClosureReason = keyof typeof ClosureReason;
