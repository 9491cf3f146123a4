/*
 * Feeds made-up dashboards to the extractor and compares the number it picks, or none. Boxes are
 * 150 wide and 40 high. Neighbours in a row lie 50 apart, within the reach of a label (3 × 40),
 * and rows lie 60 apart, which is just near enough for a caption (1.5 × 40). Changing these
 * distances changes what the cases test.
 */
import { expect, test } from 'vitest';
import type { OcrLine } from '~/core/reading/OcrLine';
import { OdometerExtractor } from './OdometerExtractor';

/** One below the other; what is parted by "|" stands in one row. */
const dashboard = (...rows: string[]): OcrLine[] =>
  rows.flatMap((row, y) =>
    row.split('|').map((text, x) => ({
      text,
      box: { left: 200 * x, top: 100 * y, right: 200 * x + 150, bottom: 100 * y + 40 },
    })),
  );

// Unnamed numbers need a tenfold lead: 123456 beats 5000, but not 50000, as 10 × 50000 is more.
// Named ones come first, so 1000 and 2000 contradict each other and 123456 is not even considered.
test.each<[string, string[], number | undefined]>([
  ['a number with its unit', ['123.456 km'], 123_456],
  ['one without a blank', ['87654KM'], 87_654],
  ['one beside its name, with a blank for the thousands', ['ODO 45 678'], 45_678],
  ['a Turkish name in small letters', ['Toplam 123.456 km'], 123_456],
  ['a low one, when it is named', ['ODO 12'], 12],
  ['a number with its unit written apart', ['123456|km'], 123_456],
  ['a name written apart', ['Odo|312'], 312],
  ['a long number alone', ['123456'], 123_456],
  ['a short number alone', ['5600'], undefined],
  ['a low one with its unit', ['850 km'], undefined],
  ['a trip beside the total', ['TRIP A|412.3', 'ODO|98.765 km'], 98_765],
  ['a trip that is written apart from its number', ['TRIP|45678'], undefined],
  ['what is left until the next service', ['Bakıma kalan', '12.000 km'], undefined],
  ['the total below the name of something else', ['TRIP A', 'ODO 98.765 km'], 98_765],
  ['all that is no odometer', ['90 km/h', '2.500 RPM', '12:45', '-5°C', '85%', 'AVG 6.5 L/100', 'x1000'], undefined],
  ['the range beside a far larger number', ['123456', '5000 km'], 123_456],
  ['two numbers that may both be it', ['123456', '50000'], undefined],
  ['two named ones', ['ODO 1000', 'TOTAL 2000', '123456'], undefined],
  ['one named twice', ['ODO 1000', 'TOTAL 1000'], 1000],
  ['more than any car has run', ['ODO 123 456 789', '3000000 km'], undefined],
  ['a Turkish word for the trip', ['Günlük 34567'], undefined],
])('%s: %j', (_, rows, reading) => {
  expect(OdometerExtractor.extract(dashboard(...rows))).toBe(reading);
});
