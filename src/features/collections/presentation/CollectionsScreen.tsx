import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { collectionsDashboardProvider } from '../collectionsDashboardProvider';
import { CollectionsOverview } from './CollectionsOverview';

const TITLE = 'Tahsilat Merkezi';

/** What customers owe the workshop. */
export function CollectionsScreen() {
  const seesAmounts = useRight(RolePermissions.seesAmounts);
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
