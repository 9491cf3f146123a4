/*
 * Draws dashboards on a canvas, runs them through the platform's real text recognizer and checks
 * which total `OdometerExtractor` finds in the result. Recognition and extraction are thus tested
 * together, with other numbers around that must not be taken for the total.
 */
import { expect, test } from 'vitest';
import { platform } from '~/platform';
import { OdometerExtractor } from './OdometerExtractor';

type Print = [text: string, size: number, y: number];

/** A dashboard at night: two dials, and between them a display with these lines. */
function draw(...lines: readonly Print[]): Promise<Blob> {
  const [width, height] = [1600, 900];
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#0b0d12';
  context.fillRect(0, 0, width, height);
  context.fillStyle = '#e8eef5';
  context.textAlign = 'center';
  const write = (text: string, size: number, x: number, y: number) => {
    context.font = `${size}px sans-serif`;
    context.fillText(text, x, y);
  };
  // The labels run from 0 to 160 on the left dial and from 0 to 8 on the right one, as numbers the
  // extractor has to pass over.
  for (const [x, step] of [
    [350, 20],
    [1250, 1],
  ] as const) {
    for (let i = 0; i <= 8; i++) {
      // Canvas y grows downwards, so the labels go clockwise from the lower left over the top to
      // the lower right: 2.4 for the first, 6.96 for the last.
      const angle = 2.4 + i * 0.57;
      write(String(i * step), 40, x + 250 * Math.cos(angle), height / 2 + 250 * Math.sin(angle));
    }
  }
  for (const [text, size, y] of lines) write(text, size, width / 2, y);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 });
}

test.each<[string, Print[], number | undefined]>([
  [
    'the total beside time and trip',
    [
      ['12:45', 40, 300],
      ['ODO 118400 km', 44, 520],
      ['TRIP 412.3', 36, 600],
    ],
    118_400,
  ],
  [
    'no total',
    [
      ['90 km/h', 60, 300],
      ['Menzil 512 km', 44, 520],
    ],
    undefined,
  ],
])('%s is read from the dashboard itself', async (_, lines, kilometres) => {
  const reader = platform.openTextRecognizer('everything');
  expect(OdometerExtractor.extract(await reader.read(await draw(...lines)))).toBe(kilometres);
  reader.close();
});
