import { expect, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { DamageSketch, SketchMark } from './DamageSketch';

test('marks, taps and drawing share one frame, whatever its size', async () => {
  const taps: number[][] = [];
  const { screen } = await renderInApp(
    <div style={{ width: 420 }}>
      <DamageSketch onTap={(x, y) => taps.push([x, y])} dataKey="sketch">
        <SketchMark x={0.5} y={0.25}>
          <div data-key="mark" style={{ width: 20, height: 20 }} />
        </SketchMark>
      </DamageSketch>
    </div>,
  );
  const box = (selector: string) => screen.container.querySelector(selector)!.getBoundingClientRect();
  const { left, top } = box('[data-key="sketch"]');
  const place = ({ x, y, width, height }: DOMRect) => [x - left, y - top, width, height].map(Math.round);
  expect(place(box('[data-key="mark"]'))).toEqual([200, 40, 20, 20]);
  expect(place(box('[data-key="sketch-car"] rect'))).toEqual([78, 10, 46, 20]);
  expect(place(box('[data-key="sketch-car"] path'))).toEqual([42, 26, 349, 148]);

  const sketch = screen.container.querySelector('[data-key="sketch"]')!;
  const tapAt = (x: number, y: number) =>
    sketch.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: left + x, clientY: top + y }));
  tapAt(105, 150);
  tapAt(-3, 200.4);
  expect(taps).toEqual([
    [0.25, 0.75],
    [0, 1],
  ]);
});
