import { family, provider } from '~/core/container';
import { newEachWish } from '~/core/data/newEachWish';
import { costReportRepositoryProvider } from '~/data/providers/costReportRepositoryProvider';
import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import type { ShareWish } from '~/domain/repositories/GarageRepository';
import { customerData, customerRecord } from '../session/customerData';
import { customerIdProvider } from '../session/customerSessionProvider';
import { inGarage } from './inGarage';

export const garageProvider = customerData('garage', garageRepositoryProvider, (garage, token) => garage.list(token));

export const remindersProvider = customerRecord('reminders', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.reminders(token, vehicleId),
);

export const sharesProvider = customerRecord('shares', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.shares(token, vehicleId),
);

/** Makes links. None of them is taken back for another: it may have been handed out. */
export const newShareProvider = family((vehicleId: number) =>
  provider(
    (ref) => {
      ref.watch(customerIdProvider);
      return newEachWish((wish: ShareWish, key) =>
        inGarage(ref, (garage, token) => garage.createShare(token, vehicleId, wish, key)),
      );
    },
    { name: 'newShare' },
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
