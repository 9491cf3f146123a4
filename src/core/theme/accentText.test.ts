/*
 * Checks that signal colours resolve to concrete tones and that token sets blend colour by colour.
 */
import { expect, test } from 'vitest';
import { accentTextFor } from './accentText';
import { RaveloTokens } from './RaveloTokens';
import { SignalColor } from './SignalColor';

test('a signal colour has a readable tone for each brightness', () => {
  const tones = (['light', 'dark'] as const).map((brightness) => accentTextFor(SignalColor.orange, brightness));
  expect(tones).toEqual(['#C2410C', '#FDBA74']);
});

// Halfway, red is (255 + 18) / 2 = 136.5, rounded to 137, which is 89 in hex. Without a second set
// the first is kept.
test('a set between two others mixes each colour, and ends at the other one', () => {
  const { light, dark, lerp } = RaveloTokens;
  expect([lerp(light, dark, 0), lerp(light, dark, 1), lerp(light, undefined, 1)]).toEqual([light, dark, light]);
  // From #FFFFFF to #121A2B.
  expect(lerp(light, dark, 0.5).surface).toBe('#898D95');
});
