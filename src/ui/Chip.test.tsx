import { expect, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Chip } from './Chip';

test('a chip is as wide when it is chosen: those after it may be tapped next', async () => {
  const { screen } = await renderInApp(
    [false, true].map((selected) => <Chip key={`${selected}`} label="Sal 5" selected={selected} onTap={() => {}} />),
  );
  const [free, chosen] = screen.getByRole('button').elements();
  expect(chosen!.getBoundingClientRect().width).toBe(free!.getBoundingClientRect().width);
});
