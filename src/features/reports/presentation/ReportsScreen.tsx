/*
 * Decides whether the user gets the reports or a locked page. With the right to view them,
 * LoadedPage loads the phone's orders, sorted for the reports, and hands them to Reports along
 * with whether amounts may be seen. The summary, the trend and both report cards are passed to it
 * as further sources.
 */
import { useWatch } from '~/core/container';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { mobileSummaryProvider } from '~/features/providers/mobileSummary';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { reportedOrdersProvider } from '../reportedOrders';
import { monthlyCardProvider, operationsReportProvider } from '../reportProviders';
import { weeklyTrendProvider } from '../weeklyTrendProvider';
import { Reports } from './Reports';

const TITLE = 'Raporlar';

/** How the workshop does. */
export function ReportsScreen() {
  const access = useWatch(currentUserProvider, (user) => user?.access);
  // Returning before LoadedPage is rendered keeps the report requests from being sent for a user
  // without the right.
  if (!RolePermissions.canViewReports(access)) {
    return (
      <LockedPage
        title={TITLE}
        subtitle="Raporları görmek «Genel ve finansal raporlar» yetkisi ister. Yetki için işletme sahibinize başvurun."
      />
    );
  }
  return (
    <LoadedPage
      title={TITLE}
      source={reportedOrdersProvider}
      besides={[mobileSummaryProvider(), weeklyTrendProvider, monthlyCardProvider, operationsReportProvider]}
      contentWidth={760}
    >
      {(orders) => <Reports orders={orders} seesAmounts={RolePermissions.seesAmounts(access)} />}
    </LoadedPage>
  );
}
