/*
 * Renders each signal colour and status tone in the widgets that show them, on the bare page and
 * on a card, and measures the contrast of each text as the browser really paints it. `contrastOf`
 * has `paint` lay the backgrounds over one another on a single pixel, then the text's colour, so
 * translucent colours are blended as on screen.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { hardwareOrderStatusStyle } from '~/shared/statusStyles';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { StatCard } from '~/shared/widgets/StatCard';
import { ToneChip } from '~/shared/widgets/ToneChip';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { SignalColor } from './SignalColor';
import { type StatusTone, statusToneColors } from './StatusStyle';
import { ThemeRoot } from './ThemeRoot';

const pen = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;

/** How bright the page is once this colour lies on what has been painted before. */
function paint(colour: string): number {
  // The pixel is not cleared between calls: a transparent colour leaves what was there, and an
  // opaque one hides all that earlier measurements left.
  pen.fillStyle = colour;
  pen.fillRect(0, 0, 1, 1);
  const [r, g, b] = [...pen.getImageData(0, 0, 1, 1).data].map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** Of a text against all that lies behind it, as WCAG counts it. */
function contrastOf(text: Element): number {
  const around: Element[] = [];
  // Outermost first, since the order of painting decides what shines through; the last brightness
  // is that right behind the text.
  for (let box: Element | null = text; box; box = box.parentElement) around.unshift(box);
  const grounds = around.map((box) => paint(getComputedStyle(box).backgroundColor));
  const [light, dark] = [grounds.at(-1)!, paint(getComputedStyle(text).color)].sort((a, b) => b - a) as [
    number,
    number,
  ];
  // White on black gives 1.05 / 0.05 = 21, equal colours give 1.
  return (light + 0.05) / (dark + 0.05);
}

test.each(['light', 'dark'] as const)('whatever a colour signals can be read in the %s theme', async (brightness) => {
  const colours = [...Object.values(SignalColor), hardwareOrderStatusStyle('preparing').color];
  const tones = Object.keys(statusToneColors) as StatusTone[];
  const icon = '';
  const samples = (
    <>
      {colours.map((color) => (
        <div key={color}>
          <RvPill color={color} label={`pill ${color}`} />
          <InfoRow label="" value={`row ${color}`} valueColor={color} />
          <StatCard title="" value={`figure ${color}`} icon={icon} color={color} />
          <Button color={color}>{`button ${color}`}</Button>
        </div>
      ))}
      {tones.map((tone) => (
        <ToneChip key={tone} status={{ tone, color: SignalColor.slate, icon }} label={`chip ${tone}`} />
      ))}
    </>
  );
  const { container } = await render(
    <>
      <ThemeRoot mode={brightness} gloveMode={false} />
      {samples}
      <Card>{samples}</Card>
    </>,
  );
  const texts = [...container.querySelectorAll('*')].filter((box) => !box.firstElementChild && box.textContent);
  // Each colour yields a pill, a row, a figure and a button, each tone a chip, and all of it is
  // drawn twice. A text that the filter missed would otherwise go unmeasured without notice.
  expect(texts).toHaveLength(2 * (4 * colours.length + tones.length));
  const pale = texts.map((text) => `${text.textContent}: ${contrastOf(text).toFixed(2)}`);
  // WCAG asks for at least 4.5 for text of normal size. The number is read back from the line, so
  // no label may contain a colon followed by a space.
  expect(pale.filter((line) => Number(line.split(': ')[1]) < 4.5)).toEqual([]);
});
