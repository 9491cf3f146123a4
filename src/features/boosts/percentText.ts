/*
 * Writes a percentage the Turkish way, with the sign in front.
 */
import { turkishNumber } from '~/core/utils/turkishNumber';

const upToTwoDecimals = turkishNumber({ most: 2 });

/** "%12,5": two decimals at most. */
export const percentText = (percent: number): string => `%${upToTwoDecimals(percent)}`;
