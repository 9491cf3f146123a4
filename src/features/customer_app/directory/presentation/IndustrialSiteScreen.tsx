/*
 * Presents one industrial site with its address, description and workshops. The slug picks the
 * provider, whose value may be missing even after a successful load; that case gets an empty
 * state, apart from the error shown for a failed load. The site's businesses go through the same
 * split and grouping as the general list, but with no filters and no position.
 */
import store from 'icon:store';
import { useMemo } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { DirectoryListResult } from '~/domain/entities/DirectoryBusiness';
import { DirectoryIndustrialSite } from '~/domain/entities/DirectoryIndustrialSite';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PageTitle } from '~/ui/PageTitle';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { industrialSitePageProvider } from '../directoryProviders';
import { directorySections } from '../directorySections';
import { BusinessList } from './BusinessList';
import { FromDirectory } from './FromDirectory';
import classes from './IndustrialSites.module.css';
import { SectionTitle } from './SectionTitle';

export function IndustrialSiteScreen({ slug }: { slug: string }) {
  // The scaffold's title stays blank because the name is known only after loading. Both outcomes
  // bring their own page title in the body.
  return (
    <Scaffold title="" contentWidth={640}>
      <FromDirectory source={industrialSitePageProvider(slug)} failure="Sanayi sitesi yüklenemedi">
        {(site) =>
          site ? (
            <Site site={site} />
          ) : (
            <EmptyState
              icon={store}
              title={<PageTitle>Bu sanayi sitesi rehberde yok</PageTitle>}
              subtitle="Yayından kalkmış ya da adresi değişmiş olabilir."
            />
          )
        }
      </FromDirectory>
    </Scaffold>
  );
}

function Site({ site }: { site: DirectoryIndustrialSite }) {
  const { name, address, description, businesses } = site;
  // Memoised for the sake of the next line too: a new listing object on each render would make the
  // rows be built again each time.
  const listing = useMemo(() => DirectoryListResult.split(businesses), [businesses]);
  const rows = useMemo(() => directorySections(listing), [listing]);
  // Counts the full entries alone, while the rows are made from the entire listing. With none of
  // them full, the counted heading is left out but any rows are still shown.
  const count = listing.full.length;
  return (
    <>
      <PageTitle className={classes.name}>{name}</PageTitle>
      <Text color={rvTokens.textSecondary}>{address ?? DirectoryIndustrialSite.place(site)}</Text>
      {description && <p className={classes.description}>{description}</p>}
      {count > 0 && <SectionTitle title={`Dükkânlar (${count})`} />}
      {rows.length > 0 ? (
        <BusinessList rows={rows} />
      ) : (
        <p className={classes.nobody}>Bu sitede rehberde görünen dükkân henüz yok.</p>
      )}
    </>
  );
}
