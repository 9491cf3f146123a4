/*
 * Sends targets through the gate's address and back: packed, parsed as a location, then read out
 * again. Places inside the app must return unchanged, and the rest must end at the dashboard.
 */
import { expect, test } from 'vitest';
import { parseLocation } from '~/core/router/AppLocation';
import { legalGateLocation, legalGateReturnTo } from './legalGateLocation';

// The first target is already encoded and must survive a second encoding. The others only begin
// like a refused path.
test.each([['/orders/12?tab=parts&q=%C4%B1+a'], ['/legal-docs/terms'], ['/loginx']])(
  '%s is returned to as it was',
  (target) => {
    expect(legalGateReturnTo(parseLocation(legalGateLocation(target)))).toBe(target);
  },
);

// "/?q=1" is refused because its path is empty once the last slash is cut off.
test.each([
  [''],
  ['orders'],
  ['//evil.example'],
  ['https://evil.example'],
  ['/\\evil.example'],
  ['/\t/evil.example'],
  ['/\n/evil.example'],
  ['/?q=1'],
  ['/legal?from=%2Forders'],
  ['/legal/'],
  ['/login'],
  ['/splash'],
])('%j leads to the dashboard', (target) => {
  expect(legalGateReturnTo(parseLocation(legalGateLocation(target)))).toBe('/dashboard');
});

test('without a target the dashboard follows', () => {
  expect(legalGateReturnTo(parseLocation('/legal'))).toBe('/dashboard');
});
