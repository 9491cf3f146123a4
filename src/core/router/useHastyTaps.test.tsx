/*
 * Sends real touches and double clicks to small components rendered in the app, and reads from the
 * calls of a spy which of them took effect. The first tests open and close layers between two
 * taps; the table and the last test stay on one page, where each component answers its first tap
 * differently. Input reaches the page asynchronously, so the expected calls are polled for.
 */
import { type ComponentType, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { renderInApp } from '~/testing/renderInApp';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';

/** A tenth of a second from one to the next, however long the machine takes. */
async function tap(...spots: readonly number[]) {
  // Touch points are sent relative to the whole browser page, while the test runs in a frame in
  // it, so the frame's own offset has to be added.
  const { x, y } = window.frameElement!.getBoundingClientRect();
  // The protocol counts seconds since the epoch, hence the division. With `i / 10`, the second
  // touch is stamped 100 ms after the first, within the 300 of HASTY_MS.
  const start = (performance.timeOrigin + performance.now()) / 1_000;
  for (const [i, top] of spots.entries()) {
    const timestamp = start + i / 10;
    await cdp().send('Input.dispatchTouchEvent', {
      type: 'touchStart',
      touchPoints: [{ x: x + 100, y: y + top }],
      timestamp,
    });
    await cdp().send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
  }
}

const doubleClick = () => userEvent.dblClick(document.querySelector('button, input')!);

// The finger's two touches lie 300 pixels apart, far beyond SAME_SPOT, so only the time since the
// layer came up can hold the second one back.
test.each([
  ['a finger', () => tap(100, 400)],
  ['a mouse', doubleClick],
])('the second half of a double tap by %s chooses nothing in what the first has opened', async (_, doubleTap) => {
  const choose = vi.fn();
  const everywhere = { position: 'fixed', inset: 0 } as const;
  const layer = <button type="button" style={everywhere} onClick={choose} />;
  // `app` is assigned further down; that works because this runs only on a click, after the
  // rendering has been awaited.
  const open = () => void app.router.show(layer);
  const app = await renderInApp(<button type="button" style={everywhere} onClick={open} />);
  await doubleTap();
  await expect.poll(() => app.router.stack.state).toHaveLength(2);
  expect(choose).not.toHaveBeenCalled();
  await userEvent.click(document.querySelector('button:not([inert] *)')!);
  expect(choose).toHaveBeenCalledOnce();
});

test('who has closed a sheet by a tap goes on at once, but not on the same spot', async () => {
  const act = vi.fn();
  const at = (top: number) => ({ position: 'fixed', insetInline: 0, top, height: 200 }) as const;
  const { router } = await renderInApp(
    <>
      <button type="button" style={at(0)} onClick={() => act('same spot')} />
      <button type="button" style={at(300)} onClick={() => act('elsewhere')} />
    </>,
  );
  // The touch at 100 closes the layer. The second then falls on the lower button at 0 to 200, or
  // on the one at 300 to 500. The wait of 350 ms outlasts HASTY_MS; otherwise the closing touch
  // would itself be dropped as hasty.
  for (const next of [100, 400]) {
    void router.show(<button type="button" style={at(0)} onClick={() => router.back()} />);
    await expect.poll(() => router.stack.state).toHaveLength(2);
    // Until whoever opened it would see it.
    await new Promise((resolve) => setTimeout(resolve, 350));
    await tap(100, next);
    await expect.poll(() => router.stack.state).toHaveLength(1);
  }
  await expect.poll(() => act.mock.calls.flat()).toEqual(['elsewhere']);
});

/** Something to tap, and what it does. */
type Part = ComponentType<{ act: (what: string) => void }>;

const Plus: Part = ({ act }) => (
  <button type="button" onClick={() => act('one more')}>
    +
  </button>
);

/**
 * Nothing that this component draws changes with the save, so the second tap cannot be told by a
 * new look of the button.
 */
const Save: Part = ({ act }) => {
  const { save } = useSave();
  return (
    <button type="button" onClick={() => void save(async () => act('saved'))}>
      Kaydet
    </button>
  );
};

const Work: Part = ({ act }) => {
  const [step, setStep] = useState('Başlat');
  const go = () => {
    act(step);
    setStep('Tamamla');
  };
  return (
    <button type="button" onClick={go}>
      {step}
    </button>
  );
};

const Setting: Part = ({ act }) => {
  const [isOn, setOn] = useState(false);
  const turn = (value: boolean) => {
    act(value ? 'on' : 'off');
    setOn(value);
  };
  return <SwitchTile title="Bildirim" value={isOn} onChanged={turn} />;
};

/** The chosen one goes to the front. */
const Chips: Part = ({ act }) => {
  const [chips, setChips] = useState(['Motor', 'Parça']);
  const choose = (chip: string) => {
    act(chip);
    // Reversing puts "Parça" where "Motor" was tapped. The keys make React move the buttons
    // instead of rewriting their text, so another element lies on that spot.
    setChips([...chips].reverse());
  };
  return chips.map((chip) => (
    <button key={chip} type="button" onClick={() => choose(chip)}>
      {chip}
    </button>
  ));
};

// By default the touches are 20 pixels and 100 ms apart, inside both limits, and both fall in the
// first row of 200 pixels.
test.each<[string, Part, string[], (() => Promise<void>)?]>([
  ['what can be done again is done twice', Plus, ['one more', 'one more']],
  ['what has been saved is saved once', Save, ['saved']],
  ['the next step is not taken', Work, ['Başlat']],
  ['a switch stays switched', Setting, ['on']],
  ['what has moved there is not chosen', Chips, ['Motor']],
  ['what has moved there is not chosen by a mouse', Chips, ['Motor'], doubleClick],
])('of a double tap, %s', async (_, Tapped, done, doubleTap = () => tap(80, 100)) => {
  const act = vi.fn();
  const { screen } = await renderInApp(
    <div style={{ display: 'grid', gridAutoRows: 200 }}>
      <Tapped act={act} />
    </div>,
  );
  await doubleTap();
  await expect.poll(() => act.mock.calls.flat()).toEqual(done);
  // Later than all that was sent before, it always counts.
  await userEvent.click(screen.container.querySelector('button, input')!);
  // This also catches a second call that came only after the poll had ended: "+" must reach 3, the
  // others 2.
  expect(act).toHaveBeenCalledTimes(done.length + 1);
});

test('fast taps on neighbours all count, and so do keys, whatever has changed', async () => {
  const act = vi.fn();
  const { screen } = await renderInApp(
    <div style={{ display: 'grid', gridAutoRows: 50 }}>
      <Setting act={act} />
      <Setting act={act} />
      <Work act={act} />
    </div>,
  );
  // These are the middles of three rows of 50 pixels, so each tap is farther than SAME_SPOT from
  // the one before.
  await tap(25, 75, 125);
  await expect.poll(() => act.mock.calls.flat()).toEqual(['on', 'on', 'Başlat']);
  (screen.getByRole('switch').first().element() as HTMLElement).focus();
  // Two presses of Space turn the first switch off and on again. No pointer goes down before such
  // clicks, so they are let through.
  await userEvent.keyboard('  ');
  expect(act.mock.calls.flat().slice(3)).toEqual(['off', 'on']);
});
