import lock from 'icon:lock';
import { useWatch } from '~/core/container';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { ordersProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Scaffold } from '~/ui/Scaffold';
import { Reports } from './Reports';

const TITLE = 'Raporlar';

/** How the workshop does. */
export function ReportsScreen() {
  const access = useWatch(currentUserProvider, (user) => user?.access);
  if (!RolePermissions.canViewReports(access)) {
    return (
      <Scaffold title={TITLE}>
        <EmptyState
          icon={lock}
          title="Yetkiniz yok"
          subtitle="Raporları görmek «Genel ve finansal raporlar» yetkisi ister. Yetki için işletme sahibinize başvurun."
        />
      </Scaffold>
    );
  }
  return (
    <LoadedPage title={TITLE} source={ordersProvider()} contentWidth={760}>
      {(orders) => <Reports orders={orders} seesAmounts={RolePermissions.seesAmounts(access)} />}
    </LoadedPage>
  );
}
