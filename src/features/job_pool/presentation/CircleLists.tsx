/*
 * Shows the partners of a workshop in three sections, its circle, the ones it has blocked and the
 * ones it has finished jobs with, or a single empty state when there is nobody in any of them.
 * Each section is handed its buttons as data, a label with a call on the pool, so the cards below
 * need not know which list they stand in. The lists are never changed here: they come in with the
 * overview, and a refresh is left to onRefresh.
 */
import groups from 'icon:groups';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { JobPoolCircleOverview } from '~/domain/entities/JobPoolCircleOverview';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Text } from '~/ui/Text';
import { CircleSection, type PartnerAction } from './CircleSection';

/**
 * Leaving the circle and lifting a block are the same call: unlinkBusiness gets only the id, so a
 * partner is taken off whichever list it is on.
 */
const REMOVE: PartnerAction = { label: 'Çıkar', run: (pool, id) => pool.unlinkBusiness(id) };
const UNBLOCK: PartnerAction = { label: 'Engeli kaldır', run: (pool, id) => pool.unlinkBusiness(id) };
const ADD: PartnerAction = { label: 'Çevreme ekle', run: (pool, id) => pool.linkBusiness(id, 'circle') };
const BLOCK: PartnerAction = { label: 'Engelle', run: (pool, id) => pool.linkBusiness(id, 'blocked') };

interface CircleListsProps {
  overview: JobPoolCircleOverview;
  onRefresh: () => unknown;
}

export function CircleLists({ overview, onRefresh }: CircleListsProps) {
  // While enabled is false only the buttons that add a link go away, both of them from the
  // candidates; removing and unblocking stay possible. The first section names its hours from 1
  // upwards: 6 gives a subtitle, 0 gives none.
  const { enabled, firstWindowHours, circle, blocked, candidates } = overview;
  // One partner in one list is enough to show all three sections; the others then stand there with
  // their own line for being empty.
  if (circle.length + blocked.length + candidates.length === 0) {
    return (
      <EmptyState
        icon={groups}
        title="Usta Çevrem henüz boş"
        subtitle="Havuzda birlikte iş tamamladığınız işletmeler burada listelenir; yeni ilanınızı önce onlara açabilirsiniz."
      />
    );
  }
  return (
    <PlateRefreshIndicator onRefresh={onRefresh}>
      {!enabled && (
        <Text color={rvTokens.textMuted}>
          Usta Çevrem şu anda kapalı: yeni ekleme yapılamaz, mevcut kayıtlarınızı kaldırabilirsiniz.
        </Text>
      )}
      <CircleSection
        title="Çevremdekiler"
        subtitle={
          firstWindowHours >= 1
            ? `Yeni ilanınız ilk ${firstWindowHours} saat yalnız bu işletmelere açılabilir.`
            : undefined
        }
        partners={circle}
        none="Henüz çevrenize işletme eklemediniz."
        action={REMOVE}
      />
      <CircleSection
        title="Engellediklerim"
        subtitle="Engelli işletmenin ilanı size, sizinki ona GÖRÜNMEZ (çift yönlü)."
        partners={blocked}
        none="Engellediğiniz işletme yok."
        action={UNBLOCK}
      />
      <CircleSection
        title="Birlikte iş yaptıklarınız"
        subtitle="Havuzda tamamladığınız işlerden gelir."
        partners={candidates}
        none="Havuzda tamamlanmış ortak işiniz yok."
        action={enabled ? ADD : undefined}
        otherAction={enabled ? BLOCK : undefined}
      />
    </PlateRefreshIndicator>
  );
}
