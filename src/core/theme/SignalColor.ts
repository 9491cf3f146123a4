import type { ThemeColor } from './RaveloTokens';

/**
 * The colours that mean something, the same in either theme. Icons, dots and solid grounds take them as they are; text
 * takes the readable tone that `accentText` has for each. An enum, so that none goes by its number.
 */
export enum SignalColor {
  orange = '#F97316',
  deepOrange = '#EA580C',
  amber = '#F59E0B',
  green = '#16A34A',
  red = '#DC2626',
  darkRed = '#B91C1C',
  blue = '#2563EB',
  slate = '#64748B',
  whatsApp = '#25D366',
}

/** A signal colour, or one that the theme itself keeps readable. */
export type AccentColor = SignalColor | ThemeColor;
