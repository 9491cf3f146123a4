import type { LoyaltyRewardType, LoyaltyRule } from '~/domain/repositories/LoyaltyRepository';
import { numbers } from '~/ui/form/numbers';
import { parseTrNumber } from './loyaltyNumbers';

interface TypedRule {
  readonly threshold: string;
  readonly rewardType: LoyaltyRewardType;
  readonly value: string;
  readonly cap: string;
  readonly minimum: string;
}

/** For a field that may stay empty. What is written there and is no amount must not pass for "no limit". */
export const checkLimit = (text: string): string | undefined =>
  text.trim() === '' || (parseTrNumber(text) ?? -1) >= 0 ? undefined : 'Geçerli bir tutar girin';

/** The rule as it was typed; none while it can't be one. */
export function readLoyaltyRule(typed: TypedRule): LoyaltyRule | undefined {
  const { rewardType, minimum } = typed;
  const isPercent = rewardType === 'percent';
  const cap = isPercent ? typed.cap : '';
  const threshold = numbers.whole.read(typed.threshold) ?? 0;
  const rewardValue = (isPercent ? numbers.quantity.read : parseTrNumber)(typed.value) ?? 0;
  if (threshold < 2 || threshold > 20 || rewardValue <= 0) return undefined;
  if (checkLimit(cap) || checkLimit(minimum)) return undefined;
  return { threshold, rewardType, rewardValue, maxDiscount: parseTrNumber(cap), minOrder: parseTrNumber(minimum) };
}
