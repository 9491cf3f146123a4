import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { VirtualList } from './VirtualList';

const ROWS = Array.from({ length: 500 }, (_, i) => `Satır ${i}`);

function Page({ above }: { above: number }) {
  return (
    <div data-testid="page" style={{ height: 400, overflowY: 'auto' }}>
      <div style={{ height: above }} />
      <VirtualList items={ROWS} keyOf={(row) => row} itemHeight={40}>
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
  page.scrollTop = 3_000 + 40 * 100;
  await expect.element(screen.getByText('Satır 100', { exact: true })).toBeVisible();
  const { top } = screen.getByText('Satır 100', { exact: true }).element().getBoundingClientRect();
  expect(top - page.getBoundingClientRect().top).toBeCloseTo(0, 0);
});
