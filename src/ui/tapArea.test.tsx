/*
 * Renders a card that is a button itself and holds a button and a menu, then counts whose callback
 * each tap or key reaches.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from './Button';
import { Card } from './Card';
import { Menu } from './Menu';

test('a card takes taps and keys, but not those of the controls in it', async () => {
  const [open, call, remove] = [vi.fn(), vi.fn(), vi.fn()];
  const screen = await render(
    <Card onTap={open} label="34 ABC 123">
      <p>Renault Megane</p>
      <Button onPressed={call}>Ara</Button>
      <Menu tooltip="Seçenekler" entries={[{ label: 'Sil', onSelected: remove }]} />
    </Card>,
  );
  await screen.getByRole('button', { name: 'Ara' }).click();
  await screen.getByRole('button', { name: 'Seçenekler' }).click();
  await screen.getByRole('menuitem', { name: 'Sil' }).click();
  // Neither the button, the menu nor its entry has opened the card.
  expect([open, call, remove].map((spy) => spy.mock.calls.length)).toEqual([0, 1, 1]);

  const card = screen.getByRole('button', { name: '34 ABC 123' });
  // Near the corner, to hit the card itself; a click in its middle could land on something inside.
  await card.click({ position: { x: 5, y: 5 } });
  (card.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  // One from the click and one from Enter.
  expect(open).toHaveBeenCalledTimes(2);
});
