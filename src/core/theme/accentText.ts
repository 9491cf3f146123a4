import { type Brightness, RaveloTokens, rvTokens, type TokenName } from './RaveloTokens';

const textTones: Readonly<Record<string, TokenName>> = {
  '#F97316': 'accentStrong',
  '#EA580C': 'accentStrong',
  '#16A34A': 'successText',
  '#F59E0B': 'warningText',
  '#DC2626': 'dangerText',
  '#2563EB': 'infoText',
  '#64748B': 'textMuted',
};

/** The readable text tone of a signal colour under one brightness; any other colour stays as it is. */
export function accentTextFor(colour: string, brightness: Brightness): string {
  const tone = textTones[colour.toUpperCase()];
  return tone ? RaveloTokens[brightness][tone] : colour;
}

/** The same as a CSS colour that follows the theme by itself. */
export function accentText(colour: string): string {
  const tone = textTones[colour.toUpperCase()];
  return tone ? rvTokens[tone] : colour;
}
