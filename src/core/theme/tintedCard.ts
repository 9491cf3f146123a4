import { rvTokens } from './RaveloTokens';
import type { AccentColor } from './SignalColor';

/** The ground of a card that is tinted with a colour; `opacity` from 0 to 1. */
export function tintedCard(colour: AccentColor, opacity: number): string {
  return `color-mix(in srgb, ${colour} ${opacity * 100}%, ${rvTokens.surface})`;
}
