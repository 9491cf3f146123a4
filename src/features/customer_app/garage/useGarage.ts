import type { Container } from '~/core/container';
import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import type { GarageRepository } from '~/domain/repositories/GarageRepository';
import { useCustomerAction } from '../session/useCustomerAction';
import { withCustomerToken } from '../session/withCustomerToken';

/** What a vehicle owner does in the garage. */
export const useGarage = () => useCustomerAction(garageRepositoryProvider);

/** The same for what has to remember its attempts. */
export const inGarage = <T>(
  container: Pick<Container, 'read'>,
  action: (garage: GarageRepository, token: string) => Promise<T>,
): Promise<T> => withCustomerToken(container, (token) => action(container.read(garageRepositoryProvider), token));
