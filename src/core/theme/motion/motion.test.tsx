/*
 * Runs the motion wrappers in a real browser and looks at the animations the page reports, not at
 * class names. The phone's setting is emulated, while AppMotion's flags are shared by all tests,
 * so both are set before each one. Elements are told apart by their text, which therefore has to
 * be unique within a test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { renderInApp } from '~/testing/renderInApp';
import { settled } from '~/testing/settled';
import { AppMotion } from '../AppMotion';
import { BadgePulse } from './BadgePulse';
import { BreathingIdle } from './BreathingIdle';
import { HighlightEntrance } from './HighlightEntrance';
import { StaggeredListItem } from './StaggeredListItem';
import { StampEntrance } from './StampEntrance';

/** Changes the phone's setting and waits until the page has heard of it. */
async function wish(value: 'reduce' | 'no-preference') {
  const system = matchMedia('(prefers-reduced-motion: reduce)');
  const changes = system.matches !== (value === 'reduce');
  // Listens before the command is sent, or the event could be missed. Without a change no event
  // would come, and waiting for it would hang.
  const heard = changes && new Promise((resolve) => system.addEventListener('change', resolve, { once: true }));
  await cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] });
  await heard;
}

/**
 * The text must match exactly, so an ancestor that holds more than this text is left out.
 */
const running = (text: string) =>
  document.getAnimations().filter(({ effect }) => (effect as KeyframeEffect).target?.textContent === text);

beforeEach(async () => {
  await wish('no-preference');
  // Test mode is on outside these tests; here real animations are wanted.
  AppMotion.isTestMode = false;
  AppMotion.forceMotion = false;
});

afterEach(() => {
  AppMotion.isTestMode = true;
  AppMotion.forceMotion = false;
});

test('the phone may ask for stillness and the user may overrule it: loops follow at once, entrances never replay', async () => {
  const wrappers = (
    <>
      <BreathingIdle>loop</BreathingIdle>
      <StampEntrance>entrance</StampEntrance>
    </>
  );
  const state = () => [running('loop').length, running('entrance').length];
  await wish('reduce');
  await render(wrappers);
  expect(state()).toEqual([0, 0]);
  // Nothing is rendered anew after this: the loop has to follow the flag by itself, while the
  // entrance made its choice at its first render.
  AppMotion.forceMotion = true;
  expect(state()).toEqual([1, 0]);
  AppMotion.forceMotion = false;
  expect(state()).toEqual([0, 0]);
  await wish('no-preference');
  await expect.poll(state).toEqual([1, 0]);
});

test('only the first four items of a list come in one by one', async () => {
  const items = [0, 3, 4].map((index) => (
    <StaggeredListItem key={index} index={index}>
      {`item ${index}`}
    </StaggeredListItem>
  ));
  await render(items);
  // The delay is 35 ms per index, so index 3 waits 105 ms. Index 4 has no animation and hence no
  // delay.
  const delays = [0, 3, 4].map((index) => running(`item ${index}`)[0]?.effect?.getTiming().delay);
  expect(delays).toEqual([0, 105, undefined]);
});

test('a badge pulses when its count rises, and only then', async () => {
  const badge = (count: number) => <BadgePulse count={count}>badge</BadgePulse>;
  const screen = await render(badge(2));
  const pulses: number[] = [];
  // The steps are 2 to 2, 2 to 5, 5 to 5 and 5 to 3; just the second is a rise.
  for (const count of [2, 5, 5, 3]) {
    await screen.rerender(badge(count));
    pulses.push(running('badge').length);
    // Otherwise a pulse that still runs would be counted again at the next step.
    for (const animation of running('badge')) animation.cancel();
  }
  expect(pulses).toEqual([0, 1, 0, 0]);
});

test.each([
  { highlight: false, motion: 'no-preference', calls: 0 },
  { highlight: true, motion: 'no-preference', calls: 1 },
  { highlight: true, motion: 'reduce', calls: 1 },
] as const)('a highlight ($highlight, motion: $motion) reports its end $calls times', async (given) => {
  await wish(given.motion);
  const onCompleted = vi.fn();
  await render(
    <HighlightEntrance highlight={given.highlight} onCompleted={onCompleted}>
      <BreathingIdle>tile</BreathingIdle>
    </HighlightEntrance>,
  );
  for (const animation of document.getAnimations()) {
    // The child's endless loop is passed over, since finish() throws on an animation without an
    // end.
    if (animation.effect?.getTiming().iterations === 1) animation.finish();
  }
  // The end event isn't sent within finish(), and without motion the report waits for a frame, so
  // the count is read later.
  await settled();
  expect(onCompleted).toHaveBeenCalledTimes(given.calls);
});

test.each([
  ['no-preference', ['opacity', 'scale']],
  ['reduce', ['opacity']],
] as const)('with motion %s, a page that opens changes its %j and nothing else', async (motion, changes) => {
  await wish(motion);
  const { router } = await renderInApp('list', [{ path: '/order', build: () => 'order' }]);
  // Not awaited: the poll below catches the page's animation while it runs.
  void router.push('/order');
  await expect.poll(() => running('order').length).toBeGreaterThan(0);
  const frames = running('order').flatMap(({ effect }) => (effect as KeyframeEffect).getKeyframes());
  // Keyframes also carry keys such as offset and easing, so the check below picks out three visual
  // properties. With translate among them, a page that slid in would fail.
  const changed = new Set(frames.flatMap(Object.keys));
  expect(['opacity', 'scale', 'translate'].filter((property) => changed.has(property))).toEqual(changes);
});
