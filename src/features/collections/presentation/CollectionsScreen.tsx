import { useWatch } from '~/core/container';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { collectionsDashboardProvider } from '../collectionsDashboardProvider';
import { CollectionsOverview } from './CollectionsOverview';

const TITLE = 'Tahsilat Merkezi';

/** What customers owe the workshop. */
export function CollectionsScreen() {
  const seesAmounts = useWatch(currentUserProvider, (user) => RolePermissions.seesAmounts(user?.access));
  if (!seesAmounts) {
    return (
      <LockedPage
        title={TITLE}
        subtitle="Tahsilat ekranı «Tutarları görme» yetkisi ister. Yetki için işletme sahibinize başvurun."
      />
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
