/*
 * Holds a finger on a box that fills the screen and records when the press is recognised and when
 * its promise resolves.
 */
import { expect, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { touch } from '~/testing/touch';
import { useLongPress } from './useLongPress';

function Box({ onStep }: { onStep: (step: string) => void }) {
  const longPress = useLongPress((lifted) => {
    onStep('held');
    void lifted.then(() => onStep('lifted'));
  });
  return <div style={{ position: 'fixed', inset: 0 }} {...longPress} />;
}

test('what only a tap may do waits until the finger is lifted', async () => {
  const steps: string[] = [];
  await renderInApp(<Box onStep={(step) => steps.push(step)} />);
  const lift = await touch({ x: 100, y: 100 });
  // The finger is still down here, so 'lifted' must not have been recorded yet.
  await expect.poll(() => steps).toEqual(['held']);
  await lift();
  await expect.poll(() => steps).toEqual(['held', 'lifted']);
});
