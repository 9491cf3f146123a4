/*
 * Checks that a target can be looked up by its key only while it is mounted.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { TourKeys } from './TourKeys';
import { findTourTarget, TourTarget } from './TourTarget';

test('a tour finds the view that it points at for as long as it is there', async () => {
  const view = (
    <TourTarget tourKey={TourKeys.fab}>
      <button type="button">Yeni iş emri</button>
    </TourTarget>
  );
  const screen = await render(view);
  // The lookup yields the child's own element, not a wrapper, so a tour can measure the control
  // itself.
  expect(findTourTarget(TourKeys.fab)).toBe(screen.getByRole('button').element());
  expect(findTourTarget(TourKeys.navBar)).toBeUndefined();
  await screen.unmount();
  expect(findTourTarget(TourKeys.fab)).toBeUndefined();
});
