/*
 * Loads the circle overview behind a skeleton list and hands it to CircleLists. Refreshing reloads
 * the same provider that the page reads, so the lists get their new content from above.
 */
import { reloadData } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { jobPoolCircleProvider } from '../jobPoolProviders';
import { CircleLists } from './CircleLists';

/** The workshops that this one works with, or no longer wants to. */
export function JobPoolCircleScreen() {
  const context = useAppContext();
  return (
    <LoadedPage title="Usta Çevrem" source={jobPoolCircleProvider} placeholder={<SkeletonList />}>
      {(overview) => <CircleLists overview={overview} onRefresh={() => reloadData(context, jobPoolCircleProvider)} />}
    </LoadedPage>
  );
}
