import wallet from 'icon:account_balance_wallet';
import dateRange from 'icon:date_range';
import download from 'icon:download';
import info from 'icon:info';
import schedule from 'icon:schedule';
import today from 'icon:today';
import warning from 'icon:warning';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { StatCard } from '~/shared/widgets/StatCard';
import { StatGrid } from '~/shared/widgets/StatGrid';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import { OverdueOrderTile } from './OverdueOrderTile';

export function CollectionsOverview({ dashboard }: { dashboard: CollectionsDashboard }) {
  const { dueToday, dueThisWeek, overdue, overdueOrders, outstandingTotal } = dashboard;
  const takesOnlinePayments = useWatch(currentBusinessProvider, (business) => business?.onlinePayment === true);
  const exportsFigures = useRight(
    (access) => RolePermissions.canEditPayments(access) && access?.canUseWebPanel === true,
  );
  const { tl } = FormatUtils;
  return (
    <>
      <StatGrid columns={4}>
        <StatCard title="Bugün Vadesi Gelen" value={tl(dueToday.total)} icon={today} color={SignalColor.blue} />
        <StatCard title="Bu Hafta" value={tl(dueThisWeek.total)} icon={dateRange} color={SignalColor.orange} />
        <StatCard
          title={`Geciken (${overdue.count})`}
          value={tl(overdue.total)}
          icon={warning}
          color={SignalColor.red}
        />
        <StatCard title="Toplam Açık Bakiye" value={tl(outstandingTotal)} icon={wallet} color={rvTokens.textPrimary} />
      </StatGrid>
      <SectionCard title="Özet" icon={info}>
        <InfoRow
          numeric
          label="Açık hesap"
          value={`${dashboard.openAccountCount} iş emri`}
          valueColor={rvTokens.textPrimary}
        />
        {takesOnlinePayments && (
          <>
            <InfoRow numeric label="Bekleyen ödeme linki" value={`${dashboard.paymentLinksAwaiting} adet`} />
            <InfoRow numeric label="Süresi dolan link" value={`${dashboard.paymentLinksExpired} adet`} />
          </>
        )}
      </SectionCard>
      <SectionCard title="Gecikenler" icon={schedule}>
        {overdueOrders.length === 0 ? (
          <Text color={rvTokens.textMuted}>Geciken tahsilat yok. Tebrikler!</Text>
        ) : (
          <VirtualList items={overdueOrders} keyOf={({ id }) => id} itemHeight={104}>
            {(order) => <OverdueOrderTile order={order} />}
          </VirtualList>
        )}
      </SectionCard>
      {exportsFigures && (
        <SectionCard title="Dışa aktarma" icon={download}>
          <Text>Dışa aktarma (CSV) bilgisayardan, web panelinden yapılır.</Text>
        </SectionCard>
      )}
    </>
  );
}
