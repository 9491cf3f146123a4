/*
 * Drives a row of tabs by real key presses, with the chosen day held in state as a page would hold
 * it, and checks after each that selection and focus agree.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Tabs } from './Tabs';

function Days() {
  const [day, setDay] = useState('Cuma');
  const tabs = ['Cuma', 'Cumartesi', 'Pazar'].map((value) => ({ value, label: value }));
  return <Tabs label="Gün" tabs={tabs} value={day} onChanged={setDay} />;
}

test('arrows lead from one tab to the next, and round; only the open one is on the way of the tab key', async () => {
  const screen = await render(<Days />);
  // Looked up anew at each use, so it follows the selection.
  const chosen = screen.getByRole('tab', { selected: true });
  await userEvent.keyboard('{Tab}');
  for (const [key, day] of [
    ['ArrowRight', 'Cumartesi'],
    ['End', 'Pazar'],
    ['ArrowRight', 'Cuma'],
    ['ArrowLeft', 'Pazar'],
    // The browser's "back".
    ['Alt>}{ArrowLeft}{/Alt', 'Pazar'],
  ]) {
    await userEvent.keyboard(`{${key}}`);
    await expect.element(chosen).toHaveTextContent(day!);
    await expect.element(chosen).toHaveFocus();
  }
  // The other tabs have tabIndex -1, so one more Tab leaves the row and, with nothing else to
  // focus, ends at the body.
  await userEvent.keyboard('{Tab}');
  expect(document.activeElement).toBe(document.body);
});
