/*
 * Checks the way from lines of text to ranked plates: which lines belong together, how each group
 * is read, and how duplicates, corrections, the guide and the picture's edge affect the order. The
 * geometry behind it is tested here too, both through the finder and directly. Many boxes sit just
 * inside or just outside a limit, so a changed factor shows up as a failing case.
 */
import { expect, test } from 'vitest';
import type { OcrLine } from '~/core/reading/OcrLine';
import type { Rect } from '~/core/utils/Rect';
import { PlateFinder } from './PlateFinder';
import { PlateFinding } from './PlateFinding';
import { PlateGeometry } from './PlateGeometry';

const rect = (left: number, top: number, right: number, bottom: number): Rect => ({ left, top, right, bottom });
const line = (text: string, ...box: Parameters<typeof rect>): OcrLine => ({ text, box: rect(...box) });
const plates = (findings: readonly PlateFinding[]) => findings.map((finding) => finding.reading.plate);

// With a height of 20, the gap in a row may be 30, and the gap between rows 16. The shifted pair
// shares 15 of the narrower line's 80, less than the 24 required; heights of 10 and 23 exceed the
// ratio of 2.2.
test.each([
  ['heights too different', rect(0, 0, 100, 10), rect(0, 12, 100, 35), false],
  ['in one row, 1.5 heights apart', rect(0, 0, 100, 20), rect(130, 0, 200, 20), true],
  ['in one row, further apart', rect(0, 0, 100, 20), rect(131, 0, 200, 20), false],
  ['one above the other', rect(0, 0, 100, 20), rect(10, 30, 90, 50), true],
  ['one above the other, but shifted', rect(0, 0, 100, 20), rect(85, 30, 165, 50), false],
  ['one far above the other', rect(0, 0, 100, 20), rect(10, 37, 90, 57), false],
])('lines that belong together: %s', (_, a, b, expected) => {
  expect([PlateFinder.near(a, b), PlateFinder.near(b, a)]).toEqual([expected, expected]);
});

test('near lines form groups, read left to right and from top to bottom', () => {
  const lines = [
    line('D', 280, 32, 320, 62),
    line('SHOP', 0, 400, 200, 430),
    line('C', 200, 30, 240, 60),
    line(' ', 245, 30, 295, 60),
    line('A', 200, 0, 240, 28),
    line('B', 260, 2, 300, 28),
  ];
  // A is too far from D to be near it and joins through B or C. The blank line is left out, yet
  // the indices still count it.
  expect(PlateFinder.clusters(lines)).toEqual([[4, 5, 2, 0], [1]]);
});

test('every plate in a picture is found once, the surest first', () => {
  const lines = [
    line('06 BOL 345', 100, 100, 300, 140),
    line('34 A8C 123', 100, 150, 300, 190),
    line('OTO GALERI', 100, 600, 300, 620),
    line('B-MW 1234', 600, 100, 900, 160),
    line('06 BOL 345', 600, 500, 640, 508),
  ];
  const findings = PlateFinder.findAll(lines, false);
  // The first two lines form one cluster, so the second plate is found only after the first one's
  // line is set aside. The small repeat of 06BOL345 loses to the larger box.
  expect(plates(findings)).toEqual(['06BOL345', '34ABC123', 'BMW1234']);
  expect(findings[1]).toMatchObject({ box: lines[1]!.box, reading: { lineIndices: [1] } });
  expect(plates(PlateFinder.forPhoto(findings))).toEqual(['06BOL345', '34ABC123']);
  expect(plates(PlateFinder.forPhoto(findings.slice(2)))).toEqual(['BMW1234']);
  expect(PlateFinder.forPhoto([])).toEqual([]);

  const enhanced = PlateFinder.findAll([line('34 ABC 123', 0, 0, 50, 10)], false);
  // The enhanced reading wins despite its smaller box, because fewer corrections count before
  // area.
  const merged = PlateFinder.merge(findings, enhanced);
  expect(plates(merged)).toEqual(['06BOL345', '34ABC123', 'BMW1234']);
  expect(merged[1]!.reading.fixedFrom.size).toBe(0);
});

