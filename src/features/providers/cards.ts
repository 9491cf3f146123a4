import { type FutureProvider, family, provider } from '~/core/container';
import { CardMapper } from '~/data/mappers/CardMapper';
import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { workshopData } from './serverData';

/** Whether the platform offers the workshop cards: without it, nothing in the app speaks of them. */
export const cardProgramEnabledProvider = provider((ref) => ref.watch(currentBusinessProvider)?.cardProgram === true, {
  name: 'cardProgramEnabled',
});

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
