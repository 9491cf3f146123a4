import type { PointerEvent, ReactNode } from 'react';
import classes from './KeyboardDismissOnTap.module.css';

const TEXT = 'input, textarea, [contenteditable]';

/**
 * Takes the focus from a text field, and with it the keyboard from the screen, when the user drags a list. For a tap
 * beside the field the browser does so itself.
 */
export function KeyboardDismissOnTap({ children }: { children: ReactNode }) {
  // The browser cancels the pointer in the moment in which it takes the finger for its own scrolling.
  const onPointerCancel = ({ target }: PointerEvent) => {
    if (!document.activeElement?.contains(target as Node)) KeyboardDismissOnTap.dismiss();
  };
  return (
    <div className={classes.area} onPointerCancel={onPointerCancel}>
      {children}
    </div>
  );
}

KeyboardDismissOnTap.dismiss = (): void => focusedText()?.blur();

/** The text field that somebody is in, if any. */
export function focusedText(): HTMLElement | undefined {
  const focused = document.activeElement;
  return focused instanceof HTMLElement && focused.matches(TEXT) ? focused : undefined;
}
