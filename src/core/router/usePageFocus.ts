import { type RefObject, useEffect } from 'react';
import { afterFrame } from '../utils/afterFrame';

/**
 * Moves the focus into what has come to the front: a screen reader tells its name, and keys scroll it. Where nothing is
 * drawn yet, at least no key reaches what has been left.
 */
export function focusInto(view: HTMLElement | null, former?: HTMLElement | false): void {
  const focused = document.activeElement as HTMLElement | null;
  if (!view || view.contains(focused) || view.closest('[data-covered]')) return;
  focused?.blur();
  const target = former || view.querySelector<HTMLElement>('[role=dialog], main');
  target?.focus({ preventScroll: true });
}

/** Gives a page the focus as it opens, also one whose tab was tapped, unless something in it has it already. */
export function usePageFocus(view: RefObject<HTMLElement | null>): void {
  useEffect(() => afterFrame(() => focusInto(view.current)), [view]);
}