test('parts of a plate that lie far apart are put together when nothing better is there', () => {
  // The gap of 300 is far over the 30 allowed in a row, so only the extra pass over all lines,
  // made when no finding is strict, can join them.
  const lines = [line('34 ABC', 0, 0, 100, 20), line('123', 400, 0, 450, 20)];
  expect(PlateFinder.findAll(lines, false)[0]).toMatchObject({
    reading: { plate: '34ABC123' },
    box: rect(0, 0, 450, 20),
  });
});

test('a country code counts when it stands where the band of the plate is', () => {
  const plate = line('AB 1234 CD', 100, 100, 300, 140);
  const countryWith = (band: Rect) =>
    PlateFinder.findAll([{ text: 'BG', box: band }, plate], false)[0]?.reading.country;
  expect(countryWith(rect(70, 105, 95, 135))).toBe('BG');
  // So low that it makes no group with the plate.
  expect(countryWith(rect(80, 122, 95, 138))).toBe('BG');
  expect(countryWith(rect(310, 105, 335, 135))).toBeUndefined();

  const beside = (band: Rect) => PlateGeometry.bandBeside(band, plate.box);
  expect(beside(rect(70, 95, 95, 145))).toBe(true);
  // Each fails one limit for a plate 40 high: a height of 80 against 72, a gap of 61 against 60,
  // and a centre at 50 where 80 is the highest allowed.
  expect([rect(70, 80, 95, 160), rect(10, 95, 39, 145), rect(70, 30, 95, 70)].map(beside)).toEqual([
    false,
    false,
    false,
  ]);
});

test('in front of the guide, other plates count only when they are beyond doubt', () => {
  const lines = [
    line('06 BOL 34', 100, 100, 300, 140),
    line('AB 1234 CD', 100, 300, 300, 340),
    line('B-MW 1234', 600, 100, 900, 160),
  ];
  const guide = rect(50, 290, 350, 350);
  expect(plates(PlateFinder.findAll(lines, false, { guide }))).toEqual(['AB1234CD', '06BOL34']);
  expect(PlateFinder.best(lines, guide, undefined, false)).toMatchObject({ inGuide: true });
  // An empty guide counts as none, so the strict plate comes before the foreign one.
  expect(PlateFinder.best(lines, rect(0, 0, 0, 0), undefined, false)?.reading.plate).toBe('06BOL34');
});

test("a plate at the picture's edge may be cut off", () => {
  const image = { width: 1000, height: 500 };
  const strictAt = (box: Rect) =>
    PlateFinding.strict(PlateFinder.findAll([{ text: '34 ABC 123', box }], false, { image })[0]!);
  // The margins are 15 at the sides and 7.5 at top and bottom: 16 is clear of the left one, 10 is
  // not, and 493 is past 492.5.
  expect([rect(16, 100, 300, 140), rect(10, 100, 300, 140), rect(100, 440, 300, 493)].map(strictAt)).toEqual([
    true,
    false,
    false,
  ]);
});

test('the guide on the screen is found again in the picture', () => {
  const view = { width: 400, height: 800 };
  const picture = { width: 720, height: 1280 };
  const rounded = (box: Rect) => [box.left, box.top, box.right, box.bottom].map((edge) => Math.round(edge * 100) / 100);
  const guide = PlateGeometry.guideRect(view, 3.4);
  expect(rounded(guide)).toEqual([32, 286.59, 368, 385.41]);
  expect(rounded(PlateGeometry.guideRect(view, 1.35))).toEqual([32, 211.56, 368, 460.44]);
  // In a wide view the height is capped at 0.4 of 400, which gives 160 instead of 498.
  expect(rounded(PlateGeometry.guideRect({ width: 800, height: 400 }, 1.35))).toEqual([64, 88, 736, 248]);
  // The preview is scaled by 0.625 to 450 wide, so 25 are hidden on each side: (32 + 25) / 0.625 =
  // 91.2.
  expect(rounded(PlateGeometry.screenToImage(guide, picture, picture, view))).toEqual([91.2, 458.54, 628.8, 616.66]);
  expect(rounded(PlateGeometry.screenToImage(guide, { width: 1440, height: 2560 }, picture, view))).toEqual([
    182.4, 917.08, 1257.6, 1233.32,
  ]);
  expect(rounded(PlateGeometry.screenToImage(guide, picture, { width: 0, height: 0 }, view))).toEqual([0, 0, 0, 0]);
});
