import { type PointerEvent, type ReactNode, useEffect, useRef } from 'react';
import classes from './KeyboardDismissOnTap.module.css';

const TEXT = 'input, textarea, [contenteditable]';

/** In less, as on a phone on its side, the app's bars would hide the field, which iPhones else bring into sight. */
const LEAST_HEIGHT = 220;

/** Before iOS 27.3, iPhones lay the keyboard over the page. Elsewhere browsers end it above the keyboard themselves. */
function endAboveKeyboard(area: HTMLElement): () => void {
  const seen = visualViewport!;
  const fit = ({ type }: Event) => {
    const field = focusedText();
    const covered = Math.round(document.documentElement.clientHeight - seen.height);
    const isCovered = field && covered > 0 && seen.height >= LEAST_HEIGHT && seen.scale === 1;
    const inset = `${seen.offsetTop}px 0 ${covered - seen.offsetTop}px`;
    area.style.cssText = isCovered ? `inset: ${inset}; --rv-safe-bottom: 0px` : '';
    if (isCovered && type === 'resize') field.scrollIntoView({ block: 'nearest' });
  };
  const listening = new AbortController();
  for (const type of ['resize', 'scroll']) seen.addEventListener(type, fit, listening);
  return () => listening.abort();
}

/**
 * Takes the focus from a text field, and with it the keyboard from the screen, when the user drags a list. For a tap
 * beside the field the browser does so itself.
 */
export function KeyboardDismissOnTap({ children }: { children: ReactNode }) {
  const area = useRef<HTMLDivElement>(null);
  useEffect(() => endAboveKeyboard(area.current!), []);
  // The browser cancels the pointer in the moment in which it takes the finger for its own scrolling.
  const onPointerCancel = ({ target }: PointerEvent) => {
    if (!document.activeElement?.contains(target as Node)) KeyboardDismissOnTap.dismiss();
  };
  return (
    <div ref={area} className={classes.area} onPointerCancel={onPointerCancel}>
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
