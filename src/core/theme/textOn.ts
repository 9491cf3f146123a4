import { rvTokens } from './RaveloTokens';
import type { AccentColor } from './SignalColor';

/** From 0 to 1. */
function luminance(colour: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const share = Number.parseInt(colour.slice(at, at + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/**
 * The colour of letters on a solid ground: ink where that is bright, else white. Style sheets could work it out as well,
 * but not on older phones.
 */
export function textOn(ground: AccentColor, brightFrom = 0.2): string {
  // One that the theme keeps readable on its surface: the surface is readable on it.
  if (!ground.startsWith('#')) return rvTokens.surface;
  return luminance(ground) > brightFrom ? rvTokens.ink : 'white';
}
