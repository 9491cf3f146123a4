/*
 * Declares the providers of the monthly card and the operations report, which both read from the
 * intelligence repository and pass their request through noneIfRefused.
 */
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { noneIfRefused, workshopData } from '~/features/providers/serverData';

export const monthlyCardProvider = workshopData(
  'monthlyCard',
  intelligenceRepositoryProvider,
  (intelligence) => noneIfRefused(intelligence.getMonthlyCard()),
  undefined,
);

export const operationsReportProvider = workshopData(
  'operationsReport',
  intelligenceRepositoryProvider,
  (intelligence) => noneIfRefused(intelligence.getOperationsReport()),
  undefined,
);
