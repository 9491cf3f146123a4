import { AppMotion } from '~/core/theme/AppMotion';

/** Moves a row that is wider than its box. */
export function scrollAcross(row: Element, left: number): void {
  row.scrollTo({ left, behavior: AppMotion.reduceMotion() ? 'instant' : 'smooth' });
}
