import type { Container } from '~/core/container';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import type { GarageRepository } from '~/domain/repositories/GarageRepository';
import { isOutdated, useCustomerAction } from '../session/useCustomerAction';
import { withCustomerToken } from '../session/withCustomerToken';

/** It may have come from another phone, and not be in the list yet. */
const isPlateTaken = (error: unknown) => error instanceof CustomerApiException && error.code === 'plate_taken';

/** What a vehicle owner does in the garage. */
export const useGarage = () =>
  useCustomerAction(garageRepositoryProvider, (error) => isPlateTaken(error) || isOutdated(error));

/** The same for what has to remember its attempts. */
export const inGarage = <T>(
  container: Pick<Container, 'read'>,
  action: (garage: GarageRepository, token: string) => Promise<T>,
): Promise<T> => withCustomerToken(container, (token) => action(container.read(garageRepositoryProvider), token));
