import { expect, test } from 'vitest';
import { accentTextFor } from './accentText';
import { RaveloTokens } from './RaveloTokens';

test.each([
  ['#F97316', '#C2410C', '#FDBA74'],
  ['#2563eb', '#2563EB', '#93C5FD'],
  ['#0F172A', '#0F172A', '#0F172A'],
])('the readable tone of %s is %s on light and %s on dark', (colour, light, dark) => {
  expect([accentTextFor(colour, 'light'), accentTextFor(colour, 'dark')]).toEqual([light, dark]);
});

test('a set between two others mixes each colour, and ends at the other one', () => {
  const { light, dark, lerp } = RaveloTokens;
  expect([lerp(light, dark, 0), lerp(light, dark, 1), lerp(light, undefined, 1)]).toEqual([light, dark, light]);
  // From #FFFFFF to #121A2B.
  expect(lerp(light, dark, 0.5).surface).toBe('#898D95');
});
