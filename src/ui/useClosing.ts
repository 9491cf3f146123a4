import { type SyntheticEvent, useState } from 'react';

function ignore(event: SyntheticEvent): void {
  event.preventDefault();
  event.stopPropagation();
}

/**
 * The attributes of a control that may be closed. One that has been open keeps the focus while it is closed, such as
 * while something is sent: browsers take it from what is `disabled`, and whoever uses a keyboard has lost the place.
 */
export function useClosing(enabled: boolean) {
  const [wasOpen, setWasOpen] = useState(enabled);
  if (enabled && !wasOpen) setWasOpen(true);
  if (enabled) return undefined;
  return wasOpen ? { 'aria-disabled': true, onClickCapture: ignore } : { disabled: true };
}
