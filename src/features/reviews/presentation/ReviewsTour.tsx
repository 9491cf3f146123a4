import { useTour } from '~/features/tours/useTour';

/** Stands beside what the tour explains last, and so begins it once all of that is drawn. */
export function ReviewsTour() {
  useTour('reviews');
  return null;
}
