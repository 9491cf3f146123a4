import { family } from '~/core/container';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import type { BusinessContact } from '~/domain/entities/Appointment';
import { openData } from '~/features/providers/serverData';
import { customerData, customerDataOr } from '../session/customerData';

export const appointmentsProvider = customerData('appointments', activityRepositoryProvider, (activity, token) =>
  activity.appointments(token),
);

export const favoritesProvider = customerData('favorites', activityRepositoryProvider, (activity, token) =>
  activity.favorites(token),
);

export const myReviewsProvider = customerData('myReviews', activityRepositoryProvider, (activity, token) =>
  activity.reviews(token),
);

/** Whether a workshop is among them; none while nobody is signed in. */
export const isFavoriteProvider = family((slug: string) =>
  customerDataOr(
    'isFavorite',
    activityRepositoryProvider,
    (activity, token): Promise<boolean | undefined> => activity.isFavorite(token, slug),
    undefined,
  ),
);

/** How to reach a workshop; none while nobody is signed in. */
export const businessContactProvider = family((slug: string) =>
  customerDataOr(
    'businessContact',
    activityRepositoryProvider,
    (activity, token): Promise<BusinessContact | undefined> => activity.contact(token, slug),
    undefined,
  ),
);

/** Two weeks of a workshop's calendar, from today when no day is named. */
export const bookingSlotsProvider = family(({ slug, from }: { slug: string; from?: string }) =>
  openData('bookingSlots', activityRepositoryProvider, (activity) => activity.slots(slug, from)),
);
