/*
 * Turns two monthly amounts into a signed label and a colour.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';

interface Growth {
  readonly label: string;
  readonly color: AccentColor;
}

/** How an amount compares with the one of the month before: "+₺150 (%15)". */
export function growth(current: number | undefined, previous: number | undefined): Growth {
  const isKnown = current !== undefined && previous !== undefined;
  // A previous amount of 0 or less cannot serve as the base of a percentage, so no share is worked
  // out.
  if (!isKnown || previous <= 0) {
    return { label: isKnown && current > 0 ? 'geçen ay veri yok' : '—', color: rvTokens.textSecondary };
  }
  const difference = Math.abs(sumOf([current, -previous]));
  // From 800 to 600 the difference is 200 and the share 25, shown with a minus in red; equal
  // amounts count as growth of 0.
  const share = Math.round((difference / previous) * 100);
  const hasGrown = current >= previous;
  return {
    label: `${hasGrown ? '+' : '−'}${FormatUtils.tl(difference)} (%${share})`,
    color: hasGrown ? SignalColor.green : SignalColor.red,
  };
}
