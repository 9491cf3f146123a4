import receipt from 'icon:receipt_long';
import { rewardPointsProvider } from '~/features/providers/rewards';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { VirtualList } from '~/ui/VirtualList';
import { OwnerPage } from './OwnerPage';
import { PointEntryCard } from './PointEntryCard';
import { PointsBalanceCard } from './PointsBalanceCard';
import classes from './Rewards.module.css';

/** The workshop's points: how many there are, and how they came and went. */
export function RewardPointsScreen() {
  return (
    <OwnerPage
      title="Puanlarım"
      reason="Puanlar ve hediye talepleri yalnızca Patron rolü tarafından yönetilebilir."
      source={rewardPointsProvider}
    >
      {(summary) => (
        <>
          <PointsBalanceCard summary={summary} />
          <h2 className={classes.heading}>Puan Geçmişi</h2>
          {summary.ledger.length === 0 && (
            <EmptyState
              icon={receipt}
              title="Henüz puan hareketi yok"
              subtitle="Referans kodunuzu paylaşarak puan kazanın."
            />
          )}
          <VirtualList items={summary.ledger} itemHeight={88} label="Puan Geçmişi">
            {(entry) => <PointEntryCard entry={entry} />}
          </VirtualList>
        </>
      )}
    </OwnerPage>
  );
}
