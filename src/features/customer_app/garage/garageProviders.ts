/*
 * Ties the data that the garage pages show to the repository calls that fetch it. The garage is
 * one list for the signed-in customer, while reminders, shares, service book and cost report are
 * asked for by vehicle id, the last from a repository of its own.
 */
import { costReportRepositoryProvider } from '~/data/providers/costReportRepositoryProvider';
import { garageRepositoryProvider } from '~/data/providers/garageRepositoryProvider';
import { customerData, customerRecord } from '../session/customerData';

export const garageProvider = customerData('garage', garageRepositoryProvider, (garage, token) => garage.list(token));

export const remindersProvider = customerRecord('reminders', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.reminders(token, vehicleId),
);

export const sharesProvider = customerRecord('shares', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.shares(token, vehicleId),
);

export const serviceBookProvider = customerRecord('serviceBook', garageRepositoryProvider, (garage, token, vehicleId) =>
  garage.book(token, vehicleId),
);

export const costReportProvider = customerRecord(
  'costReport',
  costReportRepositoryProvider,
  (costs, token, vehicleId) => costs.report(token, vehicleId),
);
