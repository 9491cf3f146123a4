import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { renderInApp } from '~/testing/renderInApp';

/** Sent in one go, so that a busy machine puts no pause between the two. Apart, as phones don't count them either. */
async function tapTwice() {
  const { x, y } = window.frameElement!.getBoundingClientRect();
  const tap = (top: number) => [
    { type: 'touchStart' as const, touchPoints: [{ x: x + 100, y: y + top }] },
    { type: 'touchEnd' as const, touchPoints: [] },
  ];
  const events = [...tap(100), ...tap(400)];
  await Promise.all(events.map((event) => cdp().send('Input.dispatchTouchEvent', event)));
}

test.each([
  ['a finger', tapTwice],
  ['a mouse', () => userEvent.dblClick(document.querySelector('button')!)],
])('the second half of a double tap by %s chooses nothing in what the first has opened', async (_, doubleTap) => {
  const choose = vi.fn();
  const everywhere = { position: 'fixed', inset: 0 } as const;
  const layer = <button type="button" style={everywhere} onClick={choose} />;
  const open = () => void app.router.show(layer);
  const app = await renderInApp(<button type="button" style={everywhere} onClick={open} />);
  await doubleTap();
  await expect.poll(() => app.router.stack.state).toHaveLength(2);
  expect(choose).not.toHaveBeenCalled();
  await userEvent.click(document.querySelector('button:not([inert] *)')!);
  expect(choose).toHaveBeenCalledOnce();
});

function Photos({ onDelete }: { onDelete: (photo: number) => void }) {
  const [photo, setPhoto] = useState(1);
  const remove = () => {
    onDelete(photo);
    setPhoto(photo + 1);
  };
  return (
    <button key={photo} type="button" style={{ position: 'fixed', inset: 0 }} onClick={remove}>
      Sil
    </button>
  );
}

test.each([
  ['a finger', tapTwice],
  ['a mouse', () => userEvent.dblClick(document.querySelector('button')!)],
])('a double tap by %s on what gives way to the next of its kind is one tap', async (_, doubleTap) => {
  const onDelete = vi.fn();
  const { screen } = await renderInApp(<Photos onDelete={onDelete} />);
  await doubleTap();
  await userEvent.click(screen.getByRole('button'));
  expect(onDelete.mock.calls).toEqual([[1], [2]]);
});
