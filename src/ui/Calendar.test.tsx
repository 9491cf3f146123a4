import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { renderInApp } from '~/testing/renderInApp';
import { Calendar } from './Calendar';
import '~/core/theme/global.css';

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

test.each([
  [740, '2028-01-01'],
  [360, '2028-01-01'],
  [740, '2027-03-31'],
])('on a phone that is %i pixels high, one until %s opens on whole weeks of its month', async (height, last) => {
  await page.viewport(360, height);
  onTestFinished(() => page.viewport(360, 740));
  const day = (text: string) => Temporal.PlainDate.from(text);
  const { screen } = await renderInApp(
    <Calendar first={day('2026-01-01')} last={day(last)} opensAt={day('2027-03-31')} onPicked={() => {}} />,
  );
  await expect.element(screen.getByRole('button', { name: '31 Mart 2027' })).toBeInViewport();
  await expect.element(screen.getByRole('button', { name: '21 Şubat 2027' })).not.toBeInViewport();
  const { bottom } = screen.getByRole('heading', { name: 'Mart 2027' }).element().getBoundingClientRect();
  const weeks = screen.getByRole('button', { name: / Mart 2027$/ }).elements();
  const isCut = (week: DOMRect) => week.top < bottom - 1 && week.bottom > bottom + 1;
  expect(weeks.filter((week) => isCut(week.getBoundingClientRect()))).toEqual([]);
});

test('keys reach the days of a long calendar at once, and lead from one to the next', async () => {
  const day = (text: string) => Temporal.PlainDate.from(text);
  const onPicked = vi.fn();
  await renderInApp(
    <Calendar first={day('1997-01-01')} last={day('2037-01-01')} opensAt={day('2027-03-15')} onPicked={onPicked} />,
  );
  const press = (keys: string) => userEvent.keyboard(keys);
  await expect.element(page.getByRole('button', { name: '15 Mart 2027' })).toBeInViewport();
  await press('{Tab}{Tab}');
  await expect.element(page.getByRole('button', { name: '15 Mart 2027' })).toHaveFocus();
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowLeft']) await press(`{${key}}`);
  await expect.element(page.getByRole('button', { name: '4 Nisan 2027', exact: true })).toBeInViewport();
  // Away and back.
  await press('{Shift>}{Tab}{/Shift}');
  await expect.element(page.getByRole('button', { name: '2027', exact: true })).toHaveFocus();
  await press('{ArrowRight}');
  await expect.element(page.getByRole('heading', { name: 'Ocak 2028' })).toBeInViewport();
  await press('{Tab}{Enter}');
  expect(onPicked.mock.calls.map(String)).toEqual(['2028-01-01']);
});
