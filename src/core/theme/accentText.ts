import { type Brightness, RaveloTokens, rvTokens, type ThemeColor, type TokenName } from './RaveloTokens';
import { type AccentColor, SignalColor } from './SignalColor';

const textTones: Readonly<Record<SignalColor, TokenName>> = {
  [SignalColor.orange]: 'accentStrong',
  [SignalColor.deepOrange]: 'accentStrong',
  [SignalColor.amber]: 'warningText',
  [SignalColor.green]: 'successText',
  [SignalColor.red]: 'dangerText',
  [SignalColor.darkRed]: 'dangerText',
  [SignalColor.blue]: 'infoText',
  [SignalColor.slate]: 'textMuted',
  [SignalColor.whatsApp]: 'successText',
};

/** The readable text tone of a signal colour under one brightness. */
export function accentTextFor(colour: SignalColor, brightness: Brightness): string {
  return RaveloTokens[brightness][textTones[colour]];
}

/** A signal colour's readable tone, which follows the theme by itself. One that does so already stays as it is. */
export function accentText(colour: AccentColor): ThemeColor {
  return colour in textTones ? rvTokens[textTones[colour as SignalColor]] : (colour as ThemeColor);
}
