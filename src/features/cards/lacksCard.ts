import type { Container } from '~/core/container';
import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import { cardProgramEnabledProvider } from '~/features/providers/cards';

/** Whether to offer a card for the vehicle. Not when nobody can tell whether it has one. */
export async function lacksCard(container: Container, vehicleId: string): Promise<boolean> {
  if (!container.read(cardProgramEnabledProvider)) return false;
  const card = container.read(cardRepositoryProvider).vehicleCard(vehicleId);
  return card.then(
    (card) => card === undefined,
    () => false,
  );
}
