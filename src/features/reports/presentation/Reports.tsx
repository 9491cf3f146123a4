/*
 * Lays out the whole reports page from two sources: the orders that the phone holds and the
 * summary that the server sends. Both go to the scorecard and the monthly collections, while the
 * status distribution gets the orders and watches a summary of its own.
 */
import { useWatch } from '~/core/container';
import { mobileSummaryProvider } from '~/features/providers/mobileSummary';
import { PageTour } from '~/features/tours/PageTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { OneByOne } from '~/ui/OneByOne';
import type { ReportedOrders } from '../reportedOrders';
import { CollectionsEntry } from './CollectionsEntry';
import { MonthlyCardSection } from './MonthlyCardSection';
import { MonthlyCollections } from './MonthlyCollections';
import { OperationsReportCard } from './OperationsReportCard';
import { Scorecard } from './Scorecard';
import { StatusDistribution } from './StatusDistribution';

/**
 * Without the right to amounts the way into the collections is left out, but the monthly
 * collections still appear once there is a summary.
 */
interface ReportsProps {
  orders: ReportedOrders;
  seesAmounts: boolean;
}

/** The server's own figures as far as they are known, and those of the phone's orders in their place. */
export function Reports({ orders, seesAmounts }: ReportsProps) {
  // Undefined without a summary, as after a failed request; the scorecard then counts the phone's
  // own orders.
  const summary = useWatch(mobileSummaryProvider(), ({ value }) => value);
  return (
    <OneByOne>
      <TourTarget tourKey={TourKeys.reportsScorecard}>
        <Scorecard orders={orders} summary={summary} />
      </TourTarget>
      {seesAmounts && (
        <TourTarget tourKey={TourKeys.reportsHighlights}>
          <CollectionsEntry />
        </TourTarget>
      )}
      <MonthlyCardSection />
      <OperationsReportCard />
      {(seesAmounts || summary) && <MonthlyCollections orders={orders} summary={summary} />}
      <StatusDistribution orders={orders.all} />
      <PageTour id="reports" />
    </OneByOne>
  );
}
