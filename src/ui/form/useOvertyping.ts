import { type PointerEvent, type SyntheticEvent, useRef } from 'react';
import type { TextController } from './TextController';

type Input = HTMLInputElement | HTMLTextAreaElement;

/**
 * Has what is typed first take the place of the number that a field begins with: a 2 behind its 1 would be 12. A second
 * tap sets the cursor.
 */
export function useOvertyping({ initial }: TextController) {
  const bringsFocus = useRef(false);
  const select = ({ currentTarget: field }: SyntheticEvent<Input>) => {
    if (field.value === initial) field.select();
  };
  return {
    onPointerDown({ currentTarget }: PointerEvent<Input>) {
      bringsFocus.current = document.activeElement !== currentTarget;
    },
    onPointerCancel() {
      bringsFocus.current = false;
    },
    /** A tap that is still going on would set the cursor after this. */
    onFocus(event: SyntheticEvent<Input>) {
      if (!bringsFocus.current) select(event);
    },
    onClick(event: SyntheticEvent<Input>) {
      if (bringsFocus.current) select(event);
      bringsFocus.current = false;
    },
  };
}
