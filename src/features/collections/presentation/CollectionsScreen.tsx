import lock from 'icon:lock';
import { useWatch } from '~/core/container';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { collectionsDashboardProvider } from '~/features/providers/collections';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/shared/widgets/SkeletonList';
import { Scaffold } from '~/ui/Scaffold';
import { CollectionsOverview } from './CollectionsOverview';

const TITLE = 'Tahsilat Merkezi';

/** What customers owe the workshop. */
export function CollectionsScreen() {
  const seesAmounts = useWatch(currentUserProvider, (user) => RolePermissions.seesAmounts(user?.access));
  if (!seesAmounts) {
    return (
      <Scaffold title={TITLE}>
        <EmptyState
          icon={lock}
          title="Yetkiniz yok"
          subtitle="Tahsilat ekranı «Tutarları görme» yetkisi ister. Yetki için işletme sahibinize başvurun."
        />
      </Scaffold>
    );
  }
  return (
    <LoadedPage
      title={TITLE}
      source={collectionsDashboardProvider}
      placeholder={<SkeletonList count={5} itemHeight={88} />}
      contentWidth={760}
    >
      {(dashboard) => <CollectionsOverview dashboard={dashboard} />}
    </LoadedPage>
  );
}
