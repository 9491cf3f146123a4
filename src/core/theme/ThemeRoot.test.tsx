/*
 * Checks in a real browser what the theme does to the page: which brightness wins, whether a
 * focused control holds its place when glove mode enlarges the controls, and how large an area of
 * each control a finger can hit. The theme's attributes stay on the root element after a test
 * ends, so each test first renders the mode it needs. The emulated colour scheme is page-wide too
 * and is put back after every test.
 */
import add from 'icon:add';
import { afterEach, expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Chip } from '~/ui/Chip';
import { Fab } from '~/ui/Fab';
import { TextController } from '~/ui/form/TextController';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { Menu } from '~/ui/Menu';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { Stack } from '~/ui/Stack';
import { Switch } from '~/ui/Switch';
import { Tabs } from '~/ui/Tabs';
import { TextField } from '~/ui/TextField';
import { ThemeRoot } from './ThemeRoot';

const wish = (value: 'dark' | 'light') =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-color-scheme', value }] });

afterEach(() => wish('light'));

test("the phone's own choice counts only where the user leaves it to the phone", async () => {
  const ground = () => getComputedStyle(document.body).backgroundColor;
  // Computed colours come back in rgb() form, so the expected values are written that way.
  const [light, dark] = ['rgb(248, 250, 252)', 'rgb(7, 12, 22)'];
  await wish('dark');
  const screen = await render(<ThemeRoot mode="light" gloveMode={false} />);
  expect(ground()).toBe(light);
  await screen.rerender(<ThemeRoot mode="system" gloveMode={false} />);
  expect(ground()).toBe(dark);
  await wish('light');
  // Polled, since the component hears of the change through a media query event and a new render,
  // which may come after the command has been answered.
  await expect.poll(ground).toBe(light);
});

test('what was tapped stays where it is when all controls above it grow', async () => {
  // At 120 pixels the box overflows, so there is room to scroll by as much as the five buttons
  // above the switch grow.
  const view = (gloveMode: boolean) => (
    <div style={{ height: 120, overflow: 'auto' }}>
      <ThemeRoot mode="light" gloveMode={gloveMode} />
      {['Kaydet', 'Paylaş', 'Aç', 'Ekle', 'Vazgeç'].map((name) => (
        <Button key={name}>{name}</Button>
      ))}
      <Switch label="Eldiven" value={gloveMode} />
    </div>
  );
  const screen = await render(view(false));
  const control = screen.getByRole('switch', { name: 'Eldiven' }).element() as HTMLElement;
  // Focus stands in for the tap: the theme takes the active element for the control that was
  // tapped.
  control.focus();
  const place = () => Math.round(control.getBoundingClientRect().top);
  const before = place();
  await screen.rerender(view(true));
  expect(place()).toBe(before);
});

/** How many pixels, one below the other, a finger can hit to reach the control. */
function reach(control: HTMLElement): number {
  // Near an edge of the window part of the column would lie outside it, where elementFromPoint
  // finds nothing.
  control.scrollIntoView({ block: 'center' });
  const { left, top, width, height } = control.getBoundingClientRect();
  // Probes from 50 pixels above the centre to 49 below. A control 48 high is hit from -24 to 23,
  // which makes 48.
  const column = Array.from({ length: 100 }, (_, y) =>
    document.elementFromPoint(left + width / 2, top + height / 2 + y - 50),
  );
  // A tap on a label works its control, so the label's area counts for that control as well.
  const taker = (hit: Element | null) => hit?.closest('button, input') ?? hit?.closest('label')?.control;
  return column.filter((hit) => taker(hit) === control).length;
}

test.each([
  { gloveMode: false, least: 48 },
  { gloveMode: true, least: 64 },
])('every control is at least $least high (gloves: $gloveMode)', async ({ gloveMode, least }) => {
  const tap = () => {};
  const tabs = [{ value: 'a', label: 'Sekme' }];
  const { container } = await render(
    // Apart: which of two controls has the pixel between them differs from browser to browser.
    <Stack>
      <ThemeRoot mode="light" gloveMode={gloveMode} />
      <Button>Kaydet</Button>
      <Button variant="outlined">Paylaş</Button>
      <Button variant="elevated">Aç</Button>
      <Button variant="text">Vazgeç</Button>
      <IconButton icon={add} tooltip="Ekle" />
      <Fab icon={add} label="Yeni" onPressed={tap} />
      <Chip label="Hepsi" onTap={tap} />
      <Switch label="Eldiven" value />
      <CheckboxTile title="Kabul" value dense />
      <ListTile title="Satır" onTap={tap} trailing={<Menu tooltip="Seçenekler" entries={[]} />} dense />
      <SegmentedButton label="Süre" segments={tabs} value="a" onChanged={tap} />
      <Tabs tabs={tabs} value="a" onChanged={tap} />
      <TextField label="Plaka" controller={new TextController()} />
    </Stack>,
  );
  const targets = [...container.querySelectorAll<HTMLElement>('button, input')];
  // Keeps the markup rather than a number, so that a failure shows which controls are too small.
  const small = targets.filter((control) => reach(control) < least).map((control) => control.outerHTML);
  expect(small).toEqual([]);
});
