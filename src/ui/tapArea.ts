import type { KeyboardEvent, MouseEvent } from 'react';

const CONTROLS = 'a, button, input, select, textarea, label, [role="button"]';

/** Makes a box with rich content one button; controls inside it keep their own taps. */
export function tapArea(onTap: (() => void) | undefined, label?: string) {
  if (!onTap) return undefined;
  return {
    role: 'button',
    tabIndex: 0,
    'aria-label': label,
    onClick: (event: MouseEvent) => {
      if ((event.target as Element).closest(CONTROLS) === event.currentTarget) onTap();
    },
    onKeyDown: (event: KeyboardEvent) => {
      if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
      event.preventDefault();
      onTap();
    },
  };
}
