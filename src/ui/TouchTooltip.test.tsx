/*
 * Presses a real touch on an icon button, first briefly and then for long, with one TouchTooltip
 * listening on the document. The button sits in the bottom right corner, where a tooltip would
 * most easily run off the screen.
 */
import del from 'icon:delete';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { touch } from '~/testing/touch';
import { IconButton } from './IconButton';
import { TouchTooltip } from './TouchTooltip';

test('a finger that stays on an icon button reads its name and presses nothing', async () => {
  const onPressed = vi.fn();
  const { screen } = await renderInApp(
    <div style={{ position: 'absolute', right: 0, bottom: 0 }}>
      <IconButton icon={del} tooltip="Fotoğrafı sil" onPressed={onPressed} />
      <TouchTooltip />
    </div>,
  );
  const { x, y, width, height } = screen.getByRole('button').element().getBoundingClientRect();
  const press = () => touch({ x: x + width / 2, y: y + height / 2 });
  const tooltip = screen.getByRole('tooltip');

  // The first await puts the finger down and yields the function that lifts it, called at once: a
  // tap.
  await (await press())();
  await expect.poll(() => onPressed.mock.calls.length).toBe(1);
  await expect.element(tooltip).not.toBeInTheDocument();

  const letGo = await press();
  await expect.element(tooltip).toHaveTextContent('Fotoğrafı sil');
  // A hair less than all of it: the browser rounds.
  await expect.element(tooltip).toBeInViewport({ ratio: 0.99 });
  await letGo();
  await expect.element(tooltip).not.toBeInTheDocument();
  // Still the one call from the tap: the click that may follow a long press is stopped before it
  // reaches the button.
  expect(onPressed).toHaveBeenCalledOnce();
});
