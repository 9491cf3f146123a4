/*
 * Renders `StatCard`, alone and inside a `StatGrid`, and checks what it tells screen readers and
 * how large its parts really come out. The sizes are read from the laid-out page, so the
 * stylesheets are tested along with the components.
 */
import icon from 'icon:speed';
import { expect, test, vi } from 'vitest';
import { SignalColor } from '~/core/theme/SignalColor';
import { renderInApp } from '~/testing/renderInApp';
import { StatCard } from './StatCard';
import { StatGrid } from './StatGrid';
// Widths include their padding, as everywhere in the app.
import '~/core/theme/global.css';

const look = { title: 'Açık İş Emirleri', value: '17', icon, color: SignalColor.orange, barsCaption: 'Gelen İş' };

test('a course is drawn as bars and told in words', async () => {
  // 4.4 is told as 4 but drawn as it is. The highest value fills 28 pixels, and a zero still
  // leaves a line of 2.
  const { screen } = await renderInApp(<StatCard {...look} bars={[0, 2, 4.4, 0]} />);
  await expect.element(screen.getByRole('img', { name: 'Açık İş Emirleri: 17, gelen iş: 0, 2, 4, 0' })).toBeVisible();
  const bars = [...document.querySelectorAll<HTMLElement>('[data-key=stat-card-bars] > *')];
  expect(bars.map((bar) => Math.round(bar.getBoundingClientRect().height))).toEqual([2, 14, 28, 2]);
});

// All zeros, a single value and no values at all: none may leave a caption, or a history in the
// name. `exact` is what rules out the latter.
test.each([[[0, 0, 0]], [[5]], [undefined]])('%j is no course', async (bars) => {
  const onTap = vi.fn();
  const { screen } = await renderInApp(<StatCard {...look} bars={bars} onTap={onTap} />);
  await screen.getByRole('button', { name: 'Açık İş Emirleri: 17', exact: true }).click();
  expect(onTap).toHaveBeenCalledOnce();
  await expect.element(screen.getByText('Gelen İş')).not.toBeInTheDocument();
});

test('on the narrowest phone each keeps to its place, whether or not it can be tapped', async () => {
  await renderInApp(
    <div style={{ width: 288 }}>
      <StatGrid columns={5}>
        <StatCard {...look} dataKey="first" />
        <StatCard {...look} dataKey="second" onTap={() => {}} />
      </StatGrid>
    </div>,
  );
  const boxOf = (key: string) => document.querySelector(`[data-key=${key}]`)!.getBoundingClientRect();
  const [first, second] = [boxOf('first'), boxOf('second')];
  // Two cards of 139 and a gap of 10 fill the 288 pixels, though five columns are asked for. A
  // card wrapped for tapping must be as wide as a plain one.
  expect([first.width, second.width, second.left - first.right]).toEqual([139, 139, 10]);
});

test('a long sum is never smaller than the words about it, and stays in its card', async () => {
  const { screen } = await renderInApp(
    <div style={{ width: 288 }}>
      <StatGrid columns={4}>
        <StatCard {...look} value="₺1.234.567,90" />
      </StatGrid>
    </div>,
  );
  // The title stands for the words about the figure.
  const [sum, words] = ['₺1.234.567,90', look.title].map((text) => screen.getByText(text).element());
  const sizeOf = (element?: Element) => Number.parseFloat(getComputedStyle(element!).fontSize);
  expect(sizeOf(sum)).toBeGreaterThanOrEqual(sizeOf(words));
  // The text may be no wider than the place around it, or it would run out of the card.
  expect(sum!.scrollWidth).toBeLessThanOrEqual(sum!.parentElement!.clientWidth);
});
