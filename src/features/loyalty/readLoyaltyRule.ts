import { parseInteger } from '~/core/utils/json';
import type { LoyaltyRewardType, LoyaltyRule } from '~/domain/repositories/LoyaltyRepository';
import { parseTrNumber } from './loyaltyNumbers';

interface TypedRule {
  readonly threshold: string;
  readonly rewardType: LoyaltyRewardType;
  readonly value: string;
  readonly cap: string;
  readonly minimum: string;
}

/** Something is written there, but no number: it must not pass for "no limit". */
const isUnreadable = (text: string) => text.trim() !== '' && parseTrNumber(text) === undefined;

/** The rule as it was typed; none while it can't be one. */
export function readLoyaltyRule(typed: TypedRule): LoyaltyRule | undefined {
  const { rewardType, minimum } = typed;
  const cap = rewardType === 'percent' ? typed.cap : '';
  const threshold = parseInteger(typed.threshold.trim()) ?? 0;
  const rewardValue = parseTrNumber(typed.value) ?? 0;
  if (threshold < 2 || threshold > 20 || rewardValue <= 0) return undefined;
  if (isUnreadable(cap) || isUnreadable(minimum)) return undefined;
  return { threshold, rewardType, rewardValue, maxDiscount: parseTrNumber(cap), minOrder: parseTrNumber(minimum) };
}
