/*
 * Provides card data read through the card repository: the workshop's credits as a single
 * provider, and the card of a vehicle as a family with one provider for each vehicle id.
 */
import { type FutureProvider, family } from '~/core/container';
import { CardMapper } from '~/data/mappers/CardMapper';
import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { workshopData } from '~/features/providers/serverData';

/**
 * The last argument is built by the mapper from an empty object, so it has the same shape as real
 * credits.
 */
export const cardCreditsProvider = workshopData(
  'cardCredits',
  cardRepositoryProvider,
  (cards) => cards.getCredits(),
  CardMapper.creditsFromJson({}),
);

/** By vehicle id; none when the vehicle has no card. */
export const vehicleCardProvider: (vehicleId: string) => FutureProvider<VehicleCardActivation | undefined> = family(
  (vehicleId) =>
    workshopData('vehicleCard', cardRepositoryProvider, (cards) => cards.vehicleCard(vehicleId), undefined),
);
