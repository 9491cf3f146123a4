import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';

const READINESS = ['today', 'this_week', 'urgent_only', 'busy'];

function readiness({ businessAvailability }: JobPoolOffer): number {
  const rank = READINESS.indexOf(businessAvailability?.status ?? '');
  return rank < 0 ? READINESS.length : rank;
}

/** One job done through the pool says more than all that was checked on paper. */
function trust({ businessVerification }: JobPoolOffer): number {
  if (!businessVerification) return 0;
  const { completedJobs, businessInfo, phone, trade } = businessVerification;
  return completedJobs * 10 + [businessInfo, phone, trade].filter(Boolean).length;
}

interface Order {
  readonly label: string;
  /** The least comes first, and whoever has none comes last. */
  readonly by: (offer: JobPoolOffer) => number | undefined;
}

/** How the poster of a lead may sort its offers. */
export const offerOrders = {
  newest: {
    label: 'En yeni',
    by: ({ submittedAt }) => submittedAt && -IstanbulTime.instant(submittedAt).epochMilliseconds,
  },
  price: { label: 'Fiyat', by: ({ price, priceMin }) => price ?? priceMin },
  availability: { label: 'Müsaitlik', by: readiness },
  trust: { label: 'Güven', by: (offer) => -trust(offer) },
  duration: { label: 'Süre', by: ({ estimatedDays }) => estimatedDays },
} satisfies Record<string, Order>;

export type OfferOrder = keyof typeof offerOrders;

/** The offers that the poster can still take. */
export function sortedOffers(offers: readonly JobPoolOffer[], order: OfferOrder): JobPoolOffer[] {
  const { by }: Order = offerOrders[order];
  const place = (offer: JobPoolOffer) => by(offer) ?? Number.MAX_VALUE;
  return offers.filter(JobPoolOffer.isActive).sort((a, b) => place(a) - place(b));
}
