import { expect, test } from 'vitest';
import { BODY_PANELS } from './catalog/panels';
import { kDamageMapCodes, supportsDamageMap } from './damageMap';

test('the drawing has every panel that the forms ask for, and takes eight of them', () => {
  const codes = BODY_PANELS.map(({ value }) => value);
  expect([...kDamageMapCodes]).toEqual(codes);
  expect([8, 7].map((count) => supportsDamageMap([...codes.slice(0, count), 'sol_podye']))).toEqual([true, false]);
});
