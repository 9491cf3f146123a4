import type { TourId } from './TourId';
import { useTour } from './useTour';

/** Stands beside what the tour explains last, and so begins it once all of that is drawn. */
export function PageTour({ id }: { id: TourId }) {
  useTour(id);
  return null;
}
