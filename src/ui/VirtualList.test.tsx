/*
 * Scrolls a list of 500 rows inside a page 400 px high and measures where rows really stand on the
 * screen. Each case changes something the list has to allow for: the room above it, the order of
 * its rows, or whether it is displayed at all. Positions are polled where the list may need
 * another pass to settle.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { VirtualList } from './VirtualList';

const ROWS = Array.from({ length: 500 }, (_, i) => `Satır ${i}`);

function Page({ above, rows = ROWS }: { above: number; rows?: readonly string[] }) {
  return (
    <div data-testid="page" style={{ height: 400, overflowY: 'auto' }}>
      <div style={{ height: above }} />
      <VirtualList items={rows} keyOf={(row) => row} itemHeight={40}>
        {(row) => <div style={{ height: 40 }}>{row}</div>}
      </VirtualList>
    </div>
  );
}

test('what is loaded above the list later leaves no hole in it', async () => {
  const screen = await render(<Page above={0} />);
  await expect.element(screen.getByText('Satır 0', { exact: true })).toBeVisible();
  await screen.rerender(<Page above={3_000} />);
  const page = screen.getByTestId('page').element();
  // The list now starts at 3000 px, so this brings row 100 to the top edge of the page.
  page.scrollTop = 3_000 + 40 * 100;
  await expect.element(screen.getByText('Satır 100', { exact: true })).toBeVisible();
  const { top } = screen.getByText('Satır 100', { exact: true }).element().getBoundingClientRect();
  expect(top - page.getBoundingClientRect().top).toBeCloseTo(0, 0);
});

test('what is added above the rows in sight, or moves there, moves none of them', async () => {
  const screen = await render(<Page above={80} />);
  const page = screen.getByTestId('page').element();
  // Without exact, a row's text would also match longer ones, as "Satır 10" does "Satır 105".
  const topOf = (row: string) => screen.getByText(row, { exact: true }).element().getBoundingClientRect().top;
  await expect.element(screen.getByText('Satır 9', { exact: true })).toBeVisible();
  // With 80 px above the list, the first row in sight is (4000 - 80) / 40 = 98 and the last is
  // 107.
  page.scrollTop = 40 * 100;
  await expect.element(screen.getByText('Satır 105', { exact: true })).toBeVisible();
  const before = topOf('Satır 105');
  // One of those in sight goes at the same time.
  const others = ROWS.filter((row) => row !== 'Satır 102' && row !== 'Satır 107');
  // Row 105 had 105 rows above it and now has 106: two come in at the top and 102 leaves its old
  // place. It stays put only if the page scrolls 40 px further.
  await screen.rerender(<Page above={80} rows={['Satır 102', 'Yeni satır', ...others]} />);
  await expect.poll(() => topOf('Satır 105')).toBe(before);
});

test('a list that comes to light only with the rest of its page leaves the page at its top', async () => {
  // Rows are really 48 px high, not the 40 px the list is told, so their heights have to be
  // corrected once they are displayed.
  const draw = (display: string) => (
    <div data-testid="page" style={{ height: 400, marginTop: 56, overflowY: 'auto' }}>
      <div style={{ display }}>
        <VirtualList items={ROWS} keyOf={(row) => row} itemHeight={40}>
          {(row) => <div style={{ height: 48 }}>{row}</div>}
        </VirtualList>
      </div>
    </div>
  );
  const screen = await render(draw('none'));
  await screen.rerender(draw('block'));
  await expect.poll(() => screen.getByRole('listitem').first().element().clientHeight).toBe(48);
  // The page's margin of 56 px plus one row at its real height.
  await expect.poll(() => screen.getByRole('listitem').nth(1).element().getBoundingClientRect().top).toBe(56 + 48);
  expect(screen.getByTestId('page').element().scrollTop).toBe(0);
});
