import { family, provider } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import { costReportRepositoryProvider } from '~/data/providers/costReportRepositoryProvider';
import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import type { ShareLink } from '~/domain/entities/ShareLink';
import type { ShareWish } from '~/domain/repositories/GarageRepository';
import { customerData, customerRecord } from '../session/customerData';
import { inGarage } from './useGarage';

export const garageProvider = customerData('garage', garageRepositoryProvider, (garage, token) => garage.list(token));

export const remindersProvider = customerRecord('reminders', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.reminders(token, vehicleId),
);

export const sharesProvider = customerRecord('shares', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.shares(token, vehicleId),
);

/**
 * Makes links. After a lost reply the next attempt learns what became of the one before, until the list has loaded anew:
 * what it shows may have been handed out, and stays.
 */
export const newShareProvider = family((vehicleId: number) =>
  provider(
    (ref) => {
      ref.watch(sharesProvider(vehicleId), ({ value }) => value);
      return createOrReplace<ShareWish, ShareLink>({
        create: (wish, key) => inGarage(ref, (garage, token) => garage.createShare(token, vehicleId, wish, key)),
        takeBack: ({ id }) => inGarage(ref, (garage, token) => garage.revokeShare(token, id)),
      });
    },
    { name: 'newShare', autoDispose: true },
  ),
);

export const serviceBookProvider = customerRecord('serviceBook', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.book(token, vehicleId),
);

export const costReportProvider = customerRecord(
  'costReport',
  costReportRepositoryProvider,
  (costs, token, vehicleId) => costs.report(token, vehicleId),
);
