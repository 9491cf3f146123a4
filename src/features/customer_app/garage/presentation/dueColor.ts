import { rvTokens } from '~/core/theme/RaveloTokens';

const COLORS = new Map<string, string>([
  ['past', rvTokens.dangerText],
  ['today', rvTokens.dangerText],
  ['soon', rvTokens.warningText],
  ['done', rvTokens.successText],
]);

/** How near something is, as the server judges it. */
export const dueColor = (state: string): string => COLORS.get(state) ?? rvTokens.textSecondary;
