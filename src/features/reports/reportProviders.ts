import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { OperationsReport } from '~/domain/entities/OperationsReport';
import { workshopData } from '~/features/providers/serverData';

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
