import { useMemo } from 'react';
import { useWatch } from '~/core/container';
import { Parts } from '~/core/widgets/Parts';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { mobileSummaryProvider } from '~/features/providers/mobileSummary';
import { useTour } from '~/features/tours/useTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { reportedOrders } from '../reportedOrders';
import { CollectionsEntry } from './CollectionsEntry';
import { MonthlyCardSection } from './MonthlyCardSection';
import { MonthlyCollections } from './MonthlyCollections';
import { OperationsReportCard } from './OperationsReportCard';
import { Scorecard } from './Scorecard';
import { StatusDistribution } from './StatusDistribution';

interface ReportsProps {
  orders: readonly ServiceOrder[];
  seesAmounts: boolean;
}

/** The server's own figures as far as they are known, and those of the phone's orders in their place. */
export function Reports({ orders, seesAmounts }: ReportsProps) {
  const summary = useWatch(mobileSummaryProvider(), ({ value }) => value);
  useTour('reports');
  const reported = useMemo(() => reportedOrders(orders), [orders]);
  return (
    <Parts>
      <TourTarget tourKey={TourKeys.reportsScorecard}>
        <Scorecard orders={reported} summary={summary} />
      </TourTarget>
      {seesAmounts && (
        <TourTarget tourKey={TourKeys.reportsHighlights}>
          <CollectionsEntry />
        </TourTarget>
      )}
      <MonthlyCardSection />
      <OperationsReportCard />
      {(seesAmounts || summary) && <MonthlyCollections orders={reported} summary={summary} />}
      <StatusDistribution orders={orders} />
    </Parts>
  );
}
