import { expect, test } from 'vitest';
import { resolveIntakeZone } from './IntakeDamageZone';
import { intakeWarningLightsLine } from './intakeWarningLights';

test.each([
  ['kaput', undefined, 'kaput'],
  ['Kaput', undefined, undefined],
  ['unknown', 'SAĞ ÖN KAPI', 'sag_on_kapi'],
  [undefined, 'bagaj-kapagi', 'bagaj'],
  [undefined, 'çamurluk', undefined],
  [undefined, ' ', undefined],
])('the damage zone "%s", called "%s", is %s', (key, label, zone) => {
  expect(resolveIntakeZone(key, label)?.key).toBe(zone);
});

test.each([
  [[], undefined],
  [['engine', 'abs'], 'Yanan lambalar: Motor arıza, ABS — kontrol edin'],
  [['new_light', 'toString'], 'Yanan lambalar: Diğer uyarı — kontrol edin'],
])('the warning lights %j give the line "%s"', (keys, line) => {
  expect(intakeWarningLightsLine(keys)).toBe(line);
});
