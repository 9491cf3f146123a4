import { AppMotion } from '~/core/theme/AppMotion';

const FOCUSABLE = 'input, textarea, select, button, [tabindex]';

/** Scrolls a part of the page into sight. */
export function reveal(part: Element | null, block: ScrollLogicalPosition = 'start'): void {
  part?.scrollIntoView({ block, behavior: AppMotion.reduceMotion() ? 'auto' : 'smooth' });
}

/** Leads to what has to be put right: a control, or the first one in a box. */
export function leadTo(box: Element | null | undefined): void {
  const control = box?.matches(FOCUSABLE) ? box : box?.querySelector(FOCUSABLE);
  if (control instanceof HTMLElement) control.focus({ preventScroll: true });
  reveal(box ?? null, 'center');
}
