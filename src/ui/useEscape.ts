/*
 * Listens on the whole document, so Escape counts wherever the focus is, unless another handler
 * has already prevented its default.
 */
import { type RefObject, useEffect } from 'react';
import { useLatest } from '~/core/utils/useLatest';

/** Calls back when Escape is pressed while nothing lies over the view. */
export function useEscape(view: RefObject<HTMLElement | null>, onEscape: () => void): void {
  const onPressed = useLatest(onEscape);
  useEffect(() => {
    const onKey = ({ key, defaultPrevented }: KeyboardEvent) => {
      // Looked up at each press, as something may come to cover the view long after the effect has
      // run.
      const covered = view.current?.closest('[data-covered]');
      if (key === 'Escape' && !defaultPrevented && !covered) onPressed();
    };
    document.addEventListener('keydown', onKey);
    return () => document.removeEventListener('keydown', onKey);
  }, [view]);
}
