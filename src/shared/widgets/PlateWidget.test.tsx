import { expect, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { PlateWidget } from './PlateWidget';

test('a plate keeps to a narrow place, with all its letters on one line', async () => {
  const { screen } = await renderInApp(
    <>
      <PlateWidget plate="34 ABC 123" size={16} />
      <div style={{ width: 100 }}>
        <PlateWidget plate="34 ABC 123" size={16} />
      </div>
    </>,
  );
  const [wide, narrow] = screen
    .getByText('34 ABC 123')
    .elements()
    .map((text) => {
      const letters = document.createRange();
      letters.selectNodeContents(text);
      return letters.getBoundingClientRect();
    });
  expect(wide!.width).toBeGreaterThan(100);
  expect(narrow!.right).toBeLessThan(100);
  expect(narrow!.height).toBeLessThan(wide!.height);
});
