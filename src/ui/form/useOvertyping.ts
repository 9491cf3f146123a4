import { type SyntheticEvent, useRef } from 'react';
import type { TextController } from './TextController';

type Event = SyntheticEvent<HTMLInputElement | HTMLTextAreaElement>;

/**
 * Has what is typed first take the place of a number that nobody has typed: a 2 behind the 1 that a field begins with
 * would be 12. So does the first tap where a dialog has brought the focus, as some phones open their keyboard only then.
 * A second one sets the cursor.
 */
export function useOvertyping(controller: TextController) {
  /** Since the field has the focus, with the one that brings it. */
  const taps = useRef(0);
  const select = ({ currentTarget: field }: Event) => {
    if (field.value === controller.given) field.select();
  };
  return {
    onMouseDown({ currentTarget: field }: Event) {
      // Safari ends a selection that is tapped, after the click.
      if (taps.current === 0 && document.activeElement === field) field.setSelectionRange(0, 0);
      taps.current++;
    },
    /** A tap that is still going on would set the cursor after this. */
    onFocus(event: Event) {
      if (taps.current === 0) select(event);
    },
    onClick(event: Event) {
      if (taps.current === 1) select(event);
    },
    onBlur() {
      taps.current = 0;
    },
  };
}
