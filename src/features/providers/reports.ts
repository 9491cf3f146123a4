/*
 * Loads the workshop's monthly card, operations report and trade widgets, each by its own request,
 * and again when the data version or the workshop changes.
 */
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { tradeDashboardRepositoryProvider } from '~/data/providers/tradeDashboardRepositoryProvider';
import { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { OperationsReport } from '~/domain/entities/OperationsReport';
import { workshopData } from './serverData';

/**
 * Without a workshop the card is built from an empty object, so readers get a `MonthlyCard` and
 * not undefined.
 */
export const monthlyCardProvider = workshopData(
  'monthlyCard',
  intelligenceRepositoryProvider,
  (intelligence) => intelligence.getMonthlyCard(),
  MonthlyCard.fromJson({}),
);

export const operationsReportProvider = workshopData(
  'operationsReport',
  intelligenceRepositoryProvider,
  (intelligence) => intelligence.getOperationsReport(),
  OperationsReport.fromJson({}),
);

export const tradeDashboardWidgetsProvider = workshopData(
  'tradeDashboardWidgets',
  tradeDashboardRepositoryProvider,
  (board) => board.getTradeWidgets(),
  [],
);
