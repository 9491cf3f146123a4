import { type Brightness, RaveloTokens, rvTokens, type ThemeColor, type TokenName } from './RaveloTokens';
import type { AccentColor, SignalColor } from './SignalColor';

const textTones: Readonly<Record<SignalColor, TokenName>> = {
  '#F97316': 'accentStrong',
  '#EA580C': 'accentStrong',
  '#F59E0B': 'warningText',
  '#16A34A': 'successText',
  '#DC2626': 'dangerText',
  '#2563EB': 'infoText',
  '#64748B': 'textMuted',
};

/** The readable text tone of a signal colour under one brightness. */
export function accentTextFor(colour: SignalColor, brightness: Brightness): string {
  return RaveloTokens[brightness][textTones[colour]];
}

/** The same as a colour that follows the theme by itself. One that does so already stays as it is. */
export function accentText(colour: AccentColor): ThemeColor {
  return colour in textTones ? rvTokens[textTones[colour as SignalColor]] : (colour as ThemeColor);
}
