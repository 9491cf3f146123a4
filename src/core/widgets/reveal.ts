import { AppMotion } from '~/core/theme/AppMotion';

/** Scrolls a part of the page into sight. */
export function reveal(part: Element | null, block: ScrollLogicalPosition = 'start'): void {
  part?.scrollIntoView({ block, behavior: AppMotion.reduceMotion() ? 'auto' : 'smooth' });
}
