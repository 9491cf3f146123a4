import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Calendar } from './Calendar';

test('a calendar of forty years opens at its day, and any other is there once it comes into sight', async () => {
  const day = (text: string) => Temporal.PlainDate.from(text);
  const onPicked = vi.fn();
  const { screen } = await renderInApp(
    <Calendar first={day('1997-01-01')} last={day('2037-01-01')} opensAt={day('2027-03-15')} onPicked={onPicked} />,
  );
  await expect.element(screen.getByRole('button', { name: '15 Mart 2027' })).toBeInViewport();
  expect(screen.getByRole('button').elements().length).toBeLessThan(500);

  await screen.getByRole('button', { name: '1998', exact: true }).click();
  await expect.element(screen.getByRole('heading', { name: 'Ocak 1998' })).toBeInViewport();
  screen.getByRole('heading', { name: 'Şubat 1998' }).element().scrollIntoView();
  await screen.getByRole('button', { name: '28 Şubat 1998' }).click();
  expect(onPicked.mock.calls.map(String)).toEqual(['1998-02-28']);
});
