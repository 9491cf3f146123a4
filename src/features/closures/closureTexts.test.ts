import { expect, test } from 'vitest';
import { closureRangeLabel, closureRequestsWarning } from './closureTexts';

test.each([
  ['2025-03-05', '2025-03-05', '5 Mart'],
  ['2025-03-05', '2025-03-07', '5-7 Mart'],
  ['2025-04-30', '2025-05-02', '30 Nisan-2 Mayıs'],
  ['2025-12-31', '2026-01-02', '31 Aralık 2025-2 Ocak 2026'],
  ['2025-03-05', '2026-03-05', '5 Mart 2025-5 Mart 2026'],
])('closed from %s to %s: %s', (start, end, label) => {
  expect(closureRangeLabel(Temporal.PlainDate.from(start), Temporal.PlainDate.from(end))).toBe(label);
});

test('a warning needs somebody to warn about', () => {
  expect([undefined, 0].map(closureRequestsWarning)).toEqual([undefined, undefined]);
  expect(closureRequestsWarning(3)).toContain(' 3 randevu talebi var.');
});
