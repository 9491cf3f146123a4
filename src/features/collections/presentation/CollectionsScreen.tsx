/*
 * Hands LoadedPage the dashboard provider, five skeleton rows as placeholder and a render
 * function, so that CollectionsOverview gets a dashboard as a plain prop and need not deal with
 * loading here.
 */
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { collectionsDashboardProvider } from '../collectionsDashboardProvider';
import { CollectionsOverview } from './CollectionsOverview';

/** What customers owe the workshop. */
export function CollectionsScreen() {
  return (
    <LoadedPage
      title="Tahsilat Merkezi"
      source={collectionsDashboardProvider}
      placeholder={<SkeletonList count={5} itemHeight={88} />}
      contentWidth={760}
    >
      {(dashboard) => <CollectionsOverview dashboard={dashboard} />}
    </LoadedPage>
  );
}
